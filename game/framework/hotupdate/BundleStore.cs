namespace Zolm.AssetPatch;

/// <summary>
/// The persistent bundle folder, which only ever changes as a whole. A patch is put together beside it in "….staging";
/// renaming that to "….ready" is the one step that decides for the new release, and <see cref="Recover"/> does the rest,
/// at the next start if need be. A folder is renamed to "….old" before it is deleted, so half of one is never read.
/// </summary>
public static class BundleStore
{
    const string RefusedKey = "RefusedRelease";
    const string TrialKey = "PatchesOnTrial";

    /// <summary>The files that take the place of shipped ones, and the version files of the release that they make together.</summary>
    public static string Folder => AssetManager.GetPersistentAssetAbsoluteFileRootDir();

    public static string StagingFolder => Folder + ".staging";

    /// <summary>The release that the game could not be played with.</summary>
    internal static string Refused => Preferences.GetString(RefusedKey);

    static bool HasPatches => Directory.Exists(Folder) && FilesBelow(Folder).Exists(IsBundle);
    static string ReadyFolder => Folder + ".ready";
    static string OldFolder => Folder + ".old";
    static string ShippedFolder => AssetManager.GetStreamingAssetAbsoluteFilePath("");

    /// <summary>
    /// Before any bundle is read: finishes a switch that was cut off, and drops patches that have failed their trial or don't fit this
    /// package. Answers whether the folder may be read: where another program holds a file open, such patches can't be removed.
    /// </summary>
    public static bool Recover()
    {
        Try(FinishSwitch);
        var isSound = Try(DropUnfitPatches);
        Try(() => PathUtil.DeleteDirectory(OldFolder));
        return isSound;
    }

    /// <summary>
    /// Before a screen opens without which nobody can play. If it hasn't ended the trial by the next start, nobody could, and nothing told
    /// the player why.
    /// </summary>
    public static void BeginTrial() => Try(() =>
    {
        if (HasPatches) Preferences.SetInt(TrialKey, 1);
    });

    public static void EndTrial() => Preferences.Delete(TrialKey);

    /// <summary>
    /// For a start that has met a damaged file: the next one begins from the package. It patches anew, but not to a release that has been
    /// damaged from the first. Answers whether there was a patch, for without one only a new installation helps.
    /// </summary>
    public static bool DropPatches()
    {
        var hasPatches = HasPatches;
        return Try(DropFailedPatches) && hasPatches;
    }

    /// <summary>The release in place, or none. A folder without one that fits begins anew with the shipped version files.</summary>
    internal static BundleRelease? LoadLocalVersion()
    {
        var local = BundleRelease.Read(Folder);
        if (BundleRelease.Read(ShippedFolder) is not { } shipped || BuildsOn(shipped, local)) return local;
        return Try(() => UnpackRawHotUpdatorVersionResources(shipped)) ? shipped : null;
    }

    /// <summary>Whether the copy that the game would read is the entry's file.</summary>
    internal static bool Holds(VersionInfo info)
    {
        var patched = AssetManager.GetPersistentAssetAbsoluteFilePath(info.path);
        var file = File.Exists(patched) ? patched : AssetManager.GetStreamingAssetAbsoluteFilePath(info.path);
        return string.IsNullOrEmpty(info.hash) ? File.Exists(file) : PathUtil.GetFileMd5(file) == info.hash;
    }

    /// <summary>Makes the staging folder a copy of the folder but for the files to download, of which it keeps what came before.</summary>
    internal static bool Stage(List<PatchOperation> patchList)
    {
        var isStaged = Try(() => FillStagingFolder(patchList));
        if (!isStaged) DropStaged();
        return isStaged;
    }

    /// <summary>Gives the room back that the player's save needs more.</summary>
    internal static void DropStaged() => Try(() => PathUtil.DeleteDirectory(StagingFolder));

    /// <summary>Drops what came in their place, which would lie there until a patch succeeds.</summary>
    internal static void DropStaged(IEnumerable<PatchOperation> failedSteps) => Try(() =>
    {
        foreach (var step in failedSteps) PathUtil.DeleteFile(step.LocalPath);
    });

    /// <summary>
    /// Puts the complete staging folder in the place of the folder, unless it holds a file that can't be opened.
    /// Answers whether the deciding step was taken.
    /// </summary>
    internal static bool SwitchTo(BundleRelease release)
    {
        if (FilesBelow(StagingFolder).Find(file => IsBundle(file) && !Bundle.IsWhole($"{StagingFolder}/{file}")) is { } unreadable)
        {
            EngineLog.Error($"The release {release.Snapshot} is refused, as {unreadable} can't be opened");
            Refuse(release);
            DropStaged();
            return false;
        }
        var isDecided = Try(() =>
        {
            release.Write(StagingFolder);
            Directory.Move(StagingFolder, ReadyFolder);
        });
        if (isDecided) Recover();
        return isDecided;
    }

    internal static List<string> FilesBelow(string folder) =>
    [
        .. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')),
    ];

    static void FinishSwitch()
    {
        if (!Directory.Exists(ReadyFolder)) return;
        Discard();
        Directory.Move(ReadyFolder, Folder);
    }

    static void DropUnfitPatches()
    {
        var hasVersionFile = File.Exists($"{Folder}/{VersionSnapshot.FileName}") || File.Exists($"{Folder}/{VersionDetail.FileName}");
        if (hasVersionFile && BundleRelease.Read(ShippedFolder) is { } shipped && !BuildsOn(shipped, BundleRelease.Read(Folder))) Discard();
        if (Preferences.Has(TrialKey)) DropFailedPatches();
        EndTrial();
    }

    static void DropFailedPatches()
    {
        if (HasPatches && BundleRelease.Read(Folder) is { } release && release.Detail.versionInfos.TrueForAll(Holds)) Refuse(release);
        Discard();
    }

    static void Refuse(BundleRelease release) => Preferences.SetString(RefusedKey, release.Snapshot.ToString());

    static bool IsBundle(string file) => file.EndsWith(".assetbundle") || file == Platform.BundlePlatform;

    // Patches made for a newer program are as wrong over this package as those that it has overtaken.
    static bool BuildsOn(BundleRelease shipped, BundleRelease? local) =>
        local != null
        && local.Snapshot.BundleVersion == shipped.Snapshot.BundleVersion
        && local.Snapshot.assetVersionCode >= shipped.Snapshot.assetVersionCode
        && local.Detail.versionInfos.TrueForAll(info => IsPatchedOrShipped(info, shipped));

    // Otherwise a patch was deleted, or the package is not the one that the patches were laid over.
    static bool IsPatchedOrShipped(VersionInfo info, BundleRelease shipped) =>
        File.Exists($"{Folder}/{info.path}")
        || (shipped.Detail.GetVersionInfo(info.path) is { } own && (string.IsNullOrEmpty(info.hash) || own.hash == info.hash));

    static void UnpackRawHotUpdatorVersionResources(BundleRelease shipped)
    {
        Discard();
        shipped.Write(Folder);
        EngineLog.Info("UnpackRawHotUpdatorVersionResources finish");
    }

    static void FillStagingFolder(List<PatchOperation> patchList)
    {
        var downloads = patchList.Where(step => step.Operation != OperationType.Delete).Select(step => step.VersionInfo.path).ToList();
        Directory.CreateDirectory(StagingFolder);
        foreach (var stale in FilesBelow(StagingFolder).Except(downloads)) File.Delete($"{StagingFolder}/{stale}");
        foreach (var kept in FilesBelow(Folder).Except(downloads))
            SafeFile.Write($"{StagingFolder}/{kept}", File.ReadAllBytes($"{Folder}/{kept}"), keepPrevious: false);
    }

    static void Discard()
    {
        if (!Directory.Exists(Folder)) return;
        PathUtil.DeleteDirectory(OldFolder);
        Directory.Move(Folder, OldFolder);
    }

    static bool Try(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(failure, "Changing the bundle folder");
            return false;
        }
    }
}

using Zolm.HttpDownload;

namespace Zolm.AssetPatch;

/// <summary>Before play, compares the bundles with a version server's and patches them, or finds that a new program is needed.</summary>
public sealed partial class AssetHotUpdator : SingletonComponent<AssetHotUpdator>
{
    // A server whose release keeps changing must not keep the player from the game.
    const int MostRestartsOfAPatch = 2;
    const int MostPatchesInARow = 3;

    /// <summary>What all checks of one start may take together without a file's coming in.</summary>
    const float BudgetSeconds = 20;

    static readonly PerWorld<float> patienceSeconds = new(8);

    TaskHandle? check;
    VersionServer server = null!;
    BundleRelease local = null!;
    Deadline budget = new(BudgetSeconds);
    VersionSnapshot? lastPatchedTo;
    int patchesInARow;
    int restarts;

    /// <summary>How long a check waits for a server that doesn't answer.</summary>
    public static ref float PatienceSeconds => ref patienceSeconds.Value;

    /// <summary>How the last check ended; nothing of an earlier one carries over.</summary>
    public HotUpdateResult Result { get; private set; }

    public bool HasDoneHotFixSuccess => Result == HotUpdateResult.Patched;

    /// <summary>The bundle version and the asset code in place, such as "1.0.0.7"; empty until a check has read them.</summary>
    public string GetClientVersionInfo { get; private set; } = "";

    /// <summary>The last <see cref="CheckServerVersionChanged"/> found another release, and no patch to that has begun.</summary>
    public bool HasServerVersionChanged { get; private set; }

    internal bool IsOutOfTime => budget.HasPassed;

    public static string GetServerAssetDownLoadURL(string serverAddress, string assetName)
    {
        var folder = serverAddress == "" ? "" : serverAddress.Replace('\\', '/').Replace(" ", "%20").TrimEnd('/') + "/";
        return folder + string.Join('/', AssetManager.GetAssetLookupPath(assetName).Split('/', '\\').Select(Uri.EscapeDataString));
    }

    /// <summary>The deletions and updates in the local order, then the additions in the server's.</summary>
    public static List<PatchOperation> ComputePatchList(VersionDetail detailLocal, VersionDetail detailRemote)
    {
        List<PatchOperation> patchList = [];
        foreach (var held in detailLocal.versionInfos)
        {
            if (detailRemote.GetVersionInfo(held.path) is not { } wanted) patchList.Add(new(OperationType.Delete, held));
            else if (wanted.hash != held.hash) patchList.Add(new(OperationType.Update, wanted));
        }
        var added = detailRemote.versionInfos.Where(wanted => detailLocal.GetVersionInfo(wanted.path) == null);
        return [.. patchList, .. added.Select(wanted => new PatchOperation(OperationType.Add, wanted))];
    }

    /// <summary>The patch list with addresses and places, plus an update for each file that isn't what its entry says.</summary>
    public static List<PatchOperation> PreparePatchList(string resourceServerAddress, VersionDetail detailLocal, VersionDetail detailRemote)
    {
        var patchList = ComputePatchList(detailLocal, detailRemote);
        var unchanged = detailRemote.versionInfos.Except(patchList.Select(step => step.VersionInfo));
        var damaged = unchanged.Where(info => !BundleStore.Holds(info)).ToList();
        patchList.AddRange(damaged.Select(info => new PatchOperation(OperationType.Update, info)));
        foreach (var step in patchList)
        {
            step.URL = GetServerAssetDownLoadURL(resourceServerAddress, step.VersionInfo.path);
            step.LocalPath = $"{BundleStore.StagingFolder}/{step.VersionInfo.path}";
            LogUtil.Debug($"Patch: {step.VersionInfo.path}");
        }
        return patchList;
    }

    /// <summary>Runs one check to its end, which always comes; then read <see cref="Result"/>. A check that still runs is joined.</summary>
    public IEnumerator DoHotFix(string? resourceServerAddress, string? serverAddressOfOrigin)
    {
        // On its own object the check outlives its caller's panel, and what it throws doesn't end the caller's task.
        if (check is not { IsDone: false }) check = StartTask(Check(resourceServerAddress, serverAddressOfOrigin));
        yield return check;
    }

    internal void BeginBudget() => budget = new Deadline(BudgetSeconds);

    /// <summary>After a wrong hash, asks whether the server has moved on to another release, and fetches its detail.</summary>
    internal IEnumerator CheckServerVersionChanged()
    {
        var before = server.Snapshot!;
        yield return server.LoadSnapshot(tries: 1);
        HasServerVersionChanged = !before.IsSameReleaseAs(server.Snapshot);
        if (HasServerVersionChanged) yield return server.LoadDetail();
    }

    /// <summary>Starts over on the other address, from the decision on: the new release may be for a newer program.</summary>
    IEnumerator RetryHotUpdate()
    {
        HasServerVersionChanged = false;
        if (++restarts > MostRestartsOfAPatch) yield break;
        server.SwitchServerAddress();
        yield return DecideAndAct();
    }

    IEnumerator Check(string? address, string? addressOfOrigin)
    {
        EngineLog.Info($"try hot fix {address}, {addressOfOrigin}");
        patchesInARow = HasDoneHotFixSuccess ? patchesInARow + 1 : 0;
        if (Result != HotUpdateResult.PatchFailed) BeginBudget();
        Result = HotUpdateResult.Undecided;
        HasServerVersionChanged = false;
        restarts = 0;
        server = new VersionServer(address, addressOfOrigin);
        if (!AssetManager.Instance.Inited) yield return AssetManager.Instance.Initialize(ResourcePathPriorityType.InAppPathPriority);

        if (BundleStore.LoadLocalVersion() is not { } release) yield break;
        local = release;
        GetClientVersionInfo = $"{local.Snapshot.bundleVersion}.{local.Snapshot.assetVersionCode}";
        EngineLog.Info($"local version: snap: {local.Snapshot} => details: {local.Detail.versionInfos.Count}");
        if (!server.IsUsable)
        {
            if (server.Address != "") EngineLog.Error($"HotFix refuses {address}: it is neither https nor on this machine");
            yield break;
        }
        yield return server.LoadRemoteVersion();
        yield return DecideAndAct();
    }

    IEnumerator DecideAndAct()
    {
        if (server is not { Snapshot: { } snapshot, Detail: { } detail }) yield break;
        EngineLog.Info($"HotFix start to check asset hot fix {local.Snapshot}=>{snapshot}");
        if (snapshot.BundleVersion > local.Snapshot.BundleVersion)
        {
            AskForWholePackage(snapshot);
        }
        else if (ReasonNotToPatch(snapshot, detail) is { } reason)
        {
            Result = HotUpdateResult.UpToDate;
            EngineLog.Info($"HotFix no need to do for {reason}");
        }
        else
        {
            Result = HotUpdateResult.PatchGivenUp;
            EngineLog.Info("HotFix patch hot updated start");
            var patchList = PreparePatchList(server.Address, local.Detail, detail);
            if (!BundleStore.Stage(patchList)) yield break;
            yield return AssetPatcher.Instance.ApplyPath(patchList, hasPatched => PatchSuccessCallback(new(snapshot, detail), hasPatched));
            if (HasServerVersionChanged) yield return RetryHotUpdate();
            else if (Result == HotUpdateResult.PatchGivenUp && AssetPatcher.Instance.MayRetryHelp && !IsOutOfTime)
                Result = HotUpdateResult.PatchFailed;
        }
    }

    string? ReasonNotToPatch(VersionSnapshot offered, VersionDetail detail)
    {
        var held = local.Snapshot;
        if (held.BundleVersion > offered.BundleVersion) return $"local bundle version newer {held}=>{offered}";
        if (held.assetVersionCode > offered.assetVersionCode) return $"local asset version newer {held}=>{offered}";
        if (offered.ToString() == BundleStore.Refused) return $"release refused before {offered}";

        var detailHash = PathUtil.GetFileMd5(AssetManager.GetPersistentAssetAbsoluteFilePath(VersionDetail.FileName));
        if (held.assetVersionCode == offered.assetVersionCode && detailHash == offered.detailHash) return "detail version hash same";

        // A server may have hashed its detail in another layout than the client's, so that the hashes never agree.
        var isInPlace = offered.IsSameReleaseAs(held) && ComputePatchList(local.Detail, detail).Count == 0;
        if (isInPlace || offered.IsSameReleaseAs(lastPatchedTo)) return $"release patched already {offered}";
        return patchesInARow >= MostPatchesInARow ? $"{patchesInARow} patches in a row, {offered} waits for the next start" : null;
    }

    void AskForWholePackage(VersionSnapshot offered)
    {
        Result = HotUpdateResult.NeedsWholePackage;
        var address = AppProperty.GetString(AssetPatchPropertyConst.APKUpdateURL)?.Replace("###", "");
        EngineLog.Info($"HotFix patch >> need update whole package for {local.Snapshot.BundleVersion} => {offered.BundleVersion}");
        EngineLog.Info($"HotFix patch whole package {address}");
        if (!string.IsNullOrEmpty(address)) Platform.Current.OpenUrl(address);
    }

    void PatchSuccessCallback(BundleRelease release, bool hasPatched)
    {
        EngineLog.Info($"Patch >> on patch success callback {hasPatched}");
        if (!BundleStore.SwitchTo(release)) return;
        Result = HotUpdateResult.Patched;
        lastPatchedTo = release.Snapshot;
        LogUtil.Debug("Patch >> success to update local version with remote server version success!");
        EngineLog.Info("HotFix patch hot updated done");
    }
}

namespace Zolm.AssetPatch;

/// <summary>All files of one release.</summary>
public sealed partial class VersionDetail : IVersionFile
{
    public const string FileName = "version_detail.json";

    public List<VersionInfo> versionInfos = [];

    Dictionary<string, VersionInfo>? versionInfoLookup;

    /// <summary>It lists files, each with a safe path, and none twice, even where letter case doesn't tell files apart.</summary>
    bool IVersionFile.IsValid =>
        versionInfos is [_, ..]
        && versionInfos.All(info => info is { HasSafePath: true })
        && versionInfos.DistinctBy(info => info.path, StringComparer.OrdinalIgnoreCase).Count() == versionInfos.Count;

    /// <summary>The entry of a path, or none. The first call fixes what later ones find.</summary>
    public VersionInfo? GetVersionInfo(string path) =>
        (versionInfoLookup ??= versionInfos.ToDictionary(info => info.path)).GetValueOrDefault(path);
}

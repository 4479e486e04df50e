namespace Zolm.AssetPatch;

/// <summary>All files of one release.</summary>
public sealed class VersionDetail : IVersionFile
{
    public const string FileName = "version_detail.json";

    public List<VersionInfo> versionInfos = [];

    Dictionary<string, VersionInfo>? versionInfoLookup;

    /// <summary>It lists files, each with a safe path, and none twice, even where letter case doesn't tell files apart.</summary>
    bool IVersionFile.IsValid =>
        versionInfos is [_, ..]
        && versionInfos.All(info => info is { HasSafePath: true })
        && versionInfos.DistinctBy(info => info.path, StringComparer.OrdinalIgnoreCase).Count() == versionInfos.Count;

    [Offered] public static VersionDetail CopyFrom(VersionDetail source) => new() { versionInfos = [.. source.versionInfos] };

    /// <summary>The entries of <paramref name="now"/> that are new or have another hash.</summary>
    [Offered]
    public static VersionDetail Compare(VersionDetail? old, VersionDetail now) =>
        new() { versionInfos = [.. now.versionInfos.Where(info => old?.GetVersionInfo(info.path)?.hash != info.hash)] };

    /// <summary>The entry of a path, or none. The first call fixes what later ones find.</summary>
    public VersionInfo? GetVersionInfo(string path) =>
        (versionInfoLookup ??= versionInfos.ToDictionary(info => info.path)).GetValueOrDefault(path);

    [Offered] public void RemoveVersionInfo(string? path) => RemoveVersionInfo(string.IsNullOrEmpty(path) ? null : GetVersionInfo(path));

    public void RemoveVersionInfo(VersionInfo? info)
    {
        if (info == null) return;
        versionInfos.Remove(info);
        versionInfoLookup?.Remove(info.path);
    }
}

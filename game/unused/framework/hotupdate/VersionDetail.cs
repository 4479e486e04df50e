namespace Zolm.AssetPatch;

public sealed partial class VersionDetail
{
    public static VersionDetail CopyFrom(VersionDetail source) => new() { versionInfos = [.. source.versionInfos] };

    /// <summary>The entries of <paramref name="now"/> that are new or have another hash.</summary>
    public static VersionDetail Compare(VersionDetail? old, VersionDetail now) =>
        new() { versionInfos = [.. now.versionInfos.Where(info => old?.GetVersionInfo(info.path)?.hash != info.hash)] };

    public void RemoveVersionInfo(string? path) => RemoveVersionInfo(string.IsNullOrEmpty(path) ? null : GetVersionInfo(path));

    public void RemoveVersionInfo(VersionInfo? info)
    {
        if (info == null) return;
        versionInfos.Remove(info);
        versionInfoLookup?.Remove(info.path);
    }
}

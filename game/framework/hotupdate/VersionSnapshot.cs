namespace Zolm.AssetPatch;

/// <summary>Names one release of the bundles. The fields are the members of its file.</summary>
public sealed record VersionSnapshot : IVersionFile
{
    public const string FileName = "version_snapshot.json";

    /// <summary>The version of the program that the release is for: two to four numbers joined by ".".</summary>
    public string bundleVersion = "";

    /// <summary>Higher is newer, within one bundle version.</summary>
    public int assetVersionCode;

    /// <summary>The MD5 of the detail file in the form in which the client writes it.</summary>
    public string detailHash = "";

    public string buildTime = "";
    public string stage = "";

    /// <summary>A missing part is lower than 0, so 1.2 comes before 1.2.0.</summary>
    public Version BundleVersion => Version.Parse(bundleVersion);

    bool IVersionFile.IsValid => Version.TryParse(bundleVersion, out _);

    internal bool IsSameReleaseAs(VersionSnapshot? other) => ToString() == other?.ToString();

    public override string ToString() => $"version = {bundleVersion}, code = {assetVersionCode}, hash = {detailHash}";
}

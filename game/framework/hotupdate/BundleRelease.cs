namespace Zolm.AssetPatch;

/// <summary>The two version files of one folder of bundles.</summary>
public sealed record BundleRelease(VersionSnapshot Snapshot, VersionDetail Detail)
{
    /// <summary>None unless both files are there and sound.</summary>
    public static BundleRelease? Read(string folder) =>
        VersionFile.Read<VersionSnapshot>(Path.Combine(folder, VersionSnapshot.FileName)) is { } snapshot
        && VersionFile.Read<VersionDetail>(Path.Combine(folder, VersionDetail.FileName)) is { } detail
            ? new BundleRelease(snapshot, detail)
            : null;

    /// <summary>Makes a folder of bundles a release that can be shipped or served, by listing its files in new version files.</summary>
    public static BundleRelease Publish(string folder, string bundleVersion, int assetVersionCode)
    {
        var files = BundleStore.FilesBelow(folder).Except([VersionSnapshot.FileName, VersionDetail.FileName]).Order(StringComparer.Ordinal);
        var detail = new VersionDetail { versionInfos = [.. files.Select(Describe)] };
        var detailPath = Path.Combine(folder, VersionDetail.FileName);
        PathUtil.SaveObjectToJsonFile(detail, detailPath);
        var snapshot = new VersionSnapshot
        {
            bundleVersion = bundleVersion,
            assetVersionCode = assetVersionCode,
            detailHash = PathUtil.GetFileMd5(detailPath),
        };
        PathUtil.SaveObjectToJsonFile(snapshot, Path.Combine(folder, VersionSnapshot.FileName));
        return new BundleRelease(snapshot, detail);

        VersionInfo Describe(string name)
        {
            var file = new FileInfo(Path.Combine(folder, name));
            return new VersionInfo(name, (int)file.Length, PathUtil.GetFileMd5(file.FullName));
        }
    }

    public void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        PathUtil.SaveObjectToJsonFile(Detail, Path.Combine(folder, VersionDetail.FileName));
        PathUtil.SaveObjectToJsonFile(Snapshot, Path.Combine(folder, VersionSnapshot.FileName));
    }
}

/*
 * Checks the bundles in the test's own platform folder, not ones packed by the test. One test
 * loads each asset through the map of assets to bundles, the other reads the release, writes its
 * version files and compares their hashes with the bundles.
 */
using Zolm.AssetPatch;

namespace Pip.Tests;

/// <summary>What the content program has packed, read as the game reads it.</summary>
public class PackedGameTests : BundleTest
{
    protected override Platform NewPlatform() => new(Folder);

    [Fact]
    public void Every_asset_loads_with_nothing_open_but_its_own_bundle_and_those_the_manifest_names()
    {
        ComponentType.Register(typeof(Boot).Assembly);
        Initialize();
        var map = AssetManager.convertToLineStringList(TextOf(AssetManagerHelper.AssetBundleLoadMapFileName));
        Assert.NotEmpty(map);

        foreach (var bundle in map.Select(line => line.Split(',')).GroupBy(line => line[1], line => line[0]))
        {
            // Initializing before each group keeps a bundle left open by an earlier one from
            // hiding a dependency that the manifest lacks.
            Initialize();
            var loaders = bundle.Select(path => AssetLoader.LoadAsync(path)!).ToList();
            Assert.All(loaders, loader => Assert.True(Await(loader).ResultObject != null, loader.Url));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_version_files_list_the_bundles_in_the_form_in_which_the_client_writes_the_list()
    {
        var release = BundleRelease.Read(Shipped)!;
        // Writing the release out again lets the client's own output be hashed against the listed
        // detail hash.
        release.Write(PatchFolder);

        Assert.Equal(World.Platform.Version, release.Snapshot.bundleVersion);
        Assert.Equal(release.Snapshot.detailHash, PathUtil.GetFileMd5($"{PatchFolder}/{VersionDetail.FileName}"));
        Assert.NotNull(release.Detail.GetVersionInfo(Platform.BundlePlatform));
        Assert.All(release.Detail.versionInfos, info => Assert.Equal(PathUtil.GetFileMd5($"{Shipped}/{info.path}"), info.hash));
    }
}

using System.Text;

namespace Pip.Tests;

/// <summary>A bare world with a package of its own, into which a test packs small bundles of texts.</summary>
public abstract class BundleTest : EngineTest
{
    protected string Shipped => World.Platform.ShippedBundles;
    protected string PatchFolder => Path.Combine(World.Platform.PersistentFolder, "Bundles", Platform.BundlePlatform);
    protected IEnumerable<string> Errors => Log.Where(entry => entry.IsError).Select(entry => entry.Message);

    // The names hold what a URL would take for an escape or a fragment.
    protected override Platform NewPlatform() =>
        new(Path.Combine(Folder, "my data #1")) { ShippedFolder = Path.Combine(Folder, "100%20 game") };

    /// <summary>Packs "folder/name=text" entries, a bundle for each folder, and "bundle>bundle" dependencies.</summary>
    protected static void Pack(string folder, params string[] entries)
    {
        var assets = entries.Select(entry => entry.Split('=')).Where(pair => pair.Length == 2).ToList();
        var needs = entries.Select(entry => entry.Split('>')).Where(pair => pair.Length == 2)
            .ToLookup(pair => BundleOf(pair[0]), pair => BundleOf(pair[1]));
        var manifest = new BundleManifest(needs.ToDictionary(bundle => bundle.Key, bundle => bundle.ToArray()));

        Directory.CreateDirectory(folder);
        foreach (var bundle in assets.GroupBy(asset => BundleOf(asset[0])))
            File.WriteAllBytes($"{folder}/{bundle.Key}", Bundle.Pack(bundle.Select(asset => (asset[0], Encoding.UTF8.GetBytes(asset[1])))));
        File.WriteAllBytes($"{folder}/{Platform.BundlePlatform}", Bundle.Pack([(BundleManifest.AssetName, manifest.ToBytes())]));
        PackMap(folder, string.Join('\n', assets.Select(asset => $"{asset[0]},{BundleOf(asset[0])}")));
    }

    protected static void PackMap(string folder, string map) =>
        File.WriteAllBytes($"{folder}/assetbundlelist.assetbundle", Bundle.Pack([("assetbundlelist.csv", Encoding.UTF8.GetBytes(map))]));

    protected void Initialize(ResourcePathPriorityType priority = ResourcePathPriorityType.PersistentDataPathPriority) =>
        Await(AssetManager.Instance.StartTask(AssetManager.Instance.Initialize(priority)));

    /// <summary>The text of an asset, or none if its load fails.</summary>
    protected string? TextOf(string path) => (Await(AssetLoader.LoadAsync<TextAsset>(path)!).Asset as TextAsset)?.Text;

    /// <summary>Local loads take a fixed, small number of frames.</summary>
    protected T Await<T>(T load) where T : IWaitable
    {
        for (var frame = 0; frame < 10 && !load.IsDone; frame++) Step();
        Assert.True(load.IsDone);
        return load;
    }

    static string BundleOf(string path) => $"{path.Split('/')[0]}.assetbundle";
}

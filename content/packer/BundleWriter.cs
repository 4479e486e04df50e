using System.Text;
using Pip.Engine;
using Velk.Asset;
using Zolm.AssetPatch;

namespace Pip.Content;

/// <summary>Packs the assets, one bundle for each top folder, with the manifest, the asset map and the version files.</summary>
static class BundleWriter
{
    /// <summary>Raise it for each content release within one program version. A version server serves the written folder.</summary>
    const int AssetVersionCode = 1;

    public static void Write(AssetSet assets, IEnumerable<AssetFile> startCopies, List<(string From, string To)> references, string folder)
    {
        var groups = assets.All.GroupBy(asset => BundleOf(asset.Path)).ToList();
        var files = groups.AsParallel().Select(group => (group.Key, Bytes: Bundle.Pack(
            group.Concat(group.Key == StartBundle.Name ? startCopies : []).Select(asset => (asset.Path, asset.Bytes)))))
            .ToDictionary(file => file.Key, file => file.Bytes);

        var map = string.Concat(assets.All.Select(asset => $"{asset.Path.ToLowerInvariant()},{BundleOf(asset.Path)}\n"));
        files[AssetManagerHelper.AssetBundleLoadMapFileAssetBundleName] =
            Bundle.Pack([(AssetManagerHelper.AssetBundleLoadMapFileName, Encoding.UTF8.GetBytes(map))]);

        var needs = references.Where(reference => BundleOf(reference.From) != StartBundle.Name || StartBundle.IsShared(reference.To))
            .ToLookup(reference => BundleOf(reference.From), reference => BundleOf(reference.To));
        var manifest = new BundleManifest(
            groups.ToDictionary(group => group.Key, group => needs[group.Key].Except([group.Key]).Order().ToArray()));

        // The manifest is named as its folder is: for the platform.
        files[Path.GetFileName(folder)] = Bundle.Pack([(BundleManifest.AssetName, manifest.ToBytes())]);

        Replace(folder, files);
        BundleRelease.Publish(folder, typeof(Platform).Assembly.GetName().Version!.ToString(3), AssetVersionCode);
    }

    static string BundleOf(string path) => path.Equals(StartBundle.Screen, StringComparison.OrdinalIgnoreCase)
        ? StartBundle.Name
        : $"{path.Split('/')[0].ToLowerInvariant()}.assetbundle";

    // An unchanged file keeps its date, so the build doesn't copy it again.
    static void Replace(string folder, Dictionary<string, byte[]> files)
    {
        foreach (var stale in Directory.CreateDirectory(folder).GetFiles().Where(file => !files.ContainsKey(file.Name))) stale.Delete();
        files.AsParallel().ForAll(entry =>
        {
            var file = Path.Combine(folder, entry.Key);
            if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(entry.Value)) File.WriteAllBytes(file, entry.Value);
        });
    }
}

/*
 * Gives tests the shipped assets as a dictionary from path to bytes, which they can change and
 * turn into an AssetSet. The bundles are unpacked once, on first use, and each copy starts from
 * that result. The byte arrays themselves are shared between copies, so an asset must be replaced,
 * as Write does, and not altered in place.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json.Nodes;
using Pip.Content;

namespace Pip.Tests;

/// <summary>A copy of the packed assets, by path, for a test to spoil.</summary>
sealed class AssetCopy() : Dictionary<string, byte[]>(Packed.Value, StringComparer.OrdinalIgnoreCase)
{
    static readonly Lazy<Dictionary<string, byte[]>> Packed = new(Unpack);

    public static string PathOf(string table) => $"{ConfTable.AssetFolder}{table}Table.json";

    public AssetSet ToSet() => new(this.Select(asset => new AssetFile(asset.Key, asset.Value)));

    public void Write(string table, string json) => this[PathOf(table)] = Encoding.UTF8.GetBytes(json);

    /// <summary>
    /// The edit works on the parsed rows themselves; the whole file is then written back, other
    /// members included.
    /// </summary>
    public void EditRows(string table, Action<JsonArray> edit)
    {
        var file = JsonNode.Parse(this[PathOf(table)])!;
        edit(file["List"]!.AsArray());
        Write(table, file.ToJsonString());
    }

    static Dictionary<string, byte[]> Unpack()
    {
        var assets = new Dictionary<string, byte[]>();
        var folder = Path.Combine(AppContext.BaseDirectory, "data", "Bundles", Platform.BundlePlatform);
        foreach (var file in Directory.GetFiles(folder, "*.assetbundle"))
        {
            using var bundle = ZipFile.OpenRead(file);
            foreach (var entry in bundle.Entries)
            {
                using var stream = entry.Open();
                var bytes = new byte[entry.Length];
                // A decompressing stream may return less than asked for in one read, so this reads
                // on until the array is full.
                stream.ReadExactly(bytes);
                assets[entry.FullName.Replace(Bundle.AssetRoot, "")] = bytes;
            }
        }
        return assets;
    }
}

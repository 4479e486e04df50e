using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pip.Engine;

/// <summary>Which bundles hold the assets that each bundle's assets name.</summary>
public sealed class BundleManifest(IReadOnlyDictionary<string, string[]> dependencies) : EngineObject
{
    public const string AssetName = "AssetBundleManifest";

    /// <summary>All that a bundle needs, directly or not: each once, those needed first in front, never the bundle itself.</summary>
    public List<string> GetAllDependencies(string bundle)
    {
        HashSet<string> seen = [bundle];
        List<string> ordered = [];
        Visit(bundle);
        return ordered;

        void Visit(string from)
        {
            foreach (var needed in dependencies.GetValueOrDefault(from, []).Where(seen.Add))
            {
                Visit(needed);
                ordered.Add(needed);
            }
        }
    }

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(dependencies);

    internal static BundleManifest Read(byte[] json) => new(JsonNode.Parse(json)!.AsObject()
        .ToDictionary(bundle => bundle.Key, bundle => bundle.Value!.AsArray().Select(name => (string)name!).ToArray()));
}

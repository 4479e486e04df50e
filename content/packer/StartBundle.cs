using Pip.Engine;

namespace Pip.Content;

/// <summary>
/// The start screen, with copies of its own of all that it names but the fonts. Figures lie on sheets with many others, so without
/// copies every start would wait for those.
/// </summary>
static class StartBundle
{
    public const string Name = "start.assetbundle";
    public const string Screen = "ui/UIGameEnter/UIGameEnter";

    public static bool IsShared(string path) => path.StartsWith("Fonts/", StringComparison.OrdinalIgnoreCase);

    public static IEnumerable<AssetFile> CopiesOf(AssetSet assets, IEnumerable<(string From, string To)> references)
    {
        var named = references.ToLookup(reference => reference.From, reference => reference.To, StringComparer.OrdinalIgnoreCase);
        var needed = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
        AddNamedBy(Screen);
        return needed.SelectMany(path => new[] { path, path + ".json" }).Where(assets.Contains)
            .Select(path => new AssetFile(Bundle.OwnCopies + path, assets.Bytes(path)));

        void AddNamedBy(string path)
        {
            foreach (var other in named[path].Where(other => !IsShared(other) && needed.Add(other))) AddNamedBy(other);
        }
    }
}

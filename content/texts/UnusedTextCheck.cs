using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>
/// A text that nothing shows is forgotten, or another stands where it belongs. Seen only in a build without what is unused, which shows
/// texts of its own.
/// </summary>
sealed partial class UnusedTextCheck : ContentCheck
{
    /// <summary>Shown by the host, which is built after this check.</summary>
    const string GameTitle = "ui_text_game_title";

    public override bool IsOfForm => true;

    public override IEnumerable<string> FindFaults(AssetSet assets) => ContentFolder.HasUnused ? [] : FaultsIn(assets);

    internal static IEnumerable<string> FaultsIn(AssetSet assets)
    {
        var named = assets.All.Where(asset => Path.GetExtension(asset.Path) is "" or ".json").Select(asset => assets.Text(asset.Path))
            .Concat(Literals()).SelectMany(text => Word().Matches(text)).Select(word => word.Value).Append(GameTitle).ToHashSet();

        // All other keys are formed from rows, as the last part can be here.
        return TextMaker.ChineseIn(assets).Keys
            .Where(key => key.StartsWith("ui_text_") && !named.Contains(key) && !named.Contains(key[..(key.LastIndexOf('_') + 1)]))
            .Select(key => $"texts: {key} is shown by nothing: find what took its place, delete it, or move it to unused/");
    }

    static IEnumerable<string> Literals()
    {
        using var file = new PEReader(File.OpenRead(typeof(Boot).Assembly.Location));
        var reader = file.GetMetadataReader();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = reader.GetNextHandle(text))
            yield return reader.GetUserString(text);
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}

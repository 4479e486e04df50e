using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>A text that nothing shows is forgotten, or another stands where it belongs.</summary>
sealed partial class UnusedTextCheck : ContentCheck
{
    /// <summary>The host shows the first; it is built after this check. Nothing here needs the others, but somebody else may.</summary>
    static readonly string[] Offered =
    [
        "ui_text_game_title",
        "ui_text_content_add", "ui_text_failed_load_reward_video", "ui_text_hint_purchase_restore_failure", "ui_text_hint_system_error",
        "ui_text_no_thanks", "ui_text_title_hint", "ui_text_today_already_signed",
    ];

    public override bool IsOfForm => true;

    public override IEnumerable<string> FindFaults(AssetSet assets)
    {
        // Without the templates of what is unused, their texts would seem forgotten.
        if (Subclasses.Of<TemplateMaker>().Count == 0) return [];
        var named = assets.All.Where(asset => Path.GetExtension(asset.Path) is "" or ".json").Select(asset => assets.Text(asset.Path))
            .Concat(Literals()).SelectMany(text => Word().Matches(text)).Select(word => word.Value).Concat(Offered).ToHashSet();

        // All other keys are formed from rows, as the last part can be here.
        return TextMaker.ChineseIn(assets).Keys
            .Where(key => key.StartsWith("ui_text_") && !named.Contains(key) && !named.Contains(key[..(key.LastIndexOf('_') + 1)]))
            .Select(key => $"texts: {key} is shown by nothing: delete it, or find what stands in its place");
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

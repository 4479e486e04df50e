using System.Globalization;
using System.Text.RegularExpressions;

namespace Pip.Content;

/// <summary>
/// Puts the tables' numbers into texts, so that no text falls behind them. The key of a text can name a row, as skill_description_20002
/// does. There "{Price}" is a field of that row, "{Luck}" an attribute that it gives, "{EffectVal}" a field of its effects,
/// "{EffectValInAll}" the same with all repeats, and "{StepsBack}" how far one throws back.
/// Anywhere "{MaxTiLi}" is a constant, and "{PayItem.22.Diamonds}" a number of the row with that key.
/// </summary>
/// <remarks>
/// "{AtkSpeedFactor%}" writes 0.12 as 12%. "{Diamonds+ExtraDiamonds}" and "{DailyLimitBuyCount-1}" are counted together.
/// "{InitHp-Hero.1001.InitHp}" compares two rows, and writes its sign, as in +20.
/// "{PowerFactor=DistanceDamageFactor}" speaks of both, and stops the build if they differ. "{MoneyVal} note(s)" has no s after a 1.
/// </remarks>
sealed partial class Placeholders(RowNumbers numbers)
{
    public static bool AreIn(string text) => Placeholder.IsMatch(text);

    /// <summary>Fills in the text of a key. What tells of a row, and isn't its name, may have no number written by hand.</summary>
    public string Fill(string place, string text, string key)
    {
        var row = numbers.Rows(key.Split('_')[0])
            .FirstOrDefault(row => key.EndsWith($"_{row.KeyText}", StringComparison.OrdinalIgnoreCase));
        if (row is null || key.Contains("_name_") || !ByHand.IsMatch(text)) return Fill(place, text, row);
        throw new ContentException($"{place}: a number of the row is written as {{Field}}, and any other in words");
    }

    /// <summary>Fills in a text about a row, or about none.</summary>
    public string Fill(string place, string text, KeyAbleConf? row)
    {
        try
        {
            var filled = Plural.Replace(
                Placeholder.Replace(text, match => Write(match.Groups[1].Value, row)),
                match => match.Groups[1].Value + (match.Value.StartsWith("1 ") ? "" : "s"));
            return ButGain.Match(filled) is { Success: true, Value: var gain }
                ? throw new ContentException($"\"{gain}\" is no loss: a number after a \"but\" carries a minus")
                : filled;
        }
        catch (ContentException fault)
        {
            throw new ContentException($"{place}: {fault.Message}");
        }
    }

    [GeneratedRegex(@"\{([A-Za-z][^{}]*)\}")]
    private static partial Regex Placeholder { get; }

    [GeneratedRegex(@"(?<!\{[^{}]*)\d")]
    private static partial Regex ByHand { get; }

    [GeneratedRegex(@"(?<![\d.])([\d.]+( [A-Za-z]+)+)\(s\)")]
    private static partial Regex Plural { get; }

    [GeneratedRegex(@"-[A-Za-z]\w*\.")]
    private static partial Regex Comparison { get; }

    /// <summary>Not every one of these characters says "but": the Chinese for a cooldown ends with one.</summary>
    [GeneratedRegex(@"(\bbut\b|不过|(?<![不冷])[但却])[^.!?。！？]*?(?<![-\d.{])\d+", RegexOptions.IgnoreCase)]
    private static partial Regex ButGain { get; }

    [GeneratedRegex(@"(-?)([\w.]+)")]
    private static partial Regex Term { get; }

    string Write(string formula, KeyAbleConf? row)
    {
        var values = formula.TrimEnd('%').Split('=').Select(sum => Term.Matches(sum).Sum(ValueOf)).Distinct().ToList();
        var format = formula.EndsWith('%') ? "0.##%" : "0.##";
        if (Comparison.IsMatch(formula)) format = $"+{format};-{format}";
        return values is [not 0 and var value]
            ? value.ToString(format, CultureInfo.InvariantCulture)
            : throw new ContentException($"row {row?.KeyText} can't say {{{formula}}}: it is {string.Join(" and ", values)}");

        decimal ValueOf(Match term) => (term.Groups[1].Value == "-" ? -1 : 1) * NumberOf(term.Groups[2].Value, row);
    }

    decimal NumberOf(string name, KeyAbleConf? row) =>
        decimal.TryParse(name, CultureInfo.InvariantCulture, out var literal) ? literal
        : name.Split('.') is [var table, var key, var field]
            ? numbers.Find(field, numbers.Rows(table).FirstOrDefault(other => other.KeyText == key))
        : numbers.Find(name, row);
}

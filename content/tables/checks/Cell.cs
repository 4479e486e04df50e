using System.Globalization;

namespace Pip.Content;

/// <summary>
/// The values in one field of one row, as texts: one for a number, one for each entry of a list, none for an empty text.
/// A rule complains of each value that breaks it and hands the others on, so that one slip makes one fault.
/// </summary>
sealed record Cell(IReadOnlyList<string> Values, TableFiles Tables, Action<string> Complain)
{
    public static Cell Of(object value, TableFiles tables, Action<string> complain) => new(TextsOf(value), tables, complain);

    public Cell Required() => Holds(Values.Count > 0, "must not be empty");

    public Cell Count(int count) => Holds(Values.Count == count, $"must have {count} entries");

    /// <summary>A rule about the field as a whole.</summary>
    public Cell Holds(bool condition, string complaint)
    {
        if (!condition) Complain(complaint);
        return this;
    }

    public Cell Must(Func<string, bool> rule, string complaint) => Must(rule, value => $"\"{value}\" {complaint}");

    public Cell Whole() => Must(value => int.TryParse(value, out _), "is no whole number");

    // Without the style, "0,5" would pass, and the game would read it as 5.
    public Cell Number() => Must(value => float.TryParse(value, NumberStyles.Float, null, out _), "is no number");

    public Cell Above(float limit) => Number().Must(value => float.Parse(value) > limit, $"must be above {limit}");

    public Cell AtLeast(float least) => Number().Must(value => float.Parse(value) >= least, $"must be at least {least}");

    public Cell Between(float least, float most) => AtLeast(least).Must(value => float.Parse(value) <= most, $"must be at most {most}");

    public Cell Code<TEnum>() where TEnum : Enum => Code(typeof(TEnum));

    public Cell Code(Type codes) => Whole().Must(value => Enum.IsDefined(codes, int.Parse(value)), $"is no {codes.Name}");

    /// <summary>Each value is the key of a row of another table.</summary>
    public Cell Row<TRow>() => Must(Tables.Has<TRow>, $"is no row of {typeof(TRow).Name}Table");

    /// <summary>Each value, put into the pattern, is the path of an asset.</summary>
    public Cell Asset(string pattern) => Must(
        value => Tables.Assets.Contains(string.Format(pattern, value)),
        value => $"there is no asset {string.Format(pattern, value)}");

    /// <summary>Leaves out the 0 that stands for "none".</summary>
    public Cell UnlessZero() => this with { Values = [.. Values.Where(value => value != "0")] };

    public Cell Split(char separator) => this with { Values = [.. Values.SelectMany(value => value.Split(separator))] };

    /// <summary>Hands each entry's parts to a rule, if it has as many as the form, in which "[" opens the optional ones.</summary>
    public void Entries(string form, Action<Cell[]> rule, char separator = ':')
    {
        var (least, most) = (form.Split('[')[0].Split(separator).Length, form.Split(separator).Length);
        var fitting = Must(value => value.Split(separator).Length is var count && count >= least && count <= most, $"is not \"{form}\"");
        foreach (var entry in fitting.Values) rule([.. entry.Split(separator).Select(part => this with { Values = [part] })]);
    }

    /// <summary>Entries of as many parts as there are rules, one rule a part.</summary>
    public void Parts(string form, params Action<Cell>[] rules) => Entries(form, parts =>
    {
        foreach (var (part, rule) in parts.Zip(rules)) rule(part);
    });

    Cell Must(Func<string, bool> rule, Func<string, string> complaint)
    {
        var byVerdict = Values.ToLookup(rule);
        foreach (var value in byVerdict[false]) Complain(complaint(value));
        return this with { Values = [.. byVerdict[true]] };
    }

    static string[] TextsOf(object value) => value switch
    {
        "" => [],
        Array list => [.. list.Cast<object>().Select(TextOf)],
        _ => [TextOf(value)],
    };

    static string TextOf(object value) => value is Enum code ? code.ToString("D") : $"{value}";
}

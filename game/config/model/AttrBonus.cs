/*
 * Turns a text such as "3:0.5" into a number-coded attribute with its value and back, in the
 * invariant culture both ways; the conversion from string throws where TryParse returns false.
 */
using System.Globalization;

namespace zolm.confapi;

/// <summary>An entry "attribute:value" of a row.</summary>
public readonly record struct AttrBonus<TAttr>(TAttr Attr, float Value) where TAttr : struct, Enum
{
    public static implicit operator AttrBonus<TAttr>(string entry) =>
        TryParse(entry, out var bonus) ? bonus : throw new FormatException($"\"{entry}\" is not \"attribute:value\"");

    public static bool TryParse(string entry, out AttrBonus<TAttr> bonus)
    {
        bonus = default;
        if (entry.Split(':') is not [var attr, var value]
            || !int.TryParse(attr, CultureInfo.InvariantCulture, out var code)
            || !float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return false;
        // The code is not checked against the enum, so a number without a named member passes too.
        bonus = new((TAttr)Enum.ToObject(typeof(TAttr), code), number);
        return true;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Attr:D}:{Value}");
}

using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Adds the rows' "attribute:value" entries to a record, without allocating.</summary>
static class AttrList
{
    /// <summary>Adds entries that are joined by "|", or a single one. One that hasn't two parts is left out.</summary>
    public static void Add(UnitData record, ReadOnlySpan<char> entries, bool needRevoke = false)
    {
        foreach (var range in entries.Split('|'))
        {
            var entry = entries[range];
            if (entry.Count(':') != 1) continue;
            var colon = entry.IndexOf(':');
            if (int.TryParse(entry[..colon], CultureInfo.InvariantCulture, out var code)
                && float.TryParse(entry[(colon + 1)..], CultureInfo.InvariantCulture, out var value))
                record.AddAttrVal((BattleAttr)code, value, needRevoke);
            else LogUtil.Error("Error: \"{0}\" is not \"attribute:value\"", entry.ToString());
        }
    }

    /// <summary>A row's number; 0 for an empty text.</summary>
    public static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

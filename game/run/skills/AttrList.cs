using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Adds the rows' "attribute:value" entries to a record, without allocating.</summary>
static class AttrList
{
    public static void Add(UnitData record, ReadOnlySpan<char> entries, bool needRevoke = false)
    {
        while (TakeNext(ref entries, out var attr, out var value)) record.AddAttrVal(attr, value, needRevoke);
    }

    /// <summary>Takes the first of the entries that are joined by "|", or answers false. One that hasn't two parts is left out.</summary>
    public static bool TakeNext(ref ReadOnlySpan<char> entries, out BattleAttr attr, out float value)
    {
        while (!entries.IsEmpty)
        {
            var end = entries.IndexOf('|');
            var entry = end < 0 ? entries : entries[..end];
            entries = end < 0 ? [] : entries[(end + 1)..];
            if (entry.Count(':') != 1) continue;
            var colon = entry.IndexOf(':');
            if (int.TryParse(entry[..colon], CultureInfo.InvariantCulture, out var code)
                && float.TryParse(entry[(colon + 1)..], CultureInfo.InvariantCulture, out value))
            {
                attr = (BattleAttr)code;
                return true;
            }
            LogUtil.Error("Error: \"{0}\" is not \"attribute:value\"", entry.ToString());
        }
        (attr, value) = (default, 0);
        return false;
    }

    /// <summary>A row's number; 0 for an empty text.</summary>
    public static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/*
 * Looks a number up by its format and then by its value, and formats it with the invariant culture
 * only on a miss.
 */
using System.Globalization;

namespace Velk.Util;

/// <summary>Numbers as texts that are made once and kept for the run. Main thread only.</summary>
public static partial class Number2StringCacher
{
    static readonly PerWorld<Dictionary<string, Dictionary<int, string>>> IntTextsByFormat = new(() => []);

    public static string Int2String(int v, string format = "{0}") => TextOf(v, format, GetInt2StrDictContainer(format));

    /// <summary>
    /// Hands out the live dictionary, not a copy: what a caller puts in it, Int2String returns from
    /// then on.
    /// </summary>
    public static Dictionary<int, string> GetInt2StrDictContainer(string format) =>
        IntTextsByFormat.Value.GetValueOrDefault(format) ?? (IntTextsByFormat.Value[format] = []);

    static string TextOf<T>(T value, string format, Dictionary<T, string> texts) where T : struct =>
        texts.GetValueOrDefault(value) ?? (texts[value] = string.Format(CultureInfo.InvariantCulture, format, value));
}

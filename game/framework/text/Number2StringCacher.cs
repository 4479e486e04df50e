using System.Globalization;

namespace Velk.Util;

/// <summary>Numbers as texts that are made once and kept for the run. Main thread only.</summary>
public static class Number2StringCacher
{
    static readonly Dictionary<string, Dictionary<int, string>> IntTextsByFormat = [];
    static readonly Dictionary<string, Dictionary<float, string>> FloatTextsByFormat = [];

    public static string Int2String(int v, string format = "{0}") => TextOf(v, format, GetInt2StrDictContainer(format));

    public static string Float2String(float v, string format = "{0}") => TextOf(v, format, GetFloat2StrDictContainer(format));

    public static Dictionary<int, string> GetInt2StrDictContainer(string format) =>
        IntTextsByFormat.GetValueOrDefault(format) ?? (IntTextsByFormat[format] = []);

    public static Dictionary<float, string> GetFloat2StrDictContainer(string format) =>
        FloatTextsByFormat.GetValueOrDefault(format) ?? (FloatTextsByFormat[format] = []);

    static string TextOf<T>(T value, string format, Dictionary<T, string> texts) where T : struct =>
        texts.GetValueOrDefault(value) ?? (texts[value] = string.Format(CultureInfo.InvariantCulture, format, value));
}

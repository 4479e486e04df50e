using static System.Globalization.CultureInfo;

namespace Velk.Util;

/// <summary>Reads numbers from texts. A missing or empty text reads as zero; any other bad text throws.</summary>
public static partial class StringUtils
{
    public static int ToInt32(string? src) => Parse<int>(src);
    public static long ToInt64(string? src) => Parse<long>(src);
    public static float ToSingle(string? src) => Parse<float>(src);

    /// <summary>Whether reading the text as such a number would not throw.</summary>
    public static bool IsReadable<T>(string? src) where T : INumber<T> =>
        string.IsNullOrEmpty(src) || T.TryParse(src, InvariantCulture, out _);

    /// <summary>The element, or null beyond the end, which reads as zero.</summary>
    public static string? GetString(string[] src, int idx) => idx < src.Length ? src[idx] : null;
    public static int GetInt32(string[] src, int idx) => ToInt32(GetString(src, idx));

    static T Parse<T>(string? src) where T : INumber<T> => string.IsNullOrEmpty(src) ? T.Zero : T.Parse(src, InvariantCulture);
}

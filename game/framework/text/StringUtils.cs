using static System.Globalization.CultureInfo;

namespace Velk.Util;

/// <summary>Reads numbers from the texts of tables and messages. A missing or empty text is zero; any other bad text throws.</summary>
public static partial class StringUtils
{
    const StringSplitOptions FilledParts = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;

    public static short ToInt16(string? src) => Parse<short>(src);
    public static int ToInt32(string? src) => Parse<int>(src);
    public static long ToInt64(string? src) => Parse<long>(src);
    public static ushort ToUInt16(string? src) => Parse<ushort>(src);
    public static uint ToUInt32(string? src) => Parse<uint>(src);
    public static ulong ToUInt64(string? src) => Parse<ulong>(src);
    public static float ToSingle(string? src) => Parse<float>(src);

    /// <summary>Whether reading the text as such a number would not throw.</summary>
    public static bool IsReadable<T>(string? src) where T : INumber<T> =>
        string.IsNullOrEmpty(src) || T.TryParse(src, InvariantCulture, out _);

    public static bool ToBoolean(string? src) => src is not (null or "" or "0") && (src == "1" || bool.Parse(src));

    /// <summary>Reads "1, 2, 3". A malformed part is logged and skipped; one that is too large throws.</summary>
    public static List<int> ToInt32List(string src)
    {
        List<int> numbers = [];
        foreach (var part in src.Split(',', FilledParts))
        {
            try
            {
                numbers.Add(ToInt32(part));
            }
            catch (FormatException)
            {
                EngineLog.Info(src);
                EngineLog.Info(part);
            }
        }
        return numbers;
    }

    public static int[] ToInt32Array(string src) => [.. ToInt32List(src)];

    public static float[] ToFloatArray(string src) => Array.ConvertAll(src.Split(',', FilledParts), ToSingle);

    public static Vector2 ToVector2(string src)
    {
        var parts = src.Split(',');
        return new Vector2(GetSingle(parts, 0), GetSingle(parts, 1));
    }

    public static Vector3 ToVector3(string src) => new(ToVector2(src), GetSingle(src.Split(','), 2));

    /// <summary>The element, or null beyond the end; there the readers below give zero or an empty list.</summary>
    public static string? GetString(string[] src, int idx) => idx < src.Length ? src[idx] : null;

    public static short GetInt16(string[] src, int idx) => ToInt16(GetString(src, idx));
    public static int GetInt32(string[] src, int idx) => ToInt32(GetString(src, idx));
    public static long GetInt64(string[] src, int idx) => ToInt64(GetString(src, idx));
    public static ushort GetUInt16(string[] src, int idx) => ToUInt16(GetString(src, idx));
    public static uint GetUInt32(string[] src, int idx) => ToUInt32(GetString(src, idx));
    public static ulong GetUInt64(string[] src, int idx) => ToUInt64(GetString(src, idx));
    public static bool GetBoolean(string[] src, int idx) => ToBoolean(GetString(src, idx));
    public static float GetSingle(string[] src, int idx) => ToSingle(GetString(src, idx));
    public static Vector2 GetVector2(string[] src, int idx) => ToVector2(GetString(src, idx) ?? "");
    public static Vector3 GetVector3(string[] src, int idx) => ToVector3(GetString(src, idx) ?? "");
    public static int[] GetInt32Array(string[] src, int idx) => ToInt32Array(GetString(src, idx) ?? "");
    public static List<int> GetInt32List(string[] src, int idx) => ToInt32List(GetString(src, idx) ?? "");
    public static float[] GetFloatArray(string[] src, int idx) => ToFloatArray(GetString(src, idx) ?? "");

    static T Parse<T>(string? src) where T : INumber<T> => string.IsNullOrEmpty(src) ? T.Zero : T.Parse(src, InvariantCulture);
}

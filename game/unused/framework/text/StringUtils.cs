namespace Velk.Util;

public static partial class StringUtils
{
    public const int ARABIC_TO_CHINESE_1 = 1;
    public const int ARABIC_TO_CHINESE_2 = 2;

    const StringSplitOptions FilledParts = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;

    const string NumberText = "零一二三四五六七八九十";

    const string FormalNumberText = "零壹贰叁肆伍陆柒捌玖拾";

    static readonly CustomerFormatter Formatter = new();

    public static short ToInt16(string? src) => Parse<short>(src);

    public static ushort ToUInt16(string? src) => Parse<ushort>(src);

    public static uint ToUInt32(string? src) => Parse<uint>(src);

    public static ulong ToUInt64(string? src) => Parse<ulong>(src);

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

    public static short GetInt16(string[] src, int idx) => ToInt16(GetString(src, idx));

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

    public static string ToStr(params object?[] objects) => string.Concat(objects);

    public static string ToStr(int[] ints) => $"{{{string.Join(", ", ints)}}}";

    public static string ToStr<T>(Dictionary<int, T> dictionary) => Listed(dictionary.Values);

    public static string ToStr<T>(List<T> list) => Listed(list);

    public static string ToStr<T>(T[] array) => Listed(array);

    public static string ToStrCsv(IEnumerable<int> ints) => string.Join(',', ints);

    public static string ToStrCsv(IEnumerable<string> texts) =>
        string.Join(',', texts.Select(text => text ?? throw new ArgumentException("A text is missing.", nameof(texts))));

    public static int[] ToIntArray(float[] floats) => Array.ConvertAll(floats, number => (int)number);

    public static object[] ToObjectArray(int[] ints) => [.. ints.Cast<object>()];

    public static string to0x(int val) => $"0x{val:x}";

    /// <summary>A number of up to three digits in plain (type 1) or formal Chinese numerals.</summary>
    public static string ArabicToChinese(int num, int type)
    {
        if (num <= 0) return "";
        if (num > 999) return "Error";
        var (numerals, tens, hundreds) = type == ARABIC_TO_CHINESE_1 ? (NumberText, "十", "百") : (FormalNumberText, "拾", "佰");
        var text = (num >= 100 ? numerals[num / 100] + hundreds : "")
            + (num >= 10 ? numerals[num / 10 % 10] + tens : "")
            + numerals[num % 10];
        return text.Replace("零" + tens, "零").Replace(tens + "零", tens);
    }

    /// <summary>Each digit as a Chinese numeral.</summary>
    public static string Number2Text(int n)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(n);
        return string.Concat($"{n}".Select(digit => NumberText[digit - '0']));
    }

    /// <summary>Pads to at least the length: in front for the direction "start", else behind.</summary>
    public static string? FillStr(object? obj, int length, string fill, string direction)
    {
        var text = obj?.ToString();
        if (string.IsNullOrEmpty(text) || string.IsNullOrEmpty(fill)) return text;
        while (text.Length < length) text = direction == "start" ? fill + text : text + fill;
        return text;
    }

    public static string BytesToString(byte[] bytes) => string.Join(',', bytes);

    public static void PrintBytes(string key, byte[] bytes) => EngineLog.Info($"{key}={BytesToString(bytes)}");

    public static string Format(string content, params object?[] args) => string.Format(Formatter, content, args);

    static string Listed<T>(IEnumerable<T> items) => $"{{{string.Join(", \n", items)}}}";
}

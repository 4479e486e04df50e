namespace Velk.Util;

/// <summary>Small conversions. Chance, curves and key=value files stand in the files beside this one.</summary>
public static partial class GameUtil
{
    public const string EmptyString = "";

    /// <summary>Reads six or eight hexadecimal digits, with or without "#" or "0x".</summary>
    public static Color HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "").Replace("#", "");
        return Color.Parse("#" + (digits.Length == 8 ? digits : digits[..6]));
    }

    public static string GetSkillQualityName(int quality) => quality switch
    {
        <= 1 => "普通",
        2 => "传说",
        _ => "神话",
    };

    /// <summary>Null when there are no items.</summary>
    public static List<T>? ToList<T>(T[]? sa) => sa is null or [] ? null : [.. sa];

    public static string GetTransformFullPath(Transform? trans) => trans == null ? "" : trans.SceneObject.Path;

    public static long GetClientUtcTimeInMillis() => DateUtil.CurrentTimeMillisOfUTC();

    /// <summary>No difference to the server's clock is measured, so this is the device's.</summary>
    public static long GetServerUtcTimeInMillis() => GetClientUtcTimeInMillis();
}

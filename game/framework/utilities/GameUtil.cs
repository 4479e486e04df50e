using System.Text;

namespace Velk.Util;

/// <summary>Small conversions, chance, curves and key=value files.</summary>
public static class GameUtil
{
    public const string EmptyString = "";
    public const int ODDS_PRECISION = 1000;

    // What a few operations in a row can lose, as a share of the number.
    const float RoundingError = 1e-6f;
    const float MostRoundingError = .1f;

    static readonly PerWorld<int> randomSeed = new();

    public static int RandomSeed { get => randomSeed.Value; private set => randomSeed.Value = value; }

    /// <summary>Reads six or eight hexadecimal digits, with or without "#" or "0x".</summary>
    [Offered]
    public static Color HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "").Replace("#", "");
        return Color.Parse("#" + (digits.Length == 8 ? digits : digits[..6]));
    }

    /// <summary>The word for a skill's quality, in the player's language.</summary>
    public static string GetSkillQualityName(int quality) => LanguageTextManager.GetText(quality switch
    {
        <= 1 => LanguageKeysConst.ui_text_skill_common,
        2 => LanguageKeysConst.ui_text_skill_legendary,
        _ => LanguageKeysConst.ui_text_skill_mythic,
    }) ?? "";

    /// <summary>Null when there are no items.</summary>
    [Offered] public static List<T>? ToList<T>(T[]? sa) => sa is null or [] ? null : [.. sa];

    [Offered] public static string GetTransformFullPath(Transform? trans) => trans == null ? "" : trans.SceneObject.Path;

    public static long GetClientUtcTimeInMillis() => DateUtil.CurrentTimeMillisOfUTC();

    /// <summary>No difference to the server's clock is measured, so this is the device's.</summary>
    [Offered] public static long GetServerUtcTimeInMillis() => GetClientUtcTimeInMillis();

    /// <summary>Cuts a computed number to a whole one, towards zero. What rounding left a hair below one counts as it.</summary>
    public static int Whole(float computed)
    {
        var nearest = MathF.Round(computed);
        var error = Math.Min(Math.Abs(computed) * RoundingError, MostRoundingError);
        return (int)(Math.Abs(computed - nearest) <= error ? nearest : computed);
    }

    /// <summary>The game's chance test. Between 0 and 1 it succeeds once more than its share of a thousand: 0.5 in 501 draws.</summary>
    public static bool odds(float odds) => odds >= 1 || (odds > 0 && Whole(odds * ODDS_PRECISION) >= Chance.Range(0, ODDS_PRECISION));

    /// <summary>Shuffles in place.</summary>
    public static void RandomList<T>(IList<T>? originalList)
    {
        if (originalList == null) return;
        for (var left = originalList.Count; left > 1; left--) Swap(originalList, Chance.Range(0, left), left - 1);
    }

    /// <summary>Swaps every item with a random one, in place. <see cref="RandomList"/> is the fairer shuffle.</summary>
    [Offered]
    public static List<T>? RandomListString<T>(List<T>? list)
    {
        if (list is not { Count: > 1 }) return list;
        for (var i = 0; i < list.Count; i++) Swap(list, i, Chance.Range(0, list.Count));
        return list;
    }

    /// <summary>The first call picks a seed from the clock; each later one seeds the shared generator with the next number.</summary>
    public static void UpdateRandomSeed()
    {
        if (RandomSeed == 0) RandomSeed = Time.Now.Millisecond;
        else Chance.Seed(++RandomSeed);
    }

    /// <summary>A point of a ring around the centre, in x and y.</summary>
    [Offered]
    public static Vector3 RandomVec3(Vector3 center, float minRange, float maxRange)
    {
        var radius = Chance.Range(minRange, maxRange);
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return center + new Vector3(sin, cos, 0) * radius;
    }

    /// <summary>A point of a square around the centre, in x and y.</summary>
    [Offered]
    public static Vector3 RandomVec3(Vector3 center, float range) =>
        center + new Vector3(Chance.Range(-range, range), Chance.Range(-range, range), 0);

    /// <summary>A number of the range, with a random sign.</summary>
    [Offered]
    public static float DirRange(float minRange, float maxRange)
    {
        UpdateRandomSeed();
        var size = Chance.Range(minRange, maxRange);
        UpdateRandomSeed();
        return Chance.Range(-1f, 1f) < 0 ? -size : size;
    }

    /// <summary>A point of a throw that arches along z. The two rates say how far from each end the arch is lifted.</summary>
    public static Vector3 GetParabolicPoint(Vector3 beginPos, Vector3 endPos, float height, float t, float p1Rate, float p2Rate)
    {
        var lift = new Vector3(0, 0, height);
        var first = Vector3.Lerp(beginPos, endPos, p1Rate) + lift;
        var second = Vector3.Lerp(endPos, beginPos, p2Rate) + lift;
        return GetPointOnBezierCurve(beginPos, first, second, endPos, MathF.Min(t, 1));
    }

    public static Vector3 GetPointOnBezierCurve(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var rest = 1 - t;
        return rest * rest * rest * p0 + 3 * rest * rest * t * p1 + 3 * rest * t * t * p2 + t * t * t * p3;
    }

    /// <summary>The turn about z that points from one place to the other, from −90 to 270 degrees.</summary>
    [Offered]
    public static Vector3 GetEulerAngle(Vector3 p1, Vector3 p2)
    {
        var way = p2 - p1;
        return new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan(way.Y / way.X)) + (way.X < 0 ? 180 : 0));
    }

    /// <summary>Reads lines "key=value" with lower-cased keys, skipping comments and malformed lines. Null for an empty text.</summary>
    public static Dictionary<string, string>? ParseFileToKeyValueDict(string? content, string splitStr)
    {
        if (string.IsNullOrEmpty(content)) return null;
        Dictionary<string, string> values = [];
        foreach (var line in content.Split('\n'))
        {
            var at = line.IndexOf(splitStr, StringComparison.Ordinal);
            if (at <= 0 || line[0] == '#') continue;
            values[line[..at].Trim().ToLowerInvariant()] = line[(at + 1)..].Replace('\r', ' ').Trim();
        }
        return values;
    }

    /// <summary>The trimmed lines that are not empty.</summary>
    public static List<string> convertToLineStringList(string? fileContent) =>
        [.. (fileContent ?? "").Replace("\r", "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];

    public static List<string> convertToLineStringList(byte[]? fileContent) =>
        convertToLineStringList(Encoding.UTF8.GetString(fileContent ?? []));

    /// <summary>Whether two files of "frame=checksum" lines agree. Each difference is logged and added to the hint in red.</summary>
    [Offered]
    public static bool CompareCRC(string comparingId, string file1, string file2, StringBuilder hintInfo)
    {
        var first = ParseFileToKeyValueDict(File.ReadAllText(file1), "=") ?? [];
        var second = ParseFileToKeyValueDict(File.ReadAllText(file2), "=") ?? [];
        var agree = true;
        foreach (var frame in first.Keys.Union(second.Keys))
        {
            var (one, other) = (first.GetValueOrDefault(frame, ""), second.GetValueOrDefault(frame, ""));
            if (one == other) continue;
            agree = false;
            var difference = $"not equal frame id: {frame} => {one}/{other}";
            EngineLog.Error($"Verify {comparingId}{difference}");
            if (hintInfo.Length > 0) hintInfo.Append('\n');
            hintInfo.Append($"<color='#ff0000'>Verify {comparingId} {difference}</color>");
        }
        return agree;
    }

    static void Swap<T>(IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}

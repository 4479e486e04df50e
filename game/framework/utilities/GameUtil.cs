namespace Velk.Util;

/// <summary>Small conversions, chance, curves and key=value files.</summary>
public static partial class GameUtil
{
    public const int ODDS_PRECISION = 1000;

    // What a few operations in a row can lose, as a share of the number.
    const float RoundingError = 1e-6f;
    const float MostRoundingError = .1f;

    /// <summary>The word for a skill's quality, in the player's language.</summary>
    public static string GetSkillQualityName(int quality) => LanguageTextManager.GetText(quality switch
    {
        <= 1 => LanguageKeysConst.ui_text_skill_common,
        2 => LanguageKeysConst.ui_text_skill_legendary,
        _ => LanguageKeysConst.ui_text_skill_mythic,
    }) ?? "";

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

    static void Swap<T>(IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}

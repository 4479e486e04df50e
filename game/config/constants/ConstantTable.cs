namespace zolm.confapi;

/// <summary>A table of named constants. A missing row does not stop the game: it is logged once and reads as the fallback.</summary>
public abstract class ConstantTable<TTable, TRow> : ConfTable<TTable, string, TRow>
    where TTable : ConstantTable<TTable, TRow>, new()
    where TRow : NamedConstant
{
    readonly HashSet<string> missedNames = [];

    public static int GetInt(Constant<int> name, int fallback = 0) => Find(name)?.IntValue ?? fallback;

    public static float GetFloat(Constant<float> name, float fallback = 0) => Find(name)?.FloatValue ?? fallback;

    public static string GetString(Constant<string> name) => Find(name)?.StringValue ?? "";

    public static IReadOnlyList<string> GetStrings(Constant<string[]> name) => Find(name)?.StringArrayValue ?? [];

    public static int[] GetInts(Constant<int[]> name) => [.. (Find(name)?.StringArrayValue ?? []).Select(StringUtils.ToInt32)];

    /// <summary>One number of a list that rises by steps: the last holds for all later ones. Red dots ask in each frame.</summary>
    public static int GetStep(Constant<int[]> name, int index, int fallback) =>
        Find(name)?.StringArrayValue is { Length: > 0 } steps ? StringUtils.ToInt32(steps[Math.Min(index, steps.Length - 1)]) : fallback;

    static TRow? Find(string name)
    {
        var table = Instance;
        var row = table.GetRecord(name);
        if (row is null && table.missedNames.Add(name)) EngineLog.Error($"{typeof(TTable).Name} has no constant {name}");
        return row;
    }
}

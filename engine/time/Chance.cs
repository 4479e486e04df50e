namespace Pip.Engine;

/// <summary>The random generator of the rules. The same seed and the same input give the same game, whatever is drawn meanwhile.</summary>
public static class Chance
{
    /// <summary>For whatever is only seen or heard, so that no animation changes a roll of the rules.</summary>
    public static Dice ForLooks => World.Current.LooksDice;

    static Dice ForRules => World.Current.RulesDice;

    public static void Seed(int seed) => ForRules.Seed(seed);

    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int min, int max) => ForRules.Range(min, max);

    public static float Range(float min, float max) => ForRules.Range(min, max);

    /// <inheritdoc cref="Dice.OneOf"/>
    public static T OneOf<T>(IReadOnlyList<T> choices) => ForRules.OneOf(choices);

    public static Vector3 InsideUnitSphere() => ForRules.InsideUnitSphere();
}

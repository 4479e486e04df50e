namespace Pip.Tools;

/// <summary>One day of a stage, to be fought by itself. The same values give the same battle.</summary>
public sealed record Battle(int Stage, int Day = 1)
{
    /// <summary>Packed in this order into a backpack with all its cells; what doesn't fit is sold.</summary>
    public int[] Items { get; init; } = [101];

    /// <summary>Chosen in the night before.</summary>
    public int[] Skills { get; init; } = [];

    /// <summary>Added to the hero's own.</summary>
    public (BattleAttr Attr, float Value)[] Attributes { get; init; } = [];

    public int Seed { get; init; } = 1;

    public override string ToString() =>
        $"stage {Stage}, day {Day}, seed {Seed}, items {string.Join(' ', Items)}, skills {string.Join(' ', Skills)}";
}

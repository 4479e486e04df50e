namespace Zolm.Logic.Ui.Battle;

/// <summary>What took most of the life that the hero lost before he fell.</summary>
/// <param name="Key">Of a text that tells it, and ends with an advice.</param>
/// <param name="Arguments">All but the advice.</param>
public sealed record Downfall(string Key, params object?[] Arguments)
{
    /// <summary>The key and the arguments of what would have helped, if the battle shows it.</summary>
    public (string Key, object?[] Arguments)? Advice { get; init; }
}

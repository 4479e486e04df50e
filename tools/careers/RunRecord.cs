namespace Pip.Tools;

/// <summary>One run of a career.</summary>
/// <param name="Day">On which it ended.</param>
/// <param name="Seconds">From the start button to the home screen, on the player's clock.</param>
/// <param name="Coins">What it paid.</param>
/// <param name="Power">The factor of damage that the hero set out with.</param>
/// <param name="Life">That he set out with.</param>
/// <param name="Items">That lay in the backpack at the end.</param>
public sealed record RunRecord(
    int Stage, bool IsWon, int Day, int Seconds, long Coins, int Hero, float Power, float Life, int Cells, int[] Items, int[] Skills);

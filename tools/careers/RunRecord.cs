namespace Pip.Tools;

/// <summary>One run of a career.</summary>
/// <param name="Day">On which it ended.</param>
/// <param name="Seconds">From the start button to the home screen, on the player's clock.</param>
/// <param name="Coins">What it paid.</param>
/// <param name="Chains">The first levels of the items that lay in the backpack at the end.</param>
public sealed record RunRecord(int Stage, bool IsWon, int Day, int Seconds, long Coins, int Cells, int Hero, int[] Chains, int[] Skills);

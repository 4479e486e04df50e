namespace Pip.Tools;

/// <summary>One run of a career.</summary>
/// <param name="IsCareful">Whether the player took care in it.</param>
/// <param name="Lineup">The one that he goes for, if any.</param>
/// <param name="Day">On which it ended.</param>
/// <param name="Seconds">From the start button to the home screen, on the player's clock.</param>
/// <param name="Coins">What it paid.</param>
/// <param name="Power">The factor of damage that the hero set out with.</param>
/// <param name="Force">What his power, speed and critical hits come to together.</param>
/// <param name="Life">That he set out with.</param>
/// <param name="Days">That he has fought, from the first.</param>
/// <param name="SecondsOfBoss">From the boss's first blow to the end.</param>
/// <param name="Items">That lay in the backpack at the end.</param>
/// <param name="Packs">Of the shop that he had bought before.</param>
public sealed record RunRecord(
    int Stage, bool IsCareful, Lineup? Lineup, bool IsWon, int Day, int Seconds, long Coins, int Hero,
    float Power, float Force, float Life, DayOfLife[] Days, float SecondsOfBoss, int Cells, int[] Items, int[] Skills, int[] Packs);

/*
 * Describes a row of reward strings identified by its Month number alone, with its table type.
 */
namespace zolm.confapi;

/// <summary>The sign-in rewards of a month.</summary>
public sealed class CheckInMonthConf : KeyAbleConf<int>
{
    public int Month;
    public string[] Rewards = [];

    public override int GetConfKey() => Month;
}

public sealed class CheckInMonthConfTable : ConfTable<CheckInMonthConfTable, int, CheckInMonthConf>;

namespace zolm.confapi;

/// <summary>One of the seven days of the sign-in.</summary>
public sealed class CheckInServerOpenConf : KeyAbleConf<int>
{
    public int Day;

    /// <summary>Rewards, of which the first is shown.</summary>
    public string[] Reward = [];

    /// <summary>Unlocked as well, but only together with <see cref="DisplayUnlockBackpackItem"/>.</summary>
    public string UnlockBackpackItem = "";

    /// <summary>The backpack item that the day shows and unlocks, if any.</summary>
    public string DisplayUnlockBackpackItem = "";

    public override int GetConfKey() => Day;
}

public sealed class CheckInServerOpenConfTable : ConfTable<CheckInServerOpenConfTable, int, CheckInServerOpenConf>;

namespace zolm.confapi;

/// <summary>A way to play a run, and what it costs to start.</summary>
public sealed class BackpackBattleModeConf : KeyAbleConf<int>
{
    public const int Ranked = 1;
    public const int UnRanked = 2;
    public const int PVEStory = 3;
    public const int Expedition = 4;
    public const int NewUserGuide = 5;

    /// <summary>A <see cref="BackpackBattleMode"/>; a mode without a row cannot be started.</summary>
    public int Code;

    /// <summary>Stamina taken when a run starts.</summary>
    public int CostTiLi;

    // Part of the file's form, but without effect on the game.
    public string CodeName = "";
    public string Comments = "";
    public int ShopSellCount;
    public int InitRetries;
    public int MaxRound;
    public int RoleSubClassItemGotRound;
    public int RewardExp;
    public int MaxOwnShopEvents;

    public override int GetConfKey() => Code;
}

public sealed class BackpackBattleModeConfTable : ConfTable<BackpackBattleModeConfTable, int, BackpackBattleModeConf>;

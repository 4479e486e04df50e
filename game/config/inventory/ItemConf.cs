namespace zolm.confapi;

/// <summary>A currency or another thing that the player holds by count.</summary>
public sealed class ItemConf : KeyAbleConf<int>
{
    public const int Coin = 1;
    public const int Money = 2;
    public const int Exp = 3;
    public const int AdvPoint = 4;
    public const int Hp = 5;
    public const int LotteryTicket = 6;
    public const int HeroAnySoul = 7;
    public const int TiLiMax = 8;
    public const int SoulStone = 9;
    public const int CoinDoubleFlag = 10;
    public const int CoinTripleFlag = 11;
    public const int BattleZhiBi = 12;

    public int Code;

    /// <summary>Picture below "itemiconimage/".</summary>
    public string Icon = "";

    // Part of the file's form, but without effect on the game.
    public string Id = "";
    public string Name = "";
    public string Description = "";
    public int Quality;
    public int SubCategory;
    public int BagVisiable;
    public ItemOperateType ButtonType;
    public string OriginGotHint = "";
    public string PayItemId = "";

    public override int GetConfKey() => Code;
}

public sealed class ItemConfTable : ConfTable<ItemConfTable, int, ItemConf>;

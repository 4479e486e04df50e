namespace zolm.confapi;

/// <summary>An offer of the shop or of a package panel; the shop lists them in file order.</summary>
public sealed class PayItemConf : KeyAbleConf<int>
{
    public const int PayDiamond1 = 1;
    public const int PayDiamond2 = 2;
    public const int PayDiamond3 = 3;
    public const int PayDiamond4 = 4;
    public const int PayDiamond5 = 5;
    public const int PayDiamond6 = 6;
    public const int PayDiamondAdv = 9;
    public const int PayTiLiFree = 22;
    public const int PayTiLiAdv = 23;
    public const int PayTiLiDiamond = 24;
    public const int BattlePass = 25;
    public const int StarterPackage = 26;
    public const int ProPackage = 27;
    public const int MagicMeteorPackage = 28;
    public const int ExclusiveEquipPackage = 29;
    public const int NoAdsPackage = 30;
    public const int NoForcedAds1Package = 31;
    public const int NoForcedAds2Package = 32;
    public const int PayCoin1 = 41;
    public const int PayCoin2 = 42;
    public const int PayCoin3 = 43;
    public const int PaySoulStone1 = 51;
    public const int PayHeadFrame2 = 101;
    public const int PayHeadFrame3 = 102;
    public const int PayHeadFrame4 = 103;
    public const int PayHeadFrame5 = 104;
    public const int PayHeadFrame6 = 105;
    public const int PayHeadFrame7 = 106;
    public const int PayHeadFrame8 = 107;
    public const int PayHeadFrame9 = 108;
    public const int PayHeadFrame10 = 109;

    public int Id;

    /// <summary>The feature that must be open for the offer, if any.</summary>
    public string OpenByNewFunctionKey = "";

    /// <summary>Picture below "shopimages/".</summary>
    public string ShowIcon = "";

    /// <summary>The shelf: 1 diamonds, 4 coins.</summary>
    public int Category;

    /// <summary>The badge's text, if any.</summary>
    public string DisplayDiscountInfo = "";

    /// <summary>The crossed-out price, if any.</summary>
    public string PayPriceOldDisplay = "";

    /// <summary>In the currency of <see cref="PayCostType"/>; only its whole part is charged.</summary>
    public float PayPrice;

    public PayCostType PayCostType;
    public string AdvPointPriceOldDisplay = "";

    /// <summary>The price in advert points, which replace real money in the advert-only edition.</summary>
    public float AdvPointPrice;

    /// <summary>The backpack item that is unlocked, with the levels below it.</summary>
    public string UnLockBackpackItem = "";

    public int Diamonds;

    /// <summary>A bonus with every purchase.</summary>
    public int ExtraDiamonds;

    /// <summary>1: the first purchase gives <see cref="Diamonds"/> twice.</summary>
    public int FisrtDouble;

    /// <summary>Rewards, of which the first one's count is shown.</summary>
    public string[] DirectRewards = [];

    /// <summary>0 for no limit.</summary>
    public int DailyLimitBuyCount;

    /// <summary>How often a player can ever buy it; 0 for no limit.</summary>
    public int TotalLimitBuyCount;

    /// <summary>What the day's first free claim gives, without an advert.</summary>
    public int FirstFreeNoAdvDiamonds;

    // Part of the file's form, but without effect on the game.
    public string Code = "";
    public string DisplayTitle = "";
    public string Description = "";
    public string Comments = "";
    public string ThirdShopItemId = "";
    public int FreeAdvIntervalSeconds;

    public override int GetConfKey() => Id;
}

public sealed class PayItemConfTable : ConfTable<PayItemConfTable, int, PayItemConf>;

namespace zolm.confapi;

/// <summary>A kind of thing that a reward can give; granting a kind without a row fails.</summary>
public sealed class ItemCategoryConf : KeyAbleConf<int>
{
    public const int HeroFragment = 99;
    public const int Hero = 100;
    public const int Item = 101;
    public const int Map = 102;
    public const int TroopCap = 103;
    public const int MonthCard = 201;
    public const int WeekCard = 202;
    public const int DropPackage = 999;

    public int CategoryId;

    /// <summary>Whether one record holds the whole count, instead of one record a piece.</summary>
    public bool Overlap;

    // Part of the file's form, but without effect on the game.
    public string CategoryName = "";
    public string Icon = "";
    public string Description = "";
    public long MaxNumber;
    public bool Removable;
    public bool AutoCreateItemData;
    public bool InvisibleToClient;
    public bool ShowInWarehouseBag;
    public string[] Rewards = [];
    public string Comments = "";

    public override int GetConfKey() => CategoryId;
}

public sealed class ItemCategoryConfTable : ConfTable<ItemCategoryConfTable, int, ItemCategoryConf>;

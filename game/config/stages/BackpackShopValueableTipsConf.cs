namespace zolm.confapi;

/// <summary>One of the trader's tips, which come round in file order.</summary>
public sealed class BackpackShopValueableTipsConf : KeyAbleConf<int>
{
    public int Id;

    /// <summary>Players see <see cref="LanguageKeysConst.ShopTip"/>, whose Chinese text repeats it.</summary>
    public string Tips = "";

    // Part of the file's form, but without effect on the game.
    public string TipsEng = "";

    public override int GetConfKey() => Id;
}

public sealed class BackpackShopValueableTipsConfTable : ConfTable<BackpackShopValueableTipsConfTable, int, BackpackShopValueableTipsConf>;

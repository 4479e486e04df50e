using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The coins of the run and what a refresh of the box costs. Each change is stored at once.</summary>
public static class RunPurse
{
    const int PriceWithoutList = 10;

    public static int Coins => BackpackDataService.LatestBackpackData?.Coin ?? 0;

    /// <summary>The refreshes that were paid for today.</summary>
    public static int Refreshes
    {
        get => BackpackDataService.LatestBackpackData?.ForgeCount ?? 0;
        set => Store(run => run.ForgeCount = value, stored => stored.forgeCount = value);
    }

    /// <summary>It rises with each refresh of a day, up to the last of its list.</summary>
    public static int RefreshPrice =>
        BackpackDataService.LatestBackpackData != null
        && ConstConfTable.GetInts(ConstConf.BackpackStorageSpaceRefreshPrice) is { Length: > 0 } prices
            ? prices[Math.Min(Refreshes, prices.Length - 1)]
            : PriceWithoutList;

    /// <summary>Takes coins away if the number is negative, but never more than there are.</summary>
    public static void Add(int coins) =>
        Store(run => run.Coin = Math.Max(run.Coin + coins, 0), stored => stored.coin = Math.Max(stored.coin + coins, 0));

    public static void Empty() => Store(run => run.Coin = 0, stored => stored.coin = 0);

    /// <summary>A gain with the player's factor. Halves go to the even number; a factor below 1 takes nothing away.</summary>
    public static int Raised(int coins, float factor) => factor > 1 ? (int)MathF.Round(factor * coins) : coins;

    /// <summary>The diamonds that make up for the coins that are missing of a price.</summary>
    public static int DiamondsToPay(int price)
    {
        var rate = ConstConfTable.GetInt(ConstConf.BackpackOneDiamondConvertCoinRate);
        return price > Coins && rate > 0 ? (price - Coins + rate - 1) / rate : 0;
    }

    /// <summary>With coins alone, or with diamonds on top.</summary>
    public static bool CanPay(int price) => Purse.CanPay(ItemConf.Money, DiamondsToPay(price));

    /// <summary>Changes the client's copy of the run and the stored one alike.</summary>
    internal static void Store(Action<ProtoBackpackData> changeCopy, Action<PlayerBackpackBean> changeStored)
    {
        if (BackpackDataService.LatestBackpackData is { } run) changeCopy(run);
        var stored = MockDb.getPlayerBackpackData();
        changeStored(stored);
        MockDb.SavePlayerBackpackBean(stored);
    }
}

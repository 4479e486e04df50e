using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.DataService;

// The notes of the run and its day, which the player changes by playing. Each change is stored at once.
public sealed partial class CurrentRun
{
    const int PriceWithoutList = 10;

    public int Notes => Record?.Coin ?? 0;

    /// <summary>The refreshes of the box that were paid for today.</summary>
    public int Refreshes
    {
        get => Record?.ForgeCount ?? 0;
        set => Change(run => run.ForgeCount = value);
    }

    /// <summary>It rises with each refresh of a day, up to the last of its list.</summary>
    public int RefreshPrice => Record == null
        ? PriceWithoutList
        : ConstConfTable.GetStep(ConstConf.BackpackStorageSpaceRefreshPrice, Refreshes, PriceWithoutList);

    /// <summary>Takes notes away if the number is negative, but never more than there are.</summary>
    public void AddNotes(int notes) => Change(run => run.Coin = Math.Max(run.Coin + notes, 0));

    public void StoreDay(int day) => Change(run => run.Round = day);

    /// <summary>The diamonds that make up for the notes that are missing of a price.</summary>
    public int DiamondsToPay(int price)
    {
        var rate = ConstConfTable.GetInt(ConstConf.BackpackOneDiamondConvertCoinRate);
        return price > Notes && rate > 0 ? (price - Notes + rate - 1) / rate : 0;
    }

    /// <summary>With notes alone, or with diamonds on top.</summary>
    public bool CanPay(int price) => Purse.CanPay(ItemConf.Money, DiamondsToPay(price));

    // The stored document follows the record.
    void Change(Action<ProtoBackpackData> change)
    {
        if (Record is not { } run) return;
        change(run);
        var stored = Stored;
        (stored.coin, stored.round, stored.forgeCount) = (run.Coin, run.Round, run.ForgeCount);
        MockDb.SavePlayerBackpackBean(stored);
    }
}

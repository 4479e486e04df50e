using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.DataService;

/// <summary>
/// What the player has and can pay, from the warehouse on this device, which knows it at once. <see cref="ItemDataService"/> follows by
/// messages a moment later, and belongs to the counters that gains fly to.
/// </summary>
public static class Purse
{
    public static long Diamonds => CountOf(ItemConf.Money);

    /// <summary>The count of a currency of <see cref="ItemConf"/>.</summary>
    public static long CountOf(int currency) => CountOf(ItemCategoryConf.Item, currency);

    public static bool CanPay(int currency, long price) => CountOf(currency) >= price;

    /// <summary>Whether the player has all of a price.</summary>
    public static bool CanPay(params ReadOnlySpan<(int Category, int ItemId, long Count)> price)
    {
        foreach (var (category, itemId, count) in price)
            if (CountOf(category, itemId) < count) return false;
        return true;
    }

    /// <summary>Whether the game server can take the price: a remote one knows only of what it has given itself.</summary>
    public static bool CanPayServer(params ReadOnlySpan<(int Category, int ItemId, long Count)> price) =>
        CanPay(price) && SharedPurse.IsKnownToServer(price);

    public static void Give(int currency, long count, LogAction action, string note) =>
        MockItemDataService.Instance.Give(action, note, new RewardItem(ItemCategoryConf.Item, currency, count));

    /// <summary>Takes a price that the player is known to have.</summary>
    public static void Pay(int currency, long price, string note = "cost") =>
        MockItemDataService.Instance.Charge(LogAction.BagEvent, note, new RewardItem(ItemCategoryConf.Item, currency, price));

    /// <summary>Takes the price of what a screen sells itself, or says that the money is short. Ask before handing anything out.</summary>
    public static bool TryPay(int currency, int price, string note = "cost")
    {
        try
        {
            Pay(currency, price, note);
            return true;
        }
        catch (ItemNotEnoughException)
        {
            UiUtil.ShowHintInfoCurrencyNotEnough(currency);
            return false;
        }
    }

    static long CountOf(int category, int itemId) => MockDb.getPlayerItem(category, itemId)?.count ?? 0;
}

namespace Zolm.Logic.Ui.MockServer;

/// <summary>How often each offer has been bought, as the player's counters keep it.</summary>
static partial class PayCounters
{
    const string DailyPrefix = "payitem_bought_count_";
    const string TotalPrefix = "payitem_total_bought_count_";

    public static int Total(PlayersBean player, int payItemId) => player.getPlayerVariable(TotalPrefix + payItemId, 0);

    /// <summary>Only an offer with a daily limit is counted by the day.</summary>
    public static int Today(PlayersBean player, PayItemConf offer) =>
        offer.DailyLimitBuyCount > 0 ? player.getPlayerDailyVariable(DailyPrefix + offer.Id, 0) : 0;

    /// <summary>For today, or for good.</summary>
    public static bool IsSoldOut(PlayersBean player, PayItemConf offer) =>
        (offer.DailyLimitBuyCount > 0 && Today(player, offer) >= offer.DailyLimitBuyCount)
        || (offer.TotalLimitBuyCount > 0 && Total(player, offer.Id) >= offer.TotalLimitBuyCount);

    public static void SetTotal(PlayersBean player, int payItemId, int count) =>
        player.setPlayerVariable(TotalPrefix + payItemId, count);

    public static void CountPurchase(PlayersBean player, PayItemConf offer)
    {
        if (offer.DailyLimitBuyCount > 0) player.setPlayerDailyVariable(DailyPrefix + offer.Id, Today(player, offer) + 1);
        SetTotal(player, offer.Id, Total(player, offer.Id) + 1);
    }

    public static void Forget(PlayersBean player, int payItemId) => player.PlayerVariableDataDict.Remove(TotalPrefix + payItemId);
}

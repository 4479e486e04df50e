using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The rules of payment that the shop's screens and the local server share.</summary>
public static class PayUtil
{
    /// <summary>Whether the offer costs advert points, as all real-money offers do in the advert-only edition.</summary>
    public static bool IsPayItemAsAdvPointBuy(int payItemId) => PayItemConfTable.Instance.GetRecord(payItemId)?.PayCostType switch
    {
        PayCostType.AdvPoint => true,
        PayCostType.RealMoney => AppSetting.IsEnablePureIAA(),
        _ => false,
    };

    /// <summary>What the offer costs, and in which currency; none for what is paid outside the game.</summary>
    public static (int? Currency, float Price) PriceOf(PayItemConf offer) => offer.PayCostType switch
    {
        _ when IsPayItemAsAdvPointBuy(offer.Id) => (ItemConf.AdvPoint, offer.AdvPointPrice),
        PayCostType.Diamond => (ItemConf.Money, offer.PayPrice),
        PayCostType.Coin => (ItemConf.Coin, offer.PayPrice),
        _ => (null, offer.PayPrice),
    };

    public static bool IsAffordable(PayItemConf offer) => Purse.CanPayServer(CostOf(offer));

    /// <summary>Says why the player can't buy the offer.</summary>
    public static void ShowShortage(PayItemConf offer)
    {
        var (_, currency, price) = CostOf(offer);
        UiUtil.ShowShortage(currency, price);
    }

    /// <summary>The price as it is printed: 6, or 0.99.</summary>
    public static string PriceText(PayItemConf offer) => PriceOf(offer).Price.ToString(CultureInfo.InvariantCulture);

    /// <summary>The count of the first of the rewards as the row writes it; empty if there is none.</summary>
    public static string FirstCount(string[] rewards) =>
        rewards is [var first, ..] && first.Split(':') is [_, _, var count, ..] ? count : "";

    static (int, int, long) CostOf(PayItemConf offer) => PriceOf(offer) is ({ } currency, var price)
        ? (ItemCategoryConf.Item, currency, (long)MathF.Ceiling(price))
        : (ItemCategoryConf.Item, ItemConf.Money, 0);
}

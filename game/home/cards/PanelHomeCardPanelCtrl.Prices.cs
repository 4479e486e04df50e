using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The attribute cards' page. This file tells what its purchases cost, and whether one is within reach.</summary>
public sealed partial class PanelHomeCardPanelCtrl
{
    const int DefaultSlotPrice = 100;

    /// <summary>Whether the player can afford a card or a slot, or has a bought slot standing empty.</summary>
    public static bool HasRedPointHintForCardFunc() =>
        (ItemDataService.Instance.GetDiamonds() >= GetCardBuyPrice() && IsAbleToBuyNewCard())
        || HasAbleToUnlockHintRedPoint()
        || MockDb.GetPlayersBean().HasFreeNotUseEmptyCardSlot();

    public static bool HasAbleToUnlockHintRedPoint() =>
        MockDb.GetPlayersBean().CardSlotUnLockCount < ConstConfTable.GetInt(ConstConf.BackpackBattleAttrSlotsTotalToUnLock)
        && ItemDataService.Instance.GetDiamonds() >= GetCardSlotUnLockPrice();

    /// <summary>Whether any card can still gain a level.</summary>
    public static bool IsAbleToBuyNewCard()
    {
        var cards = BattleAttrCardConfTable.Instance.List;
        for (var i = 0; i < cards.Count; i++)
            if (!PanelHomeCardOwnCtrl.IsCardOwnReachMaxLevel(cards[i])) return true;
        return false;
    }

    /// <summary>One diamond more with each draw, up to a cap if there is one.</summary>
    public static int GetCardBuyPrice()
    {
        var price = MockDb.GetPlayersBean().BuyCardCounter + 1;
        var cap = ConstConfTable.GetInt(ConstConf.BackpackBattleAttrCardLotterySingleMaxDiamondPrice);
        return cap > 0 ? Math.Min(price, cap) : price;
    }

    /// <summary>The last price of the list holds for all later slots.</summary>
    public static int GetCardSlotUnLockPrice()
    {
        var prices = ConstConfTable.GetStrings(ConstConf.BackpackBattleAttrSlotNewCardUnLockPrice);
        if (prices.Count == 0) return DefaultSlotPrice;
        return StringUtils.ToInt32(prices[Math.Min(MockDb.GetPlayersBean().CardSlotUnLockCount, prices.Count - 1)]);
    }
}

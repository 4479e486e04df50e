using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What a draw of a card costs, and what it can give.</summary>
static class CardLottery
{
    public static IEnumerable<BattleAttrCardConf> CardsInOrder => BattleAttrCardConfTable.Instance.List.OrderBy(card => card.DisplayOrder);

    /// <summary>Gives the diamonds for the first draws, once to a player.</summary>
    public static void GiveWelcome(int diamonds)
    {
        if (MockDb.GetPlayersBean().HasClaimFreeDiamondsForCardFunction) return;
        Purse.Give(ItemConf.Money, diamonds, LogAction.Gm, "cardhint");
        MockDb.ChangePlayer(player => player.HasClaimFreeDiamondsForCardFunction = true);
    }

    /// <summary>Whether any card can still gain a level.</summary>
    public static bool CanDraw()
    {
        // A loop, as the cards' red dot asks every frame.
        var cards = BattleAttrCardConfTable.Instance.List;
        for (var i = 0; i < cards.Count; i++)
            if (!CardLevels.IsAtTop(cards[i])) return true;
        return false;
    }

    /// <summary>One diamond more with each draw, up to a cap if there is one.</summary>
    public static int Price()
    {
        var price = MockDb.GetPlayersBean().BuyCardCounter + 1;
        var cap = ConstConfTable.GetInt(ConstConf.BackpackBattleAttrCardLotterySingleMaxDiamondPrice);
        return cap > 0 ? Math.Min(price, cap) : price;
    }

    /// <summary>The weight of each card that can still gain a level, by its code.</summary>
    public static Dictionary<int, int> Weights() => CardsInOrder
        .Where(card => !CardLevels.IsAtTop(card)).ToDictionary(card => card.AttrId, card => card.Weight);

    /// <summary>Gives the player one card, for nothing; none when all are at their top. The very first is always the same.</summary>
    public static BattleAttr? Draw()
    {
        var weights = Weights();
        if (weights.Count == 0) return null;
        var first = ConstConfTable.GetInt(ConstConf.BackpackBattleAttrCardLotteryFirstCard);
        var card = (BattleAttr)(MockDb.GetPlayersBean().IsFirstTimeToLotteryCard() && weights.ContainsKey(first)
            ? first
            : BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(weights));
        MockDb.ChangePlayer(player => player.AddAttrCardOwnNum(card, 1));
        return card;
    }
}

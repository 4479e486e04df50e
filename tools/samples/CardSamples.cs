using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tools;

/// <summary>The card table and its windows.</summary>
sealed class CardSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UIHomeCard>("new", _ => Own(cards: 0, copies: 0, slots: 1)),
        Sample.Of<UIHomeCard>("poor", game =>
        {
            Own(cards: 3, copies: 2, slots: 2);
            game.SpendAllDiamonds();
        }),
        Sample.Of<UIHomeCard>("rich", game =>
        {
            Own(cards: 17, copies: 8, slots: 5);
            game.Give(ItemConf.Money, 3000);
        }),
        Sample.Of<UIHomeCard>("top", _ => Own(cards: 20, copies: 40, slots: 6)),
        Sample.Of<UIHintBoostStatByCard>() with { Leave = ["ButtonGet"] },
        new(nameof(UIBattleAttrCardInfo), _ =>
        {
            Own(cards: 20, copies: 5, slots: 1);
            UIBattleAttrCardInfo.ShowUI(BattleAttrLuck);
        }),
        Drawn("common", BattleAttrMaxHP),
        Drawn("legendary", BattleAttrAtkSpeedFactor),
    ];

    static Sample Drawn(string quality, BattleAttr card) =>
        new($"{nameof(UIBattleAttrCardGotHint)}.{quality}", _ => UIBattleAttrCardGotHint.ShowUI(card, null)) { Leave = ["ButtonGot"] };

    /// <summary>The first cards of the table; every fourth lies in a slot, while there are slots.</summary>
    static void Own(int cards, int copies, int slots) => MockDb.ChangePlayer(player =>
    {
        (player.HasClaimFreeDiamondsForCardFunction, player.CardSlotUnLockCount, player.BuyCardCounter) = (true, slots - 1, cards * copies);
        foreach (var (index, card) in BattleAttrCardConfTable.Instance.List.Take(cards).Index())
        {
            player.AttrCardOwnDict[card.AttrId] = copies - index % copies % 5;
            if (index % 4 == 0 && index / 4 < slots) player.SetAttrCardUseSlot((BattleAttr)card.AttrId, index / 4);
        }
    });
}

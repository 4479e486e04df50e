/*
 * Adds up the attributes a player takes into a run, in the caller's UnitData. The hero comes
 * first, base values and then the growth from HeroGrowth; placed cards and training are added on
 * top. A card or training level without a config row adds nothing.
 */
namespace Zolm.Logic.Ui.MockServer;

public sealed partial class BackpackService
{
    /// <summary>Fills the record with what the player brings to a run: the hero with levels and stars, placed cards, training.</summary>
    public UnitData calculatePlayerAttrs(PlayersBean player, PlayerBackpackBean backpackBean, UnitData unitData)
    {
        if (HeroOf(backpackBean) is { } hero)
        {
            BWar.SinkHeroBaseAttrs(unitData, hero.itemId);
            HeroGrowth.AddTo(unitData, hero);
        }

        foreach (var (attribute, copies) in player.AttrCardOwnDict)
            if (player.IsAttrCardUsing((BattleAttr)attribute) && CardLevelOf(attribute, copies) is { } card)
                unitData.AddAttrVal((BattleAttr)attribute, card.AttrValOfThisLevel);

        // Levels add up: a trained level of 2 adds the rows for 2, 1 and 0, so level 0 counts too,
        // and a missing row is passed over.
        foreach (var (attribute, trainedLevel) in player.TrainBattleAttrsLevelDict)
            for (var level = trainedLevel; level >= 0; level--)
                if (BattleAttrTrainConfTable.Instance.GetRecord(attribute, level) is { } step)
                    unitData.AddAttrVal((BattleAttr)attribute, step.AttrAddDeltaVal);

        return unitData;
    }

    // A remote server keeps the heroes itself: the store on the device has none.
    static PlayerItemsBean? HeroOf(PlayerBackpackBean bean)
    {
        if (NetClientManager.Instance.IsLocalPlay) return MockDb.GetPlayerItemsDb().FindHero(bean.heroObjectId);
        var code = BackpackDataService.ChosenHero.Code;
        var growth = ItemDataService.Instance.GetItem(ItemCategoryConf.Hero, code)?.HeroAttrInfo ?? new();
        return new() { itemId = code, normalLevel = growth.GeneralLevel, starLevel = growth.StarLevel };
    }

    static BattleAttrCardLevelConf? CardLevelOf(int attribute, int copies)
    {
        // A null here makes the caller skip the card. When no level is found for the number of
        // copies, level 1 is looked up.
        if (BattleAttrCardConfTable.Instance.GetRecord(attribute) is not { } card) return null;
        var level = PanelHomeCardOwnCtrl.CalculateCardLevelByCardNum(card.Quality, copies)?.Level ?? 1;
        return BattleAttrCardLevelConfTable.Instance.GetRecord(attribute, level);
    }
}

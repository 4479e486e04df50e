namespace Zolm.Logic.Ui.MockServer;

/// <summary>What a player brings to a run.</summary>
static class PlayerAttributes
{
    /// <summary>A remote server keeps the heroes itself: the store on the device then has none.</summary>
    public static PlayerItemsBean? HeroOf(PlayerBackpackBean bean)
    {
        if (NetClientManager.Instance.IsLocalPlay) return MockDb.GetPlayerItemsDb().FindHero(bean.heroObjectId);
        var code = BackpackDataService.ChosenHero.Code;
        var growth = ItemDataService.Instance.GetItem(ItemCategoryConf.Hero, code)?.HeroAttrInfo ?? new();
        return new() { itemId = code, normalLevel = growth.GeneralLevel, starLevel = growth.StarLevel };
    }

    /// <summary>Sets the hero's own values, and adds what the levels and stars are worth.</summary>
    public static void SetHero(UnitData unit, PlayerItemsBean hero)
    {
        BWar.SinkHeroBaseAttrs(unit, hero.itemId);
        var levels = HeroGeneralLevelConfTable.Instance.List.Where(row => row.Level <= hero.normalLevel);
        var stars = HeroStarLevelConfTable.Instance.List.Where(row => row.HeroCode == hero.itemId && row.StarLevel <= hero.starLevel);
        foreach (var (attr, value) in levels.SelectMany(row => row.AddPlayerAttrs).Concat(stars.SelectMany(row => row.AddPlayerAttrs)))
            AddBonus(unit, attr, value);
    }

    public static void AddPlacedCards(UnitData unit, PlayersBean player)
    {
        foreach (var (attribute, copies) in player.AttrCardOwnDict)
            if (player.IsAttrCardUsing((BattleAttr)attribute) && CardLevelOf(attribute, copies) is { } card)
                unit.AddAttrVal((BattleAttr)attribute, card.AttrValOfThisLevel);
    }

    public static void AddTraining(UnitData unit, PlayersBean player)
    {
        // An untrained attribute may have a row, too: its level 0 counts from the start.
        foreach (BattleAttr attribute in BattleAttrTrainConfTable.Instance.List.Select(row => row.TrainAttrId).Distinct())
        {
            var gain = PlayerAttrsUtil.CalculateBattleAttrTrainValue((int)attribute, player.GetBattleAttrTrainLevel(attribute));
            if (gain != 0) unit.AddAttrVal(attribute, gain);
        }
    }

    static BattleAttrCardLevelConf? CardLevelOf(int attribute, int copies)
    {
        if (BattleAttrCardConfTable.Instance.GetRecord(attribute) is not { } card) return null;
        var level = PanelHomeCardOwnCtrl.CalculateCardLevelByCardNum(card.Quality, copies)?.Level ?? 1;
        return BattleAttrCardLevelConfTable.Instance.GetRecord(attribute, level);
    }

    // The rows of levels and stars number attributes in a way of their own.
    static void AddBonus(UnitData unit, PlayerBackpackAttr attr, float value)
    {
        if (attr == PlayerBackpackAttr.HpMax) unit.AddAttrVal(BattleAttr.BattleAttrMaxHP, value);
        if (attr != PlayerBackpackAttr.DamageIncreasePer) return;
        unit.AddAttrVal(BattleAttr.BattleAttrPowerFactor, value / 100);
        unit.AddAttrVal(BattleAttr.BattleAttrDistanceDamageFactor, value / 100);
    }
}

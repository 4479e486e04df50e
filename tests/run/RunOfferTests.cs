using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

/// <summary>Whatever a run offers changes the player who takes it, in whatever state he is.</summary>
public sealed class RunOfferTests() : GameTest(HeadlessGame.AtHome().StartRun())
{
    const int Sword = 101, TopSword = 103, TowerCard = 40001, TwoTowersCard = 41001, CellsOpen = 9, Draws = 12;
    const int Bread = 20001, Carrot = 20003, Stew = 21001, Tea = 21006;

    static readonly BattleRoundEventType[] Givers =
    [
        SelectFood, BigTurnTable, MeetAngel, MeetEvil, SuperSupply, ChestFindTreasureNormalBox1, ChestFindTreasureNormalBox2,
        ChestFindTreasureNormalBox3, SelectBuildingSkillQualityLow, SelectBuildingSkillQualityMiddle, SelectBuildingSkillQualityHigh,
        SelectBuildingSkillQualityRandom, SelectManualSkill,
    ];

    static readonly BuildingCategory Tower = default;

    UIBackPackBattleRoundHome Run => Game.Run;

    static BWarBattleUnitPosManager Camp => BWarBattleUnitPosManager.Instance;

    [Theory]
    [InlineData(1, 0, new[] { Sword }, new int[0])]
    [InlineData(1, 100, new[] { TopSword }, new[] { 3, 3, 3 })]
    [InlineData(.5f, 100, new[] { TopSword, Sword }, new[] { 3, 2, 1 })]
    [InlineData(.9f, 95, new int[0], new[] { 1, 1 })]
    public void Whatever_is_offered_changes_the_player_who_takes_it(float life, int critChance, int[] pack, int[] towerLevels)
    {
        var attributes = new UnitData();
        attributes.CopyFrom(Run.unitDataPlayer);
        attributes.SetAttrVal(BattleAttr.BattleAttrCriticalChanceRate, critChance);
        Restore();

        HashSet<int> offered = [];
        foreach (var giver in Givers)
            for (var draw = 0; draw < Draws; draw++) offered.UnionWith(OffersOf(giver));
        Assert.True(offered.Count > 20);
        Assert.All(offered, code =>
        {
            Restore();
            var skill = SkillConfTable.Instance.Dict[code];
            var before = StateFor(skill);
            Run.Skills.Take(skill, default);
            Game.Advance(.5).SettleBoard();
            Assert.NotEqual(before, StateFor(skill));
        });

        void Restore()
        {
            Game.EmptyBoard(CellsOpen);
            foreach (var (index, item) in pack.Index()) Game.GiveItem(item, cell: index);
            Camp.OnExitBattle();
            foreach (var level in towerLevels) Camp.DoBuildANewBuilding(Tower, level);
            Run.unitDataPlayer.CopyFrom(attributes);
            Game.Hero.GetUnitData().CopyFrom(attributes);
            Game.Hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, life * attributes.GetHpMax());
        }
    }

    [Theory]
    [InlineData(Bread, .97f, 0, false)]
    [InlineData(Bread, .8f, 0, true)]
    [InlineData(Stew, 1, 0, true)]
    [InlineData(Carrot, 1, 99, true)]
    [InlineData(Carrot, 1, 99, false, true)]
    [InlineData(Carrot, 1, 80, true, true)]
    [InlineData(Tea, 1, 100, true)]
    public void A_dish_is_offered_when_it_does_a_fair_part_of_what_it_says(
        int dish, float life, int critChance, bool isOffered, bool isOnLastLevel = false)
    {
        if (isOnLastLevel) Run.EventSelectCtrl.AddExp(9999);
        Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrCriticalChanceRate, critChance);
        var hero = Game.Hero.GetUnitData();
        hero.SetAttrVal(BattleAttr.BattleAttrHp, life * hero.GetHpMax());
        foreach (var other in SkillDraw.RowsOf(BattleSkillCategory.Food)) other.Weight = other.Code == dish ? 1 : 0;
        Assert.Equal(isOffered, SkillDraw.Of(1).Contains(dish));
    }

    [Fact]
    public void Whoever_eats_before_the_first_battle_begins_it_with_all_the_life_that_he_can_have()
    {
        const int Cheese = 20004;
        for (var i = 0; i < 3; i++) Run.Skills.Take(SkillConfTable.Instance.Dict[Cheese], default);
        Game.TameMonsters().Tap("ButtonBattle").WaitUntil(Game.Field.IsWorking);
        var hero = Game.Hero.GetUnitData();
        Assert.Equal(GameUtil.Whole(hero.GetHpMax()), GameUtil.Whole(hero.GetHp()));
    }

    [Fact]
    public void Where_the_maximum_of_life_falls_no_life_stays_above_it()
    {
        const int Shivers = 91001;
        var hero = Game.Hero.GetUnitData();
        var before = hero.GetHpMax();
        Run.Skills.Take(SkillConfTable.Instance.Dict[Shivers], default);
        Assert.InRange(hero.GetHp(), 1, hero.GetHpMax());
        Assert.True(hero.GetHpMax() < before);
    }

    [Theory]
    [InlineData(new[] { 3, 3, 3 }, SelectBuildingSkillQualityHigh, new int[0])]
    [InlineData(new[] { 3, 3, 2 }, SelectBuildingSkillQualityHigh, new[] { TowerCard })]
    [InlineData(new[] { 3, 2, 2 }, SelectBuildingSkillQualityHigh, new[] { TwoTowersCard })]
    public void Of_a_full_camp_only_what_can_still_rise_is_offered_and_dishes_fill_the_row(
        int[] towerLevels, BattleRoundEventType giver, int[] towers)
    {
        foreach (var level in towerLevels) Camp.DoBuildANewBuilding(Tower, level);
        Game.ShowEvents(giver);
        var cards = Run.SkillSelectCtrlZhuJue.GetComponentsInChildren<SkillCard>(true).Select(card => card.GetSkillConf())
            .OfType<SkillConf>().ToList();
        Assert.Equal(2, cards.Count);
        Assert.Equal(towers, cards.Where(card => card.SkillCategory == BattleSkillCategory.SummonBuilding).Select(card => card.Code));
    }

    [Fact]
    public void No_row_holds_two_cards_for_one_building_and_no_deal_takes_what_it_gives()
    {
        const int cookie = 20005, shivers = 91001;
        for (var draw = 0; draw < Draws; draw++)
        {
            var cards = SkillDraw.Of(5, BattleSkillCategory.SummonBuilding);
            Assert.Equal(5, cards.Select(code => SkillConfTable.Instance.Dict[code].Icon).Distinct().Count());
        }

        foreach (var dish in SkillDraw.RowsOf(BattleSkillCategory.Food)) dish.Weight = dish.Code == cookie ? 1 : 0;
        ConstConfTable.Instance.GetRecord(ConstConf.MeetEvilRandomPunishSkills)!.StringArrayValue = ["91001", "91002"];
        var price = SkillConfTable.Instance.Dict[shivers].LightDescriptionBelowNumber;
        for (var draw = 0; draw < Draws; draw++) Assert.Contains(price, Game.ShowEvents(MeetEvil).Texts("SkillSelectCtrlMeetCost"));
    }

    /// <summary>All skills on the cards, the reels and the crate of an event.</summary>
    IEnumerable<int> OffersOf(BattleRoundEventType giver)
    {
        Game.ShowEvents(giver);
        var onCrate = Run.GetComponentsInChildren<BattleSuperSupplyItemSelectCtrl>(true).Select(choice => choice.TextHint.Text);
        return Run.GetComponentsInChildren<SkillCard>(true).Select(card => card.GetSkillConf())
            .Concat(Run.GetComponentsInChildren<PlayerProfileSkillIconCtrl>(true).Select(icon => icon.GetSkillConf()))
            .Concat(SkillConfTable.Instance.List.Where(skill => onCrate.Contains(skill.LocalName)))
            .OfType<SkillConf>().Select(skill => skill.Code);
    }

    /// <summary>What the player has and is. Coins on top of something else don't excuse that this does nothing.</summary>
    string StateFor(SkillConf skill)
    {
        var attributes = Run.unitDataPlayer.attrs
            .Select(entry => entry.Key == BattleAttr.BattleAttrCriticalChanceRate ? Math.Min(entry.Value, 100) : entry.Value);
        var givesOnlyMoney = skill is { Effects: [], AddPlayerAttrs: [] };
        var money = givesOnlyMoney ? BWarSceneCtrl.Instance.GetCurrentCapsRewardTempVal() + CurrentRun.Instance.Notes : 0;
        var keptForBattle = Run.Skills.Codes
            .Count(code => SkillConfTable.Instance.Dict[code].ExecutableTimeFrameAfterSelect == 1);
        return string.Join(' ',
        [
            (int)Game.Hero.GetUnitData().GetHp(), money, keptForBattle,
            Run.EventSelectCtrl.GetBattleExpLevel(), Run.EventSelectCtrl.GetBattleExp(), "attributes:", .. attributes,
            "enemies:", .. BWar.Instance.EnemyInitUnitData.attrs.Values, "items:", .. Game.Board.Items.Select(item => item.ItemId),
            "camp:", .. Camp.Units.Select(unit => unit.GetHeroConf()!.Code),
        ]);
    }
}

using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

public sealed partial class RoundEventTests : RunTest
{
    string? OpenPanel => Game.FindAll<RunSubPanel>().SingleOrDefault()?.Name;

    [Fact]
    public void Every_event_can_be_answered_and_the_backpack_comes_after_the_last()
    {
        var player = new RunPlayer(Game.StartRun(stage: 4));
        SkipToNight([.. Enum.GetValues<BattleRoundEventType>(), (BattleRoundEventType)99]);
        Assert.False(Game.IsShown("ButtonBattle"));
        player.PlayUntilDay(2);

        Game.Log.ExpectError("TODO: implement me 13");
        Game.Log.ExpectError("TODO: implement me 99");
        Assert.Superset(
            new HashSet<string>
            {
                "BattleSupplyCtrl", "SuperSupplySelectCtrl", "FoodSelectCtrl", "BigTurnTableCtrl", "LuckyResultHintCtrl",
                "ChestFindTreasureCtrl", "SkillSelectCtrlChest", "SkillSelectCtrlMeet", "SkillSelectCtrlMeetCost", "SkillSelectCtrlZhuJue",
            },
            player.PanelsSeen);
        Assert.True(Game.Advance(1).CanTap("ButtonBattle") && Game.CanTap("ButtonForge"));
    }

    [Fact]
    public void Events_with_nothing_to_offer_do_not_hold_the_night_up()
    {
        var player = new RunPlayer(Game.StartRun(stage: 4));
        Game.Log.AllowErrors("There ");
        SkillConfTable.Instance.ReplaceWith();
        Constant(ConstConf.BackpackStageRerollBaseItems).StringArrayValue = [];
        BackpackDataService.GetCurrentStageConf().NewDropItem = [];
        Run.playerInitItems.Clear();
        (Player.UnlockBackpackItems, Player.NextSupplyBackpackItems, Player.GuideItemStateDict) = ([], [], []);

        SkipToNight([.. Enum.GetValues<BattleRoundEventType>().Except([LuckyGot])]);
        player.PlayUntilDay(2);
        Run.Box.Refill();
        Assert.Empty(Game.Advance(1).BoxItems);
        Assert.True(Game.CanTap("ButtonBattle"));
    }

    [Fact]
    public void A_super_supply_is_left_out_until_its_function_opens()
    {
        Game.StartRun();
        SkipToNight(SuperSupply, SupplyBoxDrop);
        Assert.Equal("BattleSupplyCtrl", OpenPanel);
    }

    [Fact]
    public void The_drops_outlast_a_super_supply_that_switches_the_backpack_off()
    {
        WithoutAdvertOffers();
        Game.StartRun(stage: 4);
        SkipToNight(SuperSupply);
        TapSoon("SuperSupplySelectCtrl/ButtonClose").Advance(1).SettleBoard();
        Assert.Equal([104, 104, 210], Game.BoxItems.Select(item => item.ItemId).Order());
    }

    [Fact]
    public void After_a_building_was_chosen_the_next_event_waits_for_it_to_be_built()
    {
        Game.StartRun();
        SkipToNight(SelectBuildingSkillQualityLow, SupplyBoxDrop, SelectFood);
        TapSoon("SkillSelectCtrlZhuJue/ButtonGet");
        Run.Course.EndEvent();
        Game.Advance(1.8);
        Assert.Null(OpenPanel);
        Game.Advance(1);
        Assert.Equal("BattleSupplyCtrl", OpenPanel);
    }

    [Fact]
    public void Levels_gained_in_an_event_bring_their_choices_between_it_and_the_next()
    {
        Game.StartRun();
        foreach (var skill in SkillConfTable.Instance.List) (skill.GetBattleExp, skill.GetBattleCoin, skill.GetBattleZhiBi) = (0, 0, 0);
        SkipToNight(SelectFood, SupplyBoxDrop);
        Run.EventSelectCtrl.OnExpRewardGot(35);
        Assert.Equal(("FoodSelectCtrl", "3"), (OpenPanel, Game.TextOf("TextPlayerLevel")));

        TapSoon("FoodSelectCtrl/ButtonClose");
        for (var level = 2; level <= 3; level++)
        {
            Assert.Equal("SkillSelectCtrlZhuJue", OpenPanel);
            Assert.Contains($"{level}", Game.TextOf("SkillSelectCtrlZhuJue/TextPurpose"));
            TapSoon("SkillSelectCtrlZhuJue/ButtonGet");
        }
        Assert.Equal(("BattleSupplyCtrl", 2), (OpenPanel, Run.Skills.Codes.Count));
    }

    [Theory]
    [InlineData(MeetAngel, "SkillSelectCtrlMeet", true)]
    [InlineData(null, "SkillSelectCtrlZhuJue", true)]
    [InlineData(SelectFood, "FoodSelectCtrl", false)]
    [InlineData(SupplyBoxDrop, "BattleSupplyCtrl", false)]
    public void Cards_come_once_the_money_that_would_cover_them_has_landed(BattleRoundEventType? code, string panel, bool waits)
    {
        Game.StartRun();
        Run.Money.EarnNightly();
        if (code is { } cards) Game.ShowEvents(cards);
        else Run.EventSelectCtrl.OnExpRewardGot(10);
        Assert.Equal(waits ? null : panel, OpenPanel);
        Game.WaitUntil(() => !UISystemNotify.Instance!.AreGainsInTheAir, seconds: 1.5).Step();
        Assert.Equal((panel, false), (OpenPanel, Game.CanTap("ButtonGet")));
    }

    [Fact]
    public void A_level_gained_in_a_battle_waits_for_the_night()
    {
        Game.TameMonsters().StartRun().Tap("ButtonBattle").Advance(1);
        Run.EventSelectCtrl.OnExpRewardGot(10);
        Assert.Null(OpenPanel);
        Game.WaitUntil(() => OpenPanel != null, seconds: 90);
        Assert.Equal((RunPhase.Events, "SkillSelectCtrlZhuJue"), (Run.Phase, OpenPanel));
    }
}

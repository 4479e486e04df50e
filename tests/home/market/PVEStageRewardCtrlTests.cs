using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class PVEStageRewardCtrlTests : MarketTest
{
    static readonly string[] Chests = ["ButtonClaimRewardPass", "ButtonClaimRewardPassBigWin", "ButtonClaimRewardPassPerfect"];

    public PVEStageRewardCtrlTests()
    {
        var stage = BackpackStageConfTable.Instance.Dict[1];
        (stage.PassRewards, stage.PassBigWinRewards) = (["101:1:100"], ["101:2:15", "101:5:10"]);
        stage.PassPerfectWinRewards = ["101:9:10", "101:7:3"];
    }

    [Fact]
    public void After_a_win_a_dot_leads_back_to_the_chests_which_open_once()
    {
        Win(rounds: 3);
        Assert.True(Game.IsShown("EarlierChestsGo"));
        Assert.Equal("", States);

        Game.Tap("ButtonLeft");
        foreach (var chest in Chests)
        {
            Assert.Equal(1, Game.Find<PanelChallengeCtrl>().currentStageCode);
            DoubleTap(chest);
        }
        Assert.Equal(2, Game.Advance(.5).Find<PanelChallengeCtrl>().currentStageCode);
        Assert.StartsWith(Text("item_name_7") + " +", Hint);
        Assert.Equal((300, 65, 70, 20), (Owned(ItemConf.Coin), Owned(ItemConf.Money), Owned(ItemConf.Hp), Owned(ItemConf.SoulStone)));

        ComeBack();
        Assert.False(Game.IsShown("EarlierChestsGo"));
        Game.Tap("ButtonLeft").Tap(Chests[0]).WaitFor<UIRewardPreview>();
        Assert.Equal(("open open open", 300), (States, Owned(ItemConf.Coin)));
    }

    [Fact]
    public void Who_sets_out_right_after_the_last_chest_sees_no_other_stage_on_the_way()
    {
        Win(rounds: 3);
        Game.Tap("ButtonLeft");
        foreach (var chest in Chests) Game.Tap(chest);
        Game.Tap("pveButton").Advance(1.4);
        Assert.Equal((RunState.Begun, 1), (CurrentRun.Instance.State, Game.Find<PanelChallengeCtrl>().currentStageCode));
    }

    [Fact]
    public void The_dot_goes_with_the_last_chest_though_the_player_has_turned_on_since_his_tap()
    {
        Win(rounds: 99);
        Game.Tap("ButtonLeft").Tap(Chests[0]).Tap("ButtonRight").Advance(1);
        Assert.False(Game.IsShown("EarlierChestsGo"));
    }

    [Fact]
    public void Chests_of_two_stages_open_one_right_after_the_other()
    {
        BackpackStageConfTable.Instance.Dict[2].PassRewards = ["101:9:4"];
        MockDb.getPlayerBackpackData().onPlayerPassStage(2, 99);
        MockDb.getPlayerBackpackData().onPlayerPassStage(1, 99);
        Arrive(3);
        Game.Tap("ButtonLeft").Tap(Chests[0]).Tap("ButtonLeft").Tap(Chests[0]).Advance(1);
        Assert.Equal((14, 300), (Owned(ItemConf.SoulStone), Owned(ItemConf.Coin)));
    }

    [Fact]
    public void A_chest_that_is_not_earned_shows_what_is_in_it()
    {
        Game.Tap(Chests[1]).WaitFor<UIRewardPreview>();
        Game.Advance(.5).TapAt(Game.PlaceOf("UIRewardPreview/ButtonClose")).Step();
        Assert.False(Game.IsShown<UIRewardPreview>());
        ConstConfTable.Instance.Dict[ConstConf.PVEBigPassRewardRoundLimit].IntValue = 8;
        ConstConfTable.Instance.Dict[ConstConf.PVEPerfectPassRewardRoundLimit].IntValue = 7;
        Win(rounds: 8);

        Game.Tap("ButtonLeft").Tap(Chests[1]).Advance(.5).Tap(Chests[2]);
        Assert.Equal("chest-purple", Game.WaitFor<UIRewardPreview>().Shut.target!.Sprite!.Name);
        Assert.Equal(("rattling open", 10), (States, Owned(ItemConf.SoulStone)));
    }

    string States => string.Join(' ', Game.Find("Chests").GetComponentsInChildren<Transform>()
        .Where(part => part.Name.EndsWith("ClaimedHintGo")).Select(part => part.Name.Contains("Not") ? "rattling" : "open"));

    void Win(int rounds)
    {
        MockDb.getPlayerBackpackData().onPlayerPassStage(1, rounds);
        Game.Advance(.3);
        Arrive(2);
    }
}

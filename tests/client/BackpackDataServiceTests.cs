using static ScriptsGame.DataService.BackpackDataService;

namespace Pip.Tests;

public partial class BackpackDataServiceTests : StandInServerTest
{
    public BackpackDataServiceTests() => Use(BackpackStageConfTable.Of(
        new BackpackStageConf { StageCode = 1 },
        new BackpackStageConf { StageCode = 2 },
        new BackpackStageConf { StageCode = 3, StageTypeCode = StageType.Activity1 }));

    [Theory]
    [InlineData("", false, 1)]
    [InlineData("1", false, 1)]
    [InlineData("1", true, 2)]
    [InlineData("2", true, 2)]
    [InlineData("3", true, 3)]
    public void A_won_stage_leads_on_only_along_the_main_line(string highest, bool isWon, int current)
    {
        Receive(new() { PveMaxStageCode = highest, PveMaxStagePassed = isWon });

        Assert.Equal(current, PlayerDataService.GetCurrentMainStageLevel());
    }

    [Theory]
    [InlineData("3", "2", 2)]
    [InlineData("", "2", 2)]
    [InlineData("5", "2", 1)]
    [InlineData("3", "9", 1)]
    [InlineData("3", "", 1)]
    public void A_run_without_a_stage_of_its_own_is_reported_and_played_on_the_first(string mode, string stage, int played)
    {
        Receive(new() { BattleMode = mode, PveUsingStageCode = stage });

        Assert.Equal(played, GetCurrentStageConf().StageCode);
        if (played == 1) Game.Log.ExpectError("Not found stage conf");
    }

    [Fact]
    public void A_battle_result_replaces_the_run_only_when_it_brings_one()
    {
        Listen(ZolmEvent.UIFightDataReady);
        Server.Push(new ProtoBackpackBattleResultNotifyRes { BackpackData = new() { BackpackData = new() { Round = 2 } } });
        Server.Push(new ProtoBackpackBattleResultNotifyRes { Win = true });

        Assert.Equal((2, true, 2), (LatestBackpackData!.Round, BattleResultNotifyRes!.Win, Heard.Count));
    }

    [Fact]
    public void Stage_rewards_are_fetched_once_and_then_follow_claims_and_pushes()
    {
        ReqAllStageRewardDataIfNeeded();
        Server.Push(new ProtoGetAllPVEStageRewardInfoRes { StageRewardInfo = { new ProtoPVEStageRewardInfo { StageCode = 1 } } });
        ReqAllStageRewardDataIfNeeded();
        Server.Push(new ProtoClaimPVEStageRewardRes { StageCode = 1, StageRewardInfo = new() { ClaimedRewardPass = true } });
        Server.Push(new ProtoNotifyPVEStageRewardInfoUpdatedReq { StageRewardInfo = new() { StageCode = 2, Passed = true } });

        Assert.Single(Server.Requests);
        Assert.True(GetProtoPVEStageRewardInfo(1)!.ClaimedRewardPass);
        Assert.True(GetProtoPVEStageRewardInfo(2)!.Passed);
    }

    void Receive(ProtoBackpackData run) => Server.Push(new ProtoBackpackDataRes { BackpackData = run });
}

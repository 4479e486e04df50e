namespace Pip.Tests;

public sealed partial class SkillAndEventDrawTests
{
    [Fact]
    public void Events_fall_back_to_the_common_phase_and_to_any_luck()
    {
        const int reward = BattleEventCategoryConf.BattleReward, monsters = BattleEventCategoryConf.MonsterComing;
        const int building = BattleEventCategoryConf.Building;
        var draws = Game.StartRun().Run.EventSelectCtrl;
        BattleEventCategoryPhaseWeightConfTable.Instance.ReplaceWith(
            new BattleEventCategoryPhaseWeightConf { EventCategory = reward, Weight = 1, MinRoundCond = 2 },
            new BattleEventCategoryPhaseWeightConf { EventCategory = building, Weight = 1, PhaseId = 1, MinRoundCond = 4 });
        var phase = new BattleEventPhaseConf { PhaseId = 1, TotalRounds = 5 };
        Assert.Equal(
            [monsters, reward, reward, building, monsters],
            Enumerable.Range(1, 5).Select(day => draws.DoSelectEventCategory(phase, day)));

        BattleEventConfTable.Instance.ReplaceWith(new BattleEventConf { Id = "wallet", EventCategory = reward, Weight = 1 });
        Assert.Equal("wallet", draws.DoSelectOutEvent(new BattleEventCategoryConf { Id = reward }, lucky: 2));
        Game.Log.ExpectError("change to not check lucky 10 lucky 2");
    }
}

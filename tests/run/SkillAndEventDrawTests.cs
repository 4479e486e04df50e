namespace Pip.Tests;

public sealed class SkillAndEventDrawTests : HomeScreenTest
{
    [Theory]
    [InlineData(9, 1, 9)]
    [InlineData(10, 2, 0)]
    [InlineData(35, 3, 5)]
    [InlineData(1000, 3, 30)]
    public void Experience_raises_the_level_up_to_the_last(int exp, int level, int left)
    {
        LevelBattleConfTable.Instance.ReplaceWith(
            Enumerable.Range(1, 3).Select(row => new LevelBattleConf { Level = row, Exp = 10 * row }));
        var progress = new BattleLevel();
        Assert.Equal((level - 1, level, left), (progress.Add(exp), progress.Level, (int)progress.Exp));
    }

    [Fact]
    public void Skills_are_drawn_by_category_and_quality_without_repeats()
    {
        SkillConfTable.Instance.ReplaceWith(
            new SkillConf { Code = 1, Quality = 1, Weight = 5 },
            new SkillConf { Code = 2, Quality = 2, Weight = 5 },
            new SkillConf { Code = 3, Quality = 2 },
            new SkillConf { Code = 4, Quality = 2, Weight = 5, SkillCategory = BattleSkillCategory.ManuallyOper });

        Assert.Equal([1, 2], SkillDraw.Of(3).Order());
        Assert.Equal([2], SkillDraw.Of(3, quality: 2));
        Assert.Equal([4], SkillDraw.Of(3, BattleSkillCategory.ManuallyOper));
        Assert.Empty(SkillDraw.Of(3, quality: 3));
        Assert.Equal((3, 0), (SkillDraw.Food(2, except: 2), SkillDraw.Food(1, except: 1)));
    }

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

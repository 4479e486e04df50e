namespace Pip.Tests;

public sealed partial class SkillAndEventDrawTests : HomeScreenTest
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
}

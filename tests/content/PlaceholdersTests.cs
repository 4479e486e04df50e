using Pip.Content;

namespace Pip.Tests;

public sealed class PlaceholdersTests : IDisposable
{
    readonly ContentFolder content = new(Directory.CreateTempSubdirectory("pip").FullName);
    readonly Placeholders placeholders;

    public PlaceholdersTests()
    {
        placeholders = new Placeholders(new RowNumbers(content));
        Write(ConstConfTable.Of(new ConstConf { Name = "MaxTiLi", IntValue = 120 }));
        Write(SkillConfTable.Of(
            new SkillConf { Code = 1, Price = 8, AddPlayerAttrs = ["1:0.25", "2:-0.08", "6:0.2"], Effects = ["heal"] },
            new SkillConf { Code = 9, Effects = ["dazed"] }));
        Write(SkillEffectConfTable.Of(
            new SkillEffectConf { Code = "heal", EffectVal = "1", ChangeAttrs = ["35:2"], DurationSecond = 3, TimerPerSecond = .5f },
            new SkillEffectConf
            {
                Code = "dazed",
                Category = BattleSkillEffectCategory.Cure,
                EffectValType = BattleSkillEffectValType.HpMaxPercentage,
                EffectVal = "-30",
            }));
        Write(HeroConfTable.Of(new HeroConf { Code = 7, SubCategory = HeroCategory.Hero, InitHp = 200, OnReviveSkillCode = "9" }));
    }

    public void Dispose() => Directory.Delete(content.FullPath(""), recursive: true);

    [Theory]
    [InlineData("{Price} notes, attack speed {AtkSpeedFactor%}", "8 notes, attack speed -8%")]
    [InlineData("{EffectVal} stack(s) of burn, {Burning} more time(s)", "1 stack of burn, 2 more times")]
    [InlineData("{EffectValInAll} in {DurationSecond} s", "6 in 3 s")]
    [InlineData("{MaxTiLi+Price-1} of {Hero.7.InitHp} for {0}", "127 of 200 for {0}")]
    [InlineData("Up again with {LifeAfterFall%}", "Up again with 40%")]
    [InlineData("Life {Hero.7.InitHp-Skill.1.Price}, but stamina {MaxTiLi-Hero.7.InitHp}", "Life +192, but stamina -80")]
    [InlineData("冷却{Price}秒", "冷却8秒")]
    public void A_text_says_what_the_tables_hold(string text, string expected) =>
        Assert.Equal(expected, placeholders.Fill("here", text, "skill_description_1"));

    [Theory]
    [InlineData("8 notes")]
    [InlineData("{Prise} notes")]
    [InlineData("{Quality} notes")]
    [InlineData("{PowerFactor=DistanceDamageFactor%}")]
    public void A_number_that_no_row_vouches_for_is_refused(string text) => Assert.StartsWith("here: ",
        Assert.Throws<ContentException>(() => placeholders.Fill("here", text, "skill_description_1")).Message);

    [Theory]
    [InlineData("Quick, but only {Price} notes")]
    [InlineData("出手慢，但单体伤害+{PowerFactor%}")]
    public void A_but_before_a_gain_is_refused(string text) => Assert.Contains("no loss",
        Assert.Throws<ContentException>(() => placeholders.Fill("here", text, "skill_description_1")).Message);

    void Write(ConfTable table)
    {
        Directory.CreateDirectory(content.FullPath("tables"));
        File.WriteAllText(content.FullPath($"tables/{table.GetType().Name}.json"), $"{table}");
    }
}

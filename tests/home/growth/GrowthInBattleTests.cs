using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

/// <summary>What is bought between runs, measured on the battlefield.</summary>
public sealed class GrowthInBattleTests : GrowthTest
{
    const int Pip = 1001, Fennel = 1003, ShortSword = 101;

    [Theory]
    [InlineData("nothing")]
    [InlineData("levels")]
    [InlineData("stars")]
    [InlineData("cards")]
    [InlineData("training")]
    public void The_hero_has_the_life_and_strikes_with_the_power_that_the_profile_shows(string bought)
    {
        Grow(bought);
        Restart();
        var (life, power) = (InNextRun(BattleAttrMaxHP), InNextRun(BattleAttrPowerFactor));
        var isGrown = bought != "nothing";
        Assert.Equal((isGrown, isGrown), (life > HeroConfTable.Instance.Dict[Pip].InitHp, power > 1));

        // Wounds are whole numbers: a heavy sword shows each percent, on monsters who survive it.
        BackpackItemConfTable.Instance.Dict[ShortSword].DamageVal = 100;
        foreach (var monster in HeroConfTable.Instance.List.Where(row => row.RoleClass == 0)) monster.InitHp = 1000;
        Game.BeginBattle(new Battle(Stage: 1) { Items = [ShortSword] });
        Assert.Equal(life, Game.Hero.GetUnitData().GetHp(), precision: 2);
        Assert.Equal(100 * power, FirstWound(), tolerance: 1);
    }

    [Fact]
    public void The_chosen_hero_stands_on_the_stage_and_the_trail_and_plays_the_run()
    {
        Game.GiveHero(Fennel, copies: 1);
        Tap("ButtonMenuHero");
        Tap($"Hero{Fennel}");
        Game.Tap("ButtonUse").Tap("ButtonMenuHome").Advance(1);
        var fennel = Game.Find<Skeleton>("PanelChallenge/Hero").Data;
        Assert.StartsWith("fennel", fennel?.Name);

        Tap("ButtonJourney");
        Assert.Same(fennel, Game.Find<Skeleton>("UIBattlePass/Hero").Data);
        var head = Home.ImageHead.Sprite;

        Game.StartRun();
        Assert.Same(head, Game.Run.ImageHead.Sprite);
        Assert.Contains("fennel", head!.Name);
        Assert.Contains(Game.Hero.GetComponentsInChildren<Skeleton>(), figure => figure.Data?.Name == fennel!.Name);
    }

    void Grow(string growth)
    {
        BattleAttr[] both = [BattleAttrPowerFactor, BattleAttrMaxHP];
        Game.GiveHero(Pip, copies: 1, level: growth == "levels" ? 10 : 0, stars: growth == "stars" ? 2 : 0);
        MockDb.ChangePlayer(player =>
        {
            foreach (var (slot, attr) in both.Index())
            {
                // Owned in every case: only a card in a slot counts.
                player.AddAttrCardOwnNum(attr, 3);
                if (growth == "cards") player.SetAttrCardUseSlot(attr, slot);
                if (growth == "training") player.SetBattleAttrTrainLevel(attr, 3);
            }
        });
    }

    float FirstWound()
    {
        float Deepest() => Game.Field.Units.Where(unit => unit != Game.Hero).Select(unit => unit.GetUnitData())
            .Select(monster => monster.GetHpMax() - monster.GetHp()).DefaultIfEmpty().Max();

        Game.WaitUntil(() => Deepest() > 0, seconds: 30);
        return Deepest();
    }
}

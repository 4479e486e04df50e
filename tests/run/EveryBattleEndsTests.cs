using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

/// <summary>Days of every stage with backpacks and skills drawn by lot. Set PIP_BATTLES to fight more of them at each frame rate.</summary>
public sealed class EveryBattleEndsTests(ITestOutputHelper output)
{
    static readonly int Battles = int.TryParse(Environment.GetEnvironmentVariable("PIP_BATTLES"), out var many) ? many : 3;

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_battle_ends_soundly_and_leaves_nothing_behind(int framesPerSecond)
    {
        // A few battles differ from rate to rate; many are the same ones, so that the shares of wins can be compared.
        var wins = Enumerable.Range(Battles > 3 ? 0 : framesPerSecond, Battles).Count(seed => Fight(seed, framesPerSecond));
        output.WriteLine($"{wins} of {Battles} won at {framesPerSecond} frames a second");
    }

    [Fact]
    public void The_same_seed_gives_the_same_battle_whatever_is_drawn_for_the_looks()
    {
        Assert.Equal(Course(watched: false), Course(watched: true));

        static List<float> Course(bool watched)
        {
            using var game = HeadlessGame.AtHome();
            List<float> lives = [];
            game.BeginBattle(new(Stage: 2, Day: 2) { Items = [102, 114, 126], Attributes = [(BattleAttrCriticalChanceRate, 30)] });
            game.FightOn(eachFrame: () =>
            {
                lives.Add(game.Field.Units.Sum(unit => unit.GetUnitData().GetHp()));
                if (watched) Chance.ForLooks.Range(0, 9);
            });
            return lives;
        }
    }

    [Fact]
    public void A_battle_ends_with_its_screen_when_that_is_closed_from_outside()
    {
        using var game = HeadlessGame.AtHome().BeginBattle(new(Stage: 1));
        UIManager.CloseUI<UIBackPackBattleRoundHome>();
        Assert.False(game.Step(2).IsShown("BattleScene") || BWar.Instance.battling);
    }

    bool Fight(int seed, int framesPerSecond)
    {
        using var game = HeadlessGame.AtHome().LoadBattlefield("meadow");
        var emptyField = OnField(game);
        var lot = new Random(seed);
        var battle = Draw(lot) with { Seed = seed };
        output.WriteLine($"{battle}");
        game.BeginBattle(battle).Run.SetCurrentTimeSpeedUp(add: seed % 2 == 0, save: false);

        var frames = 0;
        var won = FightOn();
        if (!won)
        {
            game.Advance(.5).Tap("ButtonRevive");
            won = FightOn();
        }
        GoHome(game, won);
        Assert.Equal(emptyField, OnField(game));
        Assert.Equal((1, false, false), (Time.Scale, BWar.Instance.battling, game.IsShown("BattleScene")));
        return won;

        bool FightOn() => game.FightOn(framesPerSecond, eachFrame: () =>
        {
            foreach (var unit in game.Field.Units)
                Assert.True(unit.GetUnitData().GetHp() >= 0 && float.IsFinite(unit.Transform.Position.Length()), unit.Name);
            if (++frames % (5 * framesPerSecond) == 0 && game.Field.IsWorking()) CastByHand(game, battle, lot);
        });
    }

    static Battle Draw(Random lot)
    {
        var stages = BackpackStageConfTable.Instance.List;
        var stage = stages[lot.Next(stages.Count)];
        var items = BackpackItemConfTable.Instance.List.ToArray();

        // Without a weapon a hero with enough healing would stand for ever, which only giving up ends.
        var weapon = lot.GetItems([.. items.Where(item => item.DamageVal >= 10)], 1);
        int[] skills = [.. SkillConfTable.Instance.List.Where(skill => skill.SkillCategory >= 0).Select(skill => skill.Code)];
        return new Battle(stage.StageCode, Day: Math.Min(lot.Next(1, stage.Rounds + 3), stage.Rounds))
        {
            Items = [.. weapon.Concat(lot.GetItems(items, lot.Next(2, 9))).Select(item => item.Id)],
            Skills = lot.GetItems(skills, lot.Next(8)),
        };
    }

    static void CastByHand(HeadlessGame game, Battle battle, Random lot)
    {
        var target = game.Field.Units[lot.Next(game.Field.Units.Count)].Transform.Position;
        foreach (var code in battle.Skills)
            if (SkillConfTable.Instance.GetRecord(code)!.SkillCategory == BattleSkillCategory.ManuallyOper)
                BWar.Instance.SkillEffectManagerCtrl.CasterSkill(game.Hero, code, target, game.Hero.FeetPosition);
    }

    static void GoHome(HeadlessGame game, bool won)
    {
        if (game.Run.Course.IsOver) game.Advance(2).Tap(game.CanTap("ButtonGotNormal") ? "ButtonGotNormal" : "ButtonGotAdv");
        else
        {
            Assert.True(won);
            game.Run.ShowGiveUpUI();
            game.Step().Run.BattleGiveupCtrl.DoGiveUp();
        }
        game.WaitUntilHome().Advance(1);
    }

    static List<string> OnField(HeadlessGame game) => Census.Objects(game).FindAll(path => path.StartsWith("BattleScene/Field"));
}

namespace Pip.Tests;

/// <summary>The simulated player measures how hard the game is, so he has to use what a run gives him.</summary>
public sealed class RunPlayerTests() : GameTest(HeadlessGame.AtHome())
{
    [Fact]
    public void He_casts_every_spell_that_is_ready()
    {
        Game.BeginBattle(new Battle(Stage: 6, Day: 4) { Skills = [60001, 60003] });
        var spells = Game.FindAll<SkillOperCtrl>();
        Assert.Equal(2, spells.Count(spell => spell.IsReady));
        new RunPlayer(Game).PlayUntil(run => run.Phase != RunPhase.Battle || spells.TrueForAll(spell => !spell.IsReady));
        Assert.Equal(RunPhase.Battle, Game.Run.Phase);
    }
}

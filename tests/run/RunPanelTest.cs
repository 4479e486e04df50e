namespace Pip.Tests;

/// <summary>A run on its first day, ready to be packed for.</summary>
public abstract class RunPanelTest : GameTest
{
    /// <summary>Long enough for any panel to have made its entrance.</summary>
    protected const double Entrance = 2.2;

    /// <summary>Long enough for the desktop's advert to have paid.</summary>
    protected const double Advert = 1.2;

    protected RunPanelTest() : base(HeadlessGame.AtHome().StartRun()) => Run = Game.Run;

    protected UIBackPackBattleRoundHome Run { get; }

    protected List<int> Skills => Run.Skills.Codes;

    /// <summary>The skills on the cards that are shown.</summary>
    protected List<int> Cards => [.. Game.FindAll<SkillCard>().Select(card => card.GetSkillConf().Code)];

    protected static long Diamonds => Purse.Diamonds;

    protected HeadlessGame Show(params BattleRoundEventType[] events) => Game.ShowEvents(events).Advance(Entrance);

    protected void AssertNightIsOver()
    {
        Assert.Equal(RunPhase.Arranging, Run.Phase);
        Assert.Empty(Game.FindAll<RunSubPanel>());
        Assert.True(Game.Advance(.5).CanTap("ButtonBattle"));
    }
}

using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A new player at home, and what it takes to bring a run into some state quickly.</summary>
public abstract class RunTest(params string[] arguments) : HomeScreenTest(arguments)
{
    protected UIBackPackBattleRoundHome Run => Game.Run;

    protected static PlayerBackpackBean Stored => MockDb.getPlayerBackpackData();

    protected static ConstConf Constant(string name) => ConstConfTable.Instance.GetRecord(name)!;

    /// <summary>No advert items and no advert cells, so that the box holds what was asked for.</summary>
    protected static void WithoutAdvertOffers()
    {
        Constant(ConstConf.BackpackRerollAdvItemChanceOddsPerRound).FloatValue = 0;
        Constant(ConstConf.BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount).FloatValue = 0;
        Constant(ConstConf.BackpackEnlargeBagSpaceAdvChanceOddsPerRound).FloatValue = 0;
    }

    /// <summary>The next night without its battle and with these events.</summary>
    protected void SkipToNight(params BattleRoundEventType[] events)
    {
        BackpackRoundParametersConfTable.Instance.GetRecord(Run.GetCurrentRound())!.RoundEndEvent = events;
        Run.Course.BeginNight([104, 104, 210]);
        Game.Advance(1);
    }

    protected HeadlessGame TapSoon(string path) => Game.WaitUntil(() => Game.CanTap(path), what: path).Tap(path);
}

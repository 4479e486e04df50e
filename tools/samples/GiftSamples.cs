using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>What waits to be collected: the sign-in, the journey and a stage's chests.</summary>
sealed class GiftSamples : SampleSet
{
    /// <summary>The gift of the seventh day.</summary>
    const int Shield = 204;

    public override IEnumerable<Sample> Samples =>
    [
        Sample.Of<UISignIn>("new"),
        new("UISignIn.signing", game => game.Tap("ButtonSignIn").Advance(1).Tap("UISignIn/ButtonSignIn")) { OpensAgain = false },
        Sample.Of<UISignIn>("behind", _ => SignIn(today: 5, signed: 3)),
        Sample.Of<UISignIn>("top", _ => SignIn(today: 7, signed: 7)),
        Sample.Of<UISignIn>("armed", _ => MockDb.ChangePlayer(player => player.OnUnlockGuideItem(Shield))),

        Sample.Of<UIBattlePass>("new"),
        Sample.Of<UIBattlePass>("halfway", game => Travel(game, stage: 6, claimed: 4, golden: false)),
        Sample.Of<UIBattlePass>("top", game => Travel(game, stage: 8, claimed: 8, golden: true)),
        Sample.Of<UIBattlePassBuy>("poor"),
        Sample.Of<UIBattlePassBuy>("rich", game => game.Give(ItemConf.AdvPoint, 500)),

        new("UIGameHome.chests", WinFirstStage) { Leave = [] },
    ];

    static void SignIn(int today, int signed) => MockDb.ChangePlayer(player =>
    {
        player.signInFirstDateTimeMs -= (today - 1) * TimeSpan.MillisecondsPerDay;
        player.alreadySignInDaySeqIds = [.. Enumerable.Range(1, signed)];
        player.MarkTodayDoneAutoSignInOper();
    });

    static void Travel(HeadlessGame game, int stage, int claimed, bool golden)
    {
        game.ReachStage(stage);
        var player = MockDb.GetPlayersBean();
        player.EnableBattlePass = golden;
        player.BattlePassBasicClaimedList = [.. Enumerable.Range(1, claimed)];
        player.BattlePassSuperClaimedList = [.. Enumerable.Range(1, golden ? claimed : 0)];
    }

    static void WinFirstStage(HeadlessGame game)
    {
        MockDb.getPlayerBackpackData().onPlayerPassStage(1, 3);
        game.Advance(1).Tap("ButtonClaimRewardPass");
    }
}

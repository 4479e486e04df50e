/*
 * Starts a headless game at the home screen in English and gives tests short ways to alter the
 * player and look at the result. Reach, Grant and Spend change stored data without advancing a
 * frame; Buy and ComeHome also step the game so that their effects can arrive.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>A new player on the home screen, in English.</summary>
public abstract class HomeScreenTest(params string[] arguments) : GameTest(HeadlessGame.AtHome(
    _ => LanguageSetting.SetLanguageLocale(LanguageTextManager.LOCALE_EN),
    folder => new Platform(folder) { Arguments = arguments }).Advance(1))
{
    protected static PlayersBean Player => MockDb.GetPlayersBean();

    protected static UIGameHome Home => UIGameHome.Instance!;

    /// <summary>The text of the hint, while one shows.</summary>
    protected string? Hint => Game.IsShown("HintTextTemplateGo") ? Game.TextOf("HintTextTemplateGo/TextHintInfo") : null;

    protected static string? Text(string key) => LanguageTextManager.GetText(key);

    protected static void Reach(int stage, bool passed = false, int days = 0)
    {
        // Reach(3, passed: true, days: 5) stores both stage codes as "3", the passed flag as 1 and
        // 5 rounds. The current run is ended after saving.
        var run = MockDb.getPlayerBackpackData();
        (run.pveMaxStageCode, run.pveUsingStageCode) = ($"{stage}", $"{stage}");
        (run.pveMaxStagePassed, run.pveCurrentStageMaxRound) = (passed ? 1 : 0, days);
        MockDb.SavePlayerBackpackBean(run);
        CurrentRun.Instance.End();
    }

    protected static void Grant(int currency, long count) => Purse.Give(currency, count, LogAction.Gm, "");

    protected static void Spend(int currency, long count) => Purse.Pay(currency, count);

    protected void Buy(int payItem)
    {
        // Pays in enough points beforehand, so the request isn't short of them.
        Grant(ItemConf.AdvPoint, 1000);
        SocketManager.SendReq(new ProtoBuyShopPayItemReq { Id = payItem });
        Game.Advance(2);
    }

    /// <summary>Opens the home screen anew, as the end of a run does.</summary>
    protected void ComeHome(bool quietly = false)
    {
        // Set at each call and before the screen opens, so an earlier quiet return doesn't carry
        // over.
        UIGameHome.DisablePopWin = quietly;
        UIManager.OpenUIAsync<UIGameHome>();
        Game.Advance(1);
    }
}

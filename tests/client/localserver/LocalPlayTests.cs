/*
 * Plays the whole game without a screen and looks at what the local server's answers lead to:
 * texts, windows, stored unlocks and log entries. Each test starts its own HeadlessGame, sends
 * requests through SocketManager or reports results to the mock service, and then lets game time
 * pass until the effect can be seen.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>What the local server shows and reports by itself, in the whole game.</summary>
public sealed class LocalPlayTests
{
    [Fact]
    public void What_gets_no_reply_gets_a_hint()
    {
        using var game = HeadlessGame.AtHome();
        // Without diamonds the first offer must fail on its price; the points keep a shortage of
        // them from stopping the package in the third case.
        game.SpendAllDiamonds().Give(ItemConf.AdvPoint, 1000);
        (Google.Protobuf.IMessage Request, string Hint)[] cases =
        [
            (new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin3 }, TextOf("item_name_2") + TextOf("ui_text_keyword_not_enough")),
            (new ProtoChangePlayerNameReq { Name = "Wren" }, TextOf("ui_text_hint_not_open_yet")),
            (new ProtoBuyShopPayItemReq { Id = PayItemConf.NoForcedAds1Package }, TextOf("ui_text_hint_open_no_forced_ads")),
        ];
        foreach (var (request, hint) in cases)
        {
            SocketManager.SendReq(request);
            game.WaitUntil(() => game.Texts().Contains(hint), seconds: 3, hint);
        }
    }

    [Fact]
    public void A_bought_backpack_item_is_presented_and_unlocked_with_the_levels_below_it()
    {
        using var game = HeadlessGame.AtHome();
        PayItemConfTable.Instance.Dict[PayItemConf.PayCoin1].UnLockBackpackItem = "326";
        SocketManager.SendReq(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin1 });
        game.WaitFor<UIBackpackItemGotHint>();
        Assert.Contains(TextOf(LanguageKeysConst.BackpackItemName(326)), game.Texts("UIBackpackItemGotHint"));

        game.Restart().WaitUntilHome();
        var player = MockDb.GetPlayersBean();
        // The offer names just 326, but 325, the level below it, is unlocked too. The next supply
        // lists the base item alone, and the upgrade entry leads from 325 to 326.
        Assert.Equal([325, 326], player.UnlockBackpackItems);
        Assert.Equal([325], player.NextSupplyBackpackItems);
        Assert.Equal(326, player.GetLevelOneBaseItemUpgradeToLevelItemId(325));
    }

    [Fact]
    public void A_player_registers_once_and_purchases_a_run_given_up_and_the_highest_stages_win_are_reported()
    {
        using var game = HeadlessGame.Launch();
        Preferences.SetInt(LogUtil.LogLevelKey, (int)LogUtil.LogLevel.Debug); // From the next start on, the log names each report.
        // Two starts reach home while reports are logged, so a second registration would add an
        // entry and fail Assert.Single.
        game.Restart().WaitUntilHome().Restart().WaitUntilHome();
        new RunPlayer(game.StartRun()).GiveUp();
        SocketManager.SendReq(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin1 });
        var runs = MockBackpackService.backpackService;
        // Starting stage 2 makes it the highest, so the later win of stage 1 is not reported. The
        // lost try at 2 isn't either, which leaves one OnPassPVEStage.
        foreach (var (stage, win) in new[] { ("2", false), ("1", true), ("2", true) })
            runs.OnPlayerBattleFinalResult(runs.doStartNewBattle(3, false, stage), win, round: 3);
        game.Advance(0.3);

        Assert.All(
            ["register", "OnPVEBattleGiveUp", "OnShopBuy41", "OnPassPVEStage"],
            report => Assert.Single(game.Log.Entries, entry => entry.Message == $"Analytics: {report}"));
    }

    /// <summary>
    /// A key without a text throws at once, so no test waits for a hint that was never defined.
    /// </summary>
    static string TextOf(string key) => LanguageTextManager.GetText(key) ?? throw new KeyNotFoundException(key);
}

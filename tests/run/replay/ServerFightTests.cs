/*
 * Takes fights from the server's message to the next round, the end of the run or home, including
 * broken, late, repeated and missing messages. A case starts at home, sends messages through
 * Server and waits with Await, AwaitReceived or AwaitSent for the link, and with WaitUntil or
 * Advance for the game. BackpackDataService.BattleResultNotifyRes is the shared slot in which a
 * fight waits until it is shown, so several cases check whether it is filled or empty.
 */
using Google.Protobuf;

namespace Pip.Tests;

/// <summary>Fights that come over the real link.</summary>
public sealed class ServerFightTests : RemoteGameTest
{
    public ServerFightTests()
    {
        LaunchToHome();
        Game.SkipGuide().CloseWindowsAtHome();
    }

    [Fact]
    public void A_fight_goes_from_the_round_home_through_replay_and_log_to_the_next_round()
    {
        var push = OpenRoundHome();
        BeginSearch();
        Await(() => Game.CanTap("UIBattleMatching/ButtonCancel"));
        // The fight is sent twice on purpose. Both copies have been received before play starts,
        // and the slot must still be empty at the end, or the next search would show the same
        // fight again.
        Server.Send(push, push);
        Await(() => BackpackDataService.BattleResultNotifyRes != null);
        AwaitReceived();
        Game.WaitFor<UIBattleEnterInfo>();
        Game.WaitUntil(() => !Game.IsShown<UIBattleEnterInfo>());

        var scene = Game.Find<UIBackPackFightScene>();
        Assert.Equal((8, 7), (scene.PlayerCtrlDown.BuJuCtrl.Items.Count, scene.PlayerCtrlUp.BuJuCtrl.Items.Count));
        // The second after the pause must change neither life total.
        Game.Advance(1.2).Tap("ButtonPause").Advance(1);
        Assert.Equal(("220/220", "255/260"), (scene.PlayerCtrlDown.TextHp.Text, scene.PlayerCtrlUp.TextHp.Text));
        Game.Tap("ButtonGoOn");
        // The button goes round 2, 3, .2, .5, 1. The list ends on 3 so that the rest of the fight
        // runs quickly; the scale has to be back at 1 once the result is up.
        foreach (var speed in new[] { 2, 3, .2f, .5f, 1, 2, 3 })
        {
            Game.Tap("ButtonSpeedUp");
            Assert.Equal(speed, Time.Scale);
        }
        Game.WaitUntil(() => Game.IsShown("TextPiBeiDamageHint")).WaitUntil(() => Game.IsShown("ButtonContinue"));
        Assert.Equal(("0/260", 1), (scene.PlayerCtrlUp.TextHp.Text, Time.Scale));

        var log = Game.Tap("ButtonLog").Advance(1).Texts("UIBattleLog");
        Assert.Contains("6.00：被眩晕了2秒（" + BackPackItemDescCtrl.GetItemIconName(126) + "）。", log);
        Assert.Contains("17.00：造成1点伤害（疲惫）。", log);
        Assert.Contains(log, line => line.StartsWith("3.20：遭受1层<picture=poison>"));
        Assert.Contains("回合胜利！", log);

        Game.Tap("UIBattleLog/ButtonClose").Advance(1).Tap("ButtonContinue").WaitUntil(() => !Game.IsShown<UIBackPackFightScene>());
        Assert.True(Game.IsShown<UIBackPackBattleRoundHome>());
        Assert.Null(BackpackDataService.BattleResultNotifyRes);
    }

    [Fact]
    public void Ending_the_run_at_ten_wins_waits_for_the_server_and_leads_home()
    {
        var push = SampleFight.Push();
        // Without events the replay goes straight to its result; only the ten wins matter here.
        push.Result.BackpackFightEvent.Clear();
        push.WinsOfBattle = 10;
        Replay(push).WaitUntil(() => Game.IsShown("ButtonEndNow")).Tap("ButtonEndNow");
        AwaitSent();
        Assert.True(Server.Received.OfType<ProtoBackpackGiveUpOngoingBattleReq>().Single().LastBattleWin);

        Server.Send(new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() });
        AwaitReceived();
        // Replay hid the home screen, so its return can only come from the answer just sent.
        Game.WaitUntil(() => Game.IsShown<UIGameHome>() && !Game.IsShown<UIBackPackFightScene>());
    }

    [Fact]
    public void The_final_reward_is_claimed_doubled_after_its_advert_and_flies_to_the_bar_at_home()
    {
        var push = SampleFight.Push();
        push.Result.BackpackFightEvent.Clear();
        push.BackpackData.BackpackData.BattleMode = "";
        push.FinalReward.Add(new ProtoRewardItemData { RewardItemCategory = ItemCategoryConf.Item, RewardItemId = 1, RewardItemCount = 3 });
        var flights = UISystemNotify.Instance!.flyIconTemplateGo.Transform.Parent!;
        // The template's parent already has children, so flying icons show as a count above this
        // one.
        var atRest = flights.ChildCount;
        Replay(push).WaitUntil(() => Game.IsShown("ButtonClaimRewardDouble")).Tap("ButtonClaimRewardDouble").Advance(.5);
        AwaitSent();
        Assert.True(AdvManager.Instance.IsShowing);
        // While the advert is on, the claim must not be sent nor home opened; the request that
        // follows carries Adv.
        Assert.Equal((0, false), (Count<ProtoBackpackClaimFinalBattleRewardReq>(), Game.IsShown<UIGameHome>()));

        Game.WaitUntil(() => Game.IsShown<UIGameHome>() && !Game.IsShown<UIBackPackFightScene>());
        Assert.True(flights.ChildCount > atRest);
        AwaitSent();
        Assert.True(Server.Received.OfType<ProtoBackpackClaimFinalBattleRewardReq>().Single().Adv);
    }

    [Theory, InlineData("no result"), InlineData("one side"), InlineData("nonsense"), InlineData("flood")]
    public void A_broken_fight_reaches_its_result_without_flooding_the_log(string fault)
    {
        var push = SampleFight.Push();
        var events = push.Result.BackpackFightEvent;
        // Picked before the cut below, which drops all events after frame 40 from the end
        // backwards. The cut relies on events in frame order and on at least one early event, as
        // indexing an empty list throws.
        var buff = events.First(each => each.EventPlayerAttrAdd != null);
        while (events[^1].FrameLogicId > 40) events.RemoveAt(events.Count - 1);
        if (fault == "one side") push.Result.FightSceneObject.Remove(push.Result.FightSceneObject.Single(each => each.ObjectId == 2));
        if (fault == "flood") events.Add(Enumerable.Repeat(buff, 20_000));
        if (fault == "nonsense")
        {
            (push.Result.FrameUpdateInterval, push.Result.FightPlayerInfoA.Item[0].ItemId) = (0, -5);
            (push.Result.FightPlayerInfoB.Item[0].Rotation, buff.EventPlayerAttrAdd.LatestValue) = ("askew", "NaN");
            // Moves an early event out of order to a frame that no replay reaches.
            events[1].FrameLogicId = int.MaxValue;
            events.Add(Enumerable.Range(0, 99).Select(kind => new ProtoBackpackFightEvent
            {
                BackpackFightEventType = kind,
                EventItemActivate = new() { ObjectId = 999 },
            }));
        }
        // Comes last because the lines above read push.Result.
        if (fault == "no result") push.Result = null;
        Game.Log.AllowErrors("A broken event");

        Replay(push).WaitUntil(() => Game.IsShown("ButtonContinue")).Tap("ButtonLog").WaitFor<UIBattleLog>();

        // The flood of 20,000 equal events must be cut to MostLines, give or take the 2 rows
        // allowed on top.
        Assert.InRange(Game.Step().FindAll<BackPackBattleLogItemCtrl>().Count, 2, FightChronicle.MostLines + 2);
        // The nonsense case adds 99 events of odd kinds, but they may give at most 40 error lines;
        // the other faults may give none.
        Assert.InRange(LogLines("A broken event"), fault == "nonsense" ? 2 : 0, fault == "nonsense" ? 40 : 0);
    }

    [Fact]
    public void A_fight_that_never_comes_lets_the_player_go()
    {
        UIManager.OpenUIAsync<UIBattleMatching>();
        Game.WaitFor<UIBattleMatching>();
        // The server has not confirmed this search, so the panel gives up by itself. A search
        // confirmed with Matching = true lasts through Skip(600) in the case below.
        Skip(31);
        Assert.False(Game.Step().IsShown<UIBattleMatching>());
    }

    [Fact]
    public void A_search_lasts_until_the_player_ends_it_and_its_late_fight_is_shown_by_the_next_search_of_that_run_alone()
    {
        var push = OpenRoundHome();
        BeginSearch();
        Receive(new ProtoBackpackStartToBattleRes { Matching = true });
        Game.Run.Events.ShowSupply();
        Skip(600);
        Assert.False(Game.Step().CanTap("ButtonGiveup"));
        Game.Tap("UIBattleMatching/ButtonCancel");
        // No answer to the cancel is sent, yet the player must get the round screen back.
        Skip(6);
        Game.WaitUntil(() => Game.CanTap("ButtonGiveup"));

        // The fight arrives after the search was ended and is followed by a new run, so it must be
        // thrown away with the old run. The second push has no new run behind it and is kept until
        // BeginSearch shows it.
        Server.Send(push, new ProtoBackpackStartNewBattleRes { BackpackData = new() { BattleMode = "3", BattleId = "next" } });
        AwaitReceived();
        Assert.Null(BackpackDataService.BattleResultNotifyRes);
        Server.Send(push);
        AwaitReceived();
        BeginSearch();
        Game.WaitFor<UIBackPackFightScene>();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_fight_plays_though_its_search_is_called_off_or_begins_anew_in_the_same_moment(bool isCalledOff)
    {
        var push = OpenRoundHome();
        BeginSearch();
        IMessage[] messages = isCalledOff
            ? [new ProtoBackpackCancelMatchingBattleRes(), push]
            : [push, new ProtoBackpackStartToBattleRes { Matching = true }];
        // The messages are fired directly, not over the link, so that no frame passes between
        // them. A clock past 0 proves that the fight really plays and that the scene is not merely
        // open.
        foreach (var message in messages)
            NetClientManager.Instance.FireMockServerMessage(message);
        Game.WaitUntil(() => Game.IsShown<UIBackPackFightScene>() && Game.Find<UIBackPackFightScene>().TextTime.Text is not ("" or "0"));
    }

    [Fact]
    public void A_search_is_called_off_once_the_server_agrees()
    {
        // Set by hand, this puts the panel into a confirmed search without a round screen or a
        // server answer.
        UIBattleMatching.Matching = true;
        UIManager.OpenUIAsync<UIBattleMatching>();
        Game.WaitUntil(() => Game.CanTap("UIBattleMatching/ButtonCancel")).Tap("UIBattleMatching/ButtonCancel");
        Await(() => Count<ProtoBackpackCancelMatchingBattleReq>() == 1);
        Server.Send(new ProtoBackpackCancelMatchingBattleRes());
        Await(() => !Game.IsShown<UIBattleMatching>());
    }

    [Fact]
    public void A_change_of_language_leaves_the_fight_on_the_screen_and_the_log_follows_it()
    {
        Replay(SampleFight.Push()).WaitUntil(() => Game.CanTap("ButtonPause"));
        UISystemNotify.Instance!.DoSwitchLanguageToLocale("en", null);
        Game.Advance(3);

        Assert.False(Game.IsShown<UIGameHome>());
        // The screen and the log both have to change language in the middle of the fight. The
        // chronicle is written anew from the scene's own record, so the stun at 6.00 now reads in
        // English.
        Assert.Contains("Round 7", Game.Texts("UIBackPackFightScene"));
        Assert.Contains(new(true, "6.00: Stunned for 2 s (" + BackPackItemDescCtrl.GetItemIconName(126) + ")."),
            new FightChronicle(Game.Find<UIBackPackFightScene>().Fight!).Write());
    }

    /// <summary>Opens the screen of a run that the server holds, and answers its next fight.</summary>
    ProtoBackpackBattleResultNotifyRes OpenRoundHome()
    {
        var push = SampleFight.Push();
        CurrentRun.Instance.Take(push);
        UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
        Game.WaitFor<UIBackPackBattleRoundHome>();
        return push;
    }

    /// <summary>
    /// Shows a fight without a search: the result has to be in its slot before the matching panel
    /// opens, so that the panel finds it there. Home is hidden first, which lets callers treat its
    /// return as an event. Returns the game for chaining.
    /// </summary>
    HeadlessGame Replay(ProtoBackpackBattleResultNotifyRes push)
    {
        Server.Send(push);
        Await(() => BackpackDataService.BattleResultNotifyRes != null);
        UIManager.HideUI<UIGameHome>();
        UIManager.OpenUIAsync<UIBattleMatching>();
        return Game;
    }
}

using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Leads a run through its days, from the events of the night to the battle and round again, and brings it to its end.</summary>
public sealed class RunCourse(UIBackPackBattleRoundHome home)
{
    /// <summary>It can't leave the end.</summary>
    public RunPhase Phase
    {
        get;
        private set
        {
            if (!IsOver || value == RunPhase.Closed) field = value;
        }
    }

    public bool IsOver => Phase >= RunPhase.Over;

    public bool IsClosed => Phase == RunPhase.Closed;

    /// <summary>The day whose battle is being fought, or comes next.</summary>
    public int Day { get; private set; } = 1;

    static BackpackStageConf Stage => BackpackDataService.GetCurrentStageConf();

    public bool IsLastDay => Stage.Rounds is > 0 and var last && Day >= last;

    /// <summary>Shows these events one after another, and then the backpack.</summary>
    public void BeginEvents(params IEnumerable<BattleRoundEventType>? codes)
    {
        Phase = RunPhase.Events;
        home.Layout.ShowEvents();
        home.Events.Chain.Load(codes);
        home.Events.Chain.Next();
    }

    /// <summary>An event's panel calls this once, when it has gone.</summary>
    public void EndEvent()
    {
        if (Phase is RunPhase.Events or RunPhase.Arranging) home.Events.Chain.Done();
    }

    /// <summary>Opens a panel that ends as an event does, as soon as no event and no battle is in its way.</summary>
    public void ShowBetweenEvents(Action open)
    {
        home.Events.Interpose(open);
        if (Phase == RunPhase.Arranging) BeginEvents();
    }

    /// <summary>The box comes into view, the items can be dragged, and the battle can be started.</summary>
    public void BeginArranging()
    {
        Phase = RunPhase.Arranging;
        home.Layout.ShowArranging();
    }

    /// <summary>No event is left.</summary>
    public void EndEvents()
    {
        BeginArranging();
        home.Guide.ShowHowToPlay();
    }

    public void BeginBattle()
    {
        if (Phase >= RunPhase.Battle) return;
        Phase = RunPhase.Battle;
        BuriedPointService.Instance.OnPlayerEventSurvivorToDay(Day);

        var plan = BattlePlan.Of(Stage, Day);
        BackPackForgeUtil.GeneratedBaseNewItemsForShopStorage(Day, home.playerInitItems, Stage, plan.monsterDropItems);
        BWar.Instance.TaskMissionCtrl.SetMissionData(plan.totalMonsters, Stage.Rounds, Day);
        home.backPackGeZiManager.DisableAllAdvGeZiHint();
        home.Layout.ShowBattle();
        GameSoundManager.Instance.PlayMusicBattleFightBgm();
        BWarSceneCtrl.Instance.OnWarStart(plan, home.unitDataPlayer);
    }

    /// <summary>The night after a won battle: its drops fill the box, and its events begin.</summary>
    public void BeginNight(IReadOnlyList<int>? monsterDrops)
    {
        var won = Day;
        GameSoundManager.Instance.PlayMusicBattleBuZhenBgm();
        home.Box.ResetPrice();
        home.EnlargeBagSpaceCtrl.OfferCell();
        home.Box.Refill(monsterDrops);
        StoreDay(won + 1);
        AnnounceDay();
        home.Layout.ShowNight();
        BeginEvents(BackpackRoundParametersConfTable.Instance.GetRecord(won)?.RoundEndEvent);
    }

    public void StoreDay(int day)
    {
        Day = day;
        CurrentRun.Instance.StoreDay(day);
    }

    /// <summary>Shows the day that comes next on the mission's bar and in the hero's words.</summary>
    public void AnnounceDay()
    {
        BWar.Instance.TaskMissionCtrl.SetMissionData(0, Stage.Rounds, Day);
        home.playerTalkDialogCtrl.UpdatePlayerTalkData(Stage.Rounds, Day, Stage.BossMonsterId != "", showAnimation: true);
    }

    /// <summary>Won, lost or given up: what is still under way, the opening or the pay for the box, must not write into the run.</summary>
    public void End()
    {
        if (IsOver) return;
        Phase = RunPhase.Over;
        BWarSceneCtrl.Instance?.OnGiveUp();
        home.StopAllTasks();
        home.BattleReviveCtrl.Hide();
        RunGuide.End();
    }

    /// <summary>Pays for the run, records how far it got, and leads home. Only the first time counts.</summary>
    public void Close(bool win, int days, LogAction action, string note, params IEnumerable<RewardItem> prizes)
    {
        if (IsClosed) return;
        End();
        MockItemDataService.Instance.Give(action, note, prizes.Where(prize => prize.itemCount > 0));
        MockBackpackService.backpackService.OnPlayerBattleFinalResult(MockDb.getPlayerBackpackData(), win, days);
        GoHome();
    }

    /// <summary>Closes a run that the player isn't paid for here.</summary>
    public void GoHome()
    {
        Phase = RunPhase.Closed;
        home.StartTask(RunExit.Play(home));
    }

    /// <summary>For a run that can't be opened, whatever has failed: the player gets it back with its stamina.</summary>
    public static void CallOff()
    {
        MockBackpackService.backpackService.CallOff(MockDb.getPlayerBackpackData());
        BWar.Instance.BattleRoundHome?.Course.GoHome();
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_run_called_off);
    }
}

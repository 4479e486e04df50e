/*
 * Plays a computed fight back on a panel with two sides, a clock and a result view. InitBattle
 * turns the cached push into a FightRecord and a FightPlayback, then seats both legions and loads
 * their objects. The clock waits for the end of that loading and of the versus intro, in whichever
 * order they come; both lead to StartClockIfReady. OnUIUpdate then advances the playback until it
 * is done and starts the task that brings up the result. Speed and pause work through the shared
 * Time.Scale, so OnUIDestroy sets it back to 1.
 */
using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>Replays a fight that a server has computed. It computes nothing itself: it shows what the events say.</summary>
public sealed partial class UIBackPackFightScene : UIPanelLogic
{
    const int UsualSpeedIndex = 2;
    const float FatigueWarningSeconds = 15;

    static readonly IReadOnlyList<float> timeScaleUpArray = [.2f, .5f, 1, 2, 3];
    static readonly WaitForSeconds BeforeResult = new(1.5f);

    /// <summary>The player's own side.</summary>
    public BackPackBattlePlayerCtrl PlayerCtrlDown = null!;

    public BackPackBattlePlayerCtrl PlayerCtrlUp = null!;
    public BackPackBattlePiBeiCtrl PiBeiCtrl = null!;
    public BackPackBuffManagerCtrl BuffManagerCtrl = null!;
    public ItemGotAttrSpriteEffectManager ItemGotAttrEffectManager = null!;
    public BackPackRoundBattleResultCtrl BattleResultCtrl = null!;
    public Button ButtonSetting = null!;
    public Button ButtonLog = null!;
    public Button ButtonSpeedUp = null!;
    public Button ButtonPause = null!;
    public Button ButtonGoOn = null!;
    public Button ButtonShowBattleResult = null!;
    public Label TextSpeedUp = null!;
    public LocalizationText TextRound = null!;
    public Digits TextTime = null!;

    /// <summary>They turn with the clock.</summary>
    public Transform[] Reels = [];

    /// <summary>The result would appear behind the settings.</summary>
    public GamePause PauseBehindSettings = null!;

    FightPlayback? playback;
    int speedIndex = UsualSpeedIndex;
    /// <summary>
    /// hasIntroEnded is not reset by a new load, so a fight loaded again after the intro starts its
    /// clock as soon as its objects are there.
    /// </summary>
    bool isLoaded, hasIntroEnded, isPlaying;

    /// <summary>None until the loading has begun.</summary>
    public FightRecord? Fight { get; private set; }

    public override void OnUIAwake()
    {
        Listen(ZolmEvent.UIBattleEnterEffectDone, _ =>
        {
            hasIntroEnded = true;
            StartClockIfReady();
        });
        Listen(ZolmEvent.UICloseEvent, data =>
        {
            if (data.Param1 is nameof(UIGameSetting)) PauseBehindSettings.Enabled = false;
        });
        UIBattleLog.SetBattleScene(this);
        NotifyLoadProgress(.05f);
        ButtonSetting.OnTap(OpenSettings);
        ButtonLog.Opens<UIBattleLog>();
        NotifyLoadProgress(.1f);
        ButtonSpeedUp.OnTap(NextSpeed);
        ButtonPause.OnTap(() => SetPaused(true));
        ButtonGoOn.OnTap(() => SetPaused(false));
        ButtonShowBattleResult.OnTap(() => BattleResultCtrl.SceneObject.SetActive(true));
        NotifyLoadProgress(.2f);
    }

    public override void OnUIStart()
    {
        GameSoundManager.Instance.PlayMusicBattleFightBgm();
        MockBattle();
    }

    /// <summary>
    /// The time is compared before and after the step, so the warning comes in the one frame that
    /// crosses the mark: a step from 14.99 to 15.02 shows it, the next one starts above 15 and
    /// doesn't.
    /// </summary>
    public override void OnUIUpdate()
    {
        if (!isPlaying) return;
        var before = playback!.Seconds;
        playback.Advance(Time.DeltaTime);
        ShowClock(playback.Seconds);
        if (before < FatigueWarningSeconds && playback.Seconds >= FatigueWarningSeconds) PiBeiCtrl.ShowWillStartHintEffect();
        if (!playback.IsDone) return;
        // Cleared before the task starts; otherwise the next update would find the playback done
        // again and start a second one.
        isPlaying = false;
        StartTask(StartToPlayBattleResultHint());
    }

    public override void OnUIDestroy()
    {
        UIBattleLog.SetBattleScene(null);
        Time.Scale = 1;
    }

    /// <summary>Loads the cached fight, anew if one is loaded.</summary>
    public void MockBattle() => StartTask(InitBattle());

    public bool IsBattlingDone() => playback is { IsDone: true };

    public bool IsLegionIdAsLeftSide(int legionId) => Fight!.IsOwn(legionId);

    public BackPackBattlePlayerCtrl? SideOf(int legionId) =>
        IsLegionIdAsLeftSide(legionId) ? PlayerCtrlDown : legionId == Fight!.Other?.LegionId ? PlayerCtrlUp : null;

    /// <summary>An unknown legion throws.</summary>
    public BackPackBattlePlayerCtrl GetUIBackPackBattlePlayerByLegionId(int legionId) =>
        SideOf(legionId) ?? throw new KeyNotFoundException($"The fight has no legion {legionId}.");

    /// <summary>
    /// Any id but the own legion's gives PlayerCtrlDown, even one the fight doesn't know; nothing
    /// is thrown here.
    /// </summary>
    public BackPackBattlePlayerCtrl GetUIBackPackBattlePlayerNotLegionId(int legionId) =>
        IsLegionIdAsLeftSide(legionId) ? PlayerCtrlUp : PlayerCtrlDown;

    /// <summary>An unknown id throws.</summary>
    public ProtoBackpackFightSceneObjectInfo GetFightSceneObjectInfoByObjectId(int objectId) => Fight!.Get(objectId);

    /// <summary>The legion's object as it was last synchronised.</summary>
    public ProtoBackpackFightSceneObjectInfo GetFightSceneObjectInfoByLegionId(int legionId) =>
        Fight!.Get(GetUIBackPackBattlePlayerByLegionId(legionId).ObjectId);

    public void PlayItemGotAttrEffect(BackpackAttr attr, int val, Transform itemTransform) =>
        ItemGotAttrEffectManager.ShowChange(attr, val, itemTransform);

    public static void NotifyLoadProgress(float progress) => EventManager.FireEvent(ZolmEvent.UIFightSceneLoadProgress, progress);

    /// <summary>
    /// Does nothing when no fight is cached. A record without two legions skips the seating but
    /// still runs to the end, so that progress reaches 1 and the clock can start.
    /// </summary>
    IEnumerator InitBattle()
    {
        if (BackpackDataService.BattleResultNotifyRes is not { } push) yield break;
        NotifyLoadProgress(.25f);
        // Fight comes first because the playback is built on it and Seat reads it. Lowering the
        // flags keeps OnUIUpdate from advancing the new playback before its objects are loaded.
        var fight = Fight = new FightRecord(push);
        (playback, isLoaded, isPlaying) = (new FightPlayback(this, fight), false, false);
        NotifyLoadProgress(.3f);
        if (fight is { Own: { } own, Other: { } other })
        {
            Seat(PlayerCtrlDown, own);
            Seat(PlayerCtrlUp, other);
            NotifyLoadProgress(.4f);
            yield return null;
            yield return PlayerCtrlDown.LoadSceneObjects();
            NotifyLoadProgress(.7f);
            yield return PlayerCtrlUp.LoadSceneObjects();
        }
        else LogUtil.Warn("The fight has no two sides: only its result is shown");
        NotifyLoadProgress(.9f);
        TextRound.SetLanguageKey(LanguageKeysConst.ui_text_fight_round, fight.A.Round);
        NotifyLoadProgress(1);
        isLoaded = true;
        StartClockIfReady();
    }

    void Seat(BackPackBattlePlayerCtrl side, ProtoBackpackFightSceneObjectInfo legion)
    {
        (side.LegionId, side.PlayerId, side.ObjectId) = (legion.LegionId, legion.PlayerId, legion.ObjectId);
        side.SetProtoBackpackFightPlayerInfo(Fight!.PlayerOf(legion), this, leftSide: side == PlayerCtrlDown);
    }

    /// <summary>
    /// HasStarted keeps a repeated intro event from starting the same playback twice. It is tested
    /// last, because playback is sure to exist only once isLoaded is true.
    /// </summary>
    void StartClockIfReady()
    {
        if (!isLoaded || !hasIntroEnded || playback!.HasStarted) return;
        isPlaying = true;
        playback.Start();
    }

    void ShowClock(float seconds)
    {
        const float DegreesASecond = -150;
        // Rounding to whole tenths first keeps both parts in step: 9.97 s becomes 100 tenths and
        // reads 10, 12.34 s reads 12.3, and 12.04 s reads 12 without a decimal.
        var tenths = (int)MathF.Round(seconds * 10);
        TextTime.Show(tenths / 10);
        if (tenths % 10 != 0) TextTime.Append(".").Append(tenths % 10);
        foreach (var reel in Reels) reel.LocalAngle = seconds * DegreesASecond % 360;
    }

    /// <summary>
    /// From speed 1 the taps give 2 and 3, then wrap round to .2, .5 and 1. At a time scale of 0
    /// the tap picks speed 1 instead of the next.
    /// </summary>
    void NextSpeed() => SetSpeed(Time.Scale == 0 ? UsualSpeedIndex : (speedIndex + 1) % timeScaleUpArray.Count);

    void SetSpeed(int index)
    {
        speedIndex = index;
        Time.Scale = timeScaleUpArray[speedIndex];
        TextSpeedUp.Text = timeScaleUpArray[speedIndex].ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// speedIndex is left alone, so going on restores the speed from before the pause.
    /// </summary>
    void SetPaused(bool isPaused)
    {
        Time.Scale = isPaused ? 0 : timeScaleUpArray[speedIndex];
        ButtonGoOn.SceneObject.SetActive(isPaused);
        ButtonPause.SceneObject.SetActive(!isPaused);
    }

    void OpenSettings()
    {
        PauseBehindSettings.Enabled = true;
        UIManager.OpenUIAsync<UIGameSetting>();
    }

    IEnumerator StartToPlayBattleResultHint()
    {
        yield return BeforeResult;
        // The result runs at speed 1 even if the replay ran at 3. The buttons that could change
        // the scale again are hidden next.
        Time.Scale = 1;
        foreach (var button in new[] { ButtonPause, ButtonGoOn, ButtonSpeedUp }) button.SceneObject.SetActive(false);
        foreach (var button in new[] { ButtonShowBattleResult, ButtonLog }) button.SceneObject.SetActive(true);
        BattleResultCtrl.SceneObject.SetActive(true);
        BattleResultCtrl.ShowBattleResultUI();
    }
}

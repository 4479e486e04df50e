using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>
/// The run that the start button has asked for, until its own screen is there. Stamina is paid for it, so it must begin, also when a
/// change of language or a login builds the home screen anew. Any other run that a server holds has been left, and is given up.
/// </summary>
sealed class NextRun : Singleton<NextRun>
{
    const float ReplyPatienceSeconds = 1;
    const float SecondsOfDusk = 1.5f;

    readonly TapPause pause = new(ReplyPatienceSeconds, typeof(ProtoBackpackStartNewBattleRes));

    /// <summary>It has been asked for, and nobody knows yet whether it has begun.</summary>
    bool isAwaited;

    /// <summary>The run before it, if the server hadn't said by then that it has ended.</summary>
    string? unendedBattleId;

    public NextRun()
    {
        ZolmDataResponse.AddCallback<ProtoBackpackStartNewBattleRes>(_ => SetOut());
        ZolmDataResponse.AddCallback<ProtoServerErrorNotifyRes>(_ => isAwaited = false);
    }

    /// <summary>It has begun: dusk falls at home while the battlefield loads.</summary>
    public bool HasBegun { get; private set; }

    static bool IsStarting => UIManager.IsUIOpenOrLoading<UIGameEnter>();

    /// <summary>Each request costs stamina, so while the answer is still to come there is no second one.</summary>
    public bool TryAskFor(int stageCode)
    {
        if (HasBegun || !pause.TryBegin()) return false;
        isAwaited = true;
        unendedBattleId = BackpackDataService.LatestBackpackData is { BattleMode: not "" } unended ? unended.BattleId : null;
        PanelChallengeCtrl.DoStartPVEGame(stageCode.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>Gives up the run that the server holds, unless it is this one. While that is unknown, the server is asked.</summary>
    public void GiveUpAnother()
    {
        if (HasBegun) return;
        var holdsAnother = BackpackDataService.LatestBackpackData is { BattleMode: not "" };
        if (isAwaited) BackpackDataService.SendProtoBackpackDataReq();
        else if (holdsAnother) SocketManager.SendReq(new ProtoBackpackGiveUpOngoingBattleReq());
    }

    /// <summary>Sets out if the server says that it holds this run: a lost link has swallowed the answer.</summary>
    public void HearOf(ProtoBackpackData held)
    {
        if (!isAwaited) return;
        isAwaited = false;
        if (held.BattleMode == "" || held.BattleId == unendedBattleId) return;
        SharedRuns.Follow(held);
        SetOut();
    }

    void SetOut()
    {
        isAwaited = false;

        // The answer may be a repeated one, and the start screen leads into a run by itself.
        if (HasBegun || IsStarting || !UIManager.HasUIOpen<UIGameHome>()) return;
        HasBegun = true;

        // The player may have chosen another tab meanwhile.
        UIGameHome.Instance?.SetMenuStateActive(UIGameHome.MenuHome, showAnimation: false);
        UIManager.Instance.StartTask(Enter());
    }

    IEnumerator Enter()
    {
        try
        {
            var loading = UIManager.Instance.StartTask(BattleScene.Load(BackpackDataService.GetCurrentStageConf().BattleMap));
            yield return new WaitForSeconds(SecondsOfDusk);
            yield return loading;

            // After a login by hand the server is asked whether it still holds the run.
            isAwaited = IsStarting;
            if (isAwaited) yield break;
            yield return UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
            if (!UIManager.HasUIOpen<UIBackPackBattleRoundHome>()) RunExit.CallOff();

            // Only then is the home screen hidden.
            yield return null;
        }
        finally
        {
            HasBegun = false;
        }
    }
}

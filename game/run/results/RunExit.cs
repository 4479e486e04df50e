using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The way home from a run that has ended. It is put on the round home, so a run can end only once.</summary>
sealed class RunExit : Component
{
    const float FadeSeconds = 1;
    const float DawnSeconds = .9f;

    /// <summary>The run is closed and paid for: nothing more may be granted in it.</summary>
    public static bool HasBegun => BWar.Instance.BattleRoundHome?.GetComponent<RunExit>() != null;

    /// <summary>For a run that can't be opened, whatever has failed: the player gets it back with its stamina.</summary>
    public static void CallOff()
    {
        MockBackpackService.backpackService.CallOff(MockDb.getPlayerBackpackData());
        if (BWar.Instance.BattleRoundHome is { } roundHome) Begin(roundHome);
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_run_called_off);
    }

    public static void Begin(UIBackPackBattleRoundHome roundHome)
    {
        UIManager.CloseAllOver(roundHome);
        roundHome.ShowBattleSceneGoneEffect(FadeSeconds);
        var exit = roundHome.SceneObject.AddComponent<RunExit>();
        exit.StartTask(ComeHome());
    }

    static IEnumerator ComeHome()
    {
        var arrival = Time.RealTime + FadeSeconds;
        yield return PanelChallengeCtrl.PreloadOngoingStage();
        while (Time.RealTime < arrival) yield return null;

        // Asked for at the last moment, it would stay open for ever beneath the home screen.
        if (UIManager.HasUIOpen<UIPlayerProfileBattle>()) UIManager.CloseUI<UIPlayerProfileBattle>();
        BWarSceneCtrl.Instance?.OnExitBattle();
        UISystemNotify.Instance?.EndSceneLoaderBlackEffect(DawnSeconds);
        UIManager.OpenUIAsync<UIGameHome>();
        UIManager.CloseUI<UIBackPackBattleRoundHome>();
    }
}

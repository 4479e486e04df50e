namespace Zolm.Logic.Ui.Battle;

/// <summary>The way home from a run that is closed: its screen fades to black while the home screen is prepared.</summary>
static class RunExit
{
    const float FadeSeconds = 1;
    const float DawnSeconds = .9f;

    public static IEnumerator Play(UIBackPackBattleRoundHome roundHome)
    {
        UIManager.CloseAllOver(roundHome);
        roundHome.ShowBattleSceneGoneEffect(FadeSeconds);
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

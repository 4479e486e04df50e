namespace Zolm.Logic.Ui;

/// <summary>From the home page to a run's screen: dusk falls while the battlefield loads.</summary>
static class Departure
{
    public static void Begin(Image dusk)
    {
        dusk.SceneObject.SetActive(true);
        dusk.StopTweens();
        dusk.Alpha = 0;
        dusk.TweenAlpha(1, 2).Eased(Ease.OutQuart);

        // Not on the page: a tab that was pressed before the dusk fell can still hide that, which would end the task.
        dusk.StartTask(EnterRun(dusk));
    }

    static IEnumerator EnterRun(Image dusk)
    {
        var loading = dusk.StartTask(BattleScene.Load(BackpackDataService.GetCurrentStageConf().BattleMap));
        yield return new WaitForSeconds(1.5f);
        yield return loading;
        yield return UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();

        if (UIManager.HasUIOpen<UIBackPackBattleRoundHome>()) yield break;
        dusk.SceneObject.SetActive(false);
        RunExit.CallOff();
    }
}

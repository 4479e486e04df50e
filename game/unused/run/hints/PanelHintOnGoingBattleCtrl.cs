/*
 * Closes on either answer, after giving the run up or opening the run's screen.
 */
namespace Zolm.Logic.Ui;

/// <summary>Asks what to do about a run that was left open.</summary>
public sealed class PanelHintOnGoingBattleCtrl : Component
{
    public Button ButtonGiveUp = null!;
    public Button ButtonContinue = null!;

    public void DoGiveUpGame()
    {
        // Without backpack data, or with an empty battle mode, there is no run to give up and the
        // panel just closes.
        if (BackpackDataService.LatestBackpackData is { BattleMode.Length: > 0 }) CurrentRun.Instance.GiveUp();
        SceneObject.SetActive(false);
    }

    protected override void OnWake()
    {
        ButtonGiveUp.OnTap(DoGiveUpGame);
        ButtonContinue.OnTap(() =>
        {
            UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
            SceneObject.SetActive(false);
        });
    }
}

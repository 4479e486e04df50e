namespace Zolm.Logic.Ui;

/// <summary>Asks on the run's screen whether to face the boss. That screen binds the two answers.</summary>
public sealed class PanelBattleBossChallengeCtrl : Component
{
    public Button ButtonChallengeNormal = null!;
    public Button ButtonChallengeBoss = null!;
    public Button ButtonClose = null!;
    public Label TextHint = null!;

    /// <summary>Left out, the screen that this lies in.</summary>
    public UIBackPackBattleRoundHome? BackPackBattleRoundHome;

    public void ShowBoss(string hint)
    {
        TextHint.Text = hint;
        SceneObject.SetActive(true);
        UiUtil.ShowUIPopAnimation(Transform);
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(() => SceneObject.SetActive(false));
        BackPackBattleRoundHome ??= GetComponentInParent<UIBackPackBattleRoundHome>();
    }
}

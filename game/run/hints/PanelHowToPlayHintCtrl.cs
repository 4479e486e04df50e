namespace Zolm.Logic.Ui.Battle;

/// <summary>The game in three pictures, before the first battle of the first run. Closing it starts the guide.</summary>
public sealed class PanelHowToPlayHintCtrl : RunSubPanel
{
    public Transform root = null!;
    public Button ButtonClose = null!;

    public void Show()
    {
        Open();
        PopIn(root);
        BuriedPointService.Instance.OnBattleHowToPlayShow();
    }

    protected override void OnWake() => ButtonClose.OnTap(() =>
    {
        Hide();
        RoundHome.Guide.Begin();
        BuriedPointService.Instance.OnBattleHowToPlayClose();
    });
}

namespace Zolm.Logic.Ui;

/// <summary>The story before the training battle. It enters the round home without beginning a run, so no screen leads here.</summary>
public sealed class UIBackPackGuideStory : UIPanelLogic
{
    const int TrainingBegun = 10;
    const float SlideLength = 1200;

    public BackPackZhenRongViewCtrl ZhenRongViewCtrl = null!;
    public string showZhenRongId = "guidestoryshow";
    public GuideDialogCtrl DialogCtrl = null!;
    public Transform DialogRect = null!;
    public SceneObject ShowZhenRongGo = null!;
    public Label TextDialog1 = null!;
    public Label? TextDialog2;
    public Label? TextDialog3;
    public GuideClickFingerCtrl ClickFingerCtrl = null!;
    public SceneObject ButtonClickContinueGo = null!;
    public Button ButtonClickGontinue = null!;

    Vector2 dialogOriginalPos;
    string? firstLine;

    public override void OnUIAwake()
    {
        ShowZhenRongGo.SetActive(false);
        dialogOriginalPos = DialogRect.AnchoredPosition;
        HideContinue();
        ButtonClickGontinue.OnTap(OnClickDialog);
    }

    public override void OnUIStart()
    {
        ShowAnimation();
        GameSoundManager.Instance.PlayMusicHomeBgm();
    }

    public void LoadShowZhenRong()
    {
        ShowZhenRongGo.SetActive(true);
        ZhenRongViewCtrl.LoadZhenRong(showZhenRongId, localFile: false);
    }

    public void ShowAnimation() => StartTask(DoAnimation());

    public IEnumerator DoAnimation()
    {
        ClickFingerCtrl.SceneObject.SetActive(false);
        DialogRect.SceneObject.SetActive(true);
        DialogRect.AnchoredPosition = dialogOriginalPos - new Vector2(SlideLength, 0);
        DialogRect.TweenAnchoredPosition(dialogOriginalPos, .35f);

        // Kept, as the typing may happen on this very label.
        DialogCtrl.SetContent(firstLine ??= TextDialog1.Text, showFlyInEffect: false, showContentTypeEffect: true, 1);
        yield return new WaitForSeconds(.45f);

        ButtonClickContinueGo.SetActive(true);
        ClickFingerCtrl.ShowFingerClickHintAnimation(ClickFingerCtrl.Transform.Position);
    }

    public void OnClickDialog()
    {
        HideContinue();
        PlayerClientSetting.SetNewUserGuideStepInServer(PlayerClientSetting.NewUserGuideStepCategoryTrainingBattle, TrainingBegun);
        UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
        UIManager.CloseUI<UIBackPackGuideStory>();
    }

    void HideContinue()
    {
        ButtonClickContinueGo.SetActive(false);
        ClickFingerCtrl.SceneObject.SetActive(false);
    }
}

namespace Zolm.Logic.Ui;

/// <summary>The list behind the home screen's menu button.</summary>
public sealed class PanelFunctionMoreCtrl : Component
{
    public Transform root = null!;
    public Button ButtonClose = null!;
    public Button ButtonSetting = null!;
    public Button ButtonCommunity = null!;
    public Button ButtonAnnouncement = null!;
    public Button ButtonMail = null!;
    public Button ButtonExchangeCode = null!;
    public SceneObject redPointMailGo = null!;

    /// <summary>What the menu button does.</summary>
    public void Open()
    {
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        SceneObject.SetActive(true);
        UiUtil.ShowUIPopAnimation(root);
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(() => SceneObject.SetActive(false));
        ButtonSetting.Opens<UIGameSetting>();
        ButtonCommunity.Opens<UICommunity>();
        ButtonCommunity.SceneObject.SetActive(UICommunity.HasInvitation);
        ButtonAnnouncement.Opens<UIAnnouncement>();
        ButtonMail.Opens<UIMail>();
        ButtonExchangeCode.Opens<UIExchangeCode>();
    }

    protected override void OnEnable() => ShowMailDot();

    protected override void OnUpdate() => ShowMailDot();

    void ShowMailDot() => redPointMailGo.SetActive(MailDataService.Instance.HasRedPointHint());
}

namespace Zolm.Logic.Ui;

/// <summary>Fades the logo in and out, then opens the start screen, which closes this one.</summary>
public sealed class UIGameLogoSplash : UIPanelLogic
{
    const float FadeSeconds = .5f;

    public Image logo = null!;

    public override void OnUIStart()
    {
        logo.GetComponent<MultiImage>()?.SetImageIndex(UIGameSetting.GetLanguageLocaleDropdownIndex());
        logo.Alpha = 0;
        logo.TweenAlpha(1, FadeSeconds).Then(() => logo.TweenAlpha(0, FadeSeconds).Then(() => UIManager.OpenUIAsync<UIGameEnter>()));
    }
}

using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Asks once whether the player enjoys the trip. Either answer leads on to the journey.</summary>
public sealed class UIGameReview : UIPanelLogic
{
    const string JourneyGuide = "1003";

    public Transform rootTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonYes = null!;

    public override void OnUIAwake()
    {
        ButtonClose.OnTap(GoOn);
        ButtonYes.OnTap(() =>
        {
            UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_thanks_for_your_support);
            GoOn();
        });
    }

    public override void OnUIEnable()
    {
        MockDb.ChangePlayer(player => player.AddOpenedFunction(NewFunctionOpenConf.f_game_review));
        PopIn(rootTransform);
    }

    static void GoOn()
    {
        GuideManager.Instance.StartGuideGroup(JourneyGuide);
        UIManager.CloseUI<UIGameReview>();
    }
}

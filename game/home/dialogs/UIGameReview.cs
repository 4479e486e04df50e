using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Asks once whether the player enjoys the trip. Whoever doesn't know the journey is then shown where it is.</summary>
public sealed class UIGameReview : UIPanelLogic
{
    /// <summary>A group of the guide that may follow. The shipped table has none: it would lock the home screen until it is done.</summary>
    const string FollowingGuide = "1003";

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
        UIManager.CloseUI<UIGameReview>();
        GuideManager.Instance.StartGuideGroup(FollowingGuide);
        var knowsJourney = MockDb.GetPlayersBean().BattlePassBasicClaimedList.Count > 0;
        if (UIGameHome.Instance is { } home && !knowsJourney)
            GuideManager.Instance.ShowWeakGuideClickTarget(home.ChallengeCtrl.ButtonJourney.Transform, dirType: 0);
    }
}

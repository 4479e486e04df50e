namespace Zolm.Logic.Ui;

/// <summary>The hero's speech bubble: how many days are left.</summary>
public sealed class PlayerTalkDialogCtrl : Component
{
    public UIObjectPosTrackByWorldObjectCtrl PosTrackByWorldObjectCtrl = null!;
    public SceneObject PlayerTalkInfoRootGo = null!;
    public Label TextPlayerTalkLeftDays = null!;

    /// <summary>The bubble follows this object of the battlefield.</summary>
    public void SetPosTrackTarget(Transform trackPosTransform) => PosTrackByWorldObjectCtrl.trackPosTransform = trackPosTransform;

    public void SetPlayerTalkDataShowState(bool show) => PlayerTalkInfoRootGo.SetActive(show);

    public void UpdatePlayerTalkData(int totalRound, int currentRound, bool hasBoss, bool showAnimation)
    {
        var key = currentRound < totalRound ? LanguageKeysConst.ui_text_hint_left_days_to_survior
            : hasBoss ? LanguageKeysConst.ui_text_hint_boss_coming
            : LanguageKeysConst.ui_text_hint_today_as_last_day;
        TextPlayerTalkLeftDays.Text = LanguageTextManager.GetText(key, totalRound - currentRound + 1) ?? "";
        SetPlayerTalkDataShowState(true);
        if (showAnimation) ShowPlayerTalkAnimation();
    }

    public void ShowPlayerTalkAnimation()
    {
        SetPlayerTalkDataShowState(true);
        var bubble = PlayerTalkInfoRootGo.Transform;
        bubble.StopTweens();
        bubble.LocalScale = Vector3.Zero;
        bubble.TweenScale(1, .35f).Eased(Ease.OutBack);
    }
}

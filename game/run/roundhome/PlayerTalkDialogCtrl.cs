namespace Zolm.Logic.Ui;

/// <summary>The hero's speech bubble: how many days are left.</summary>
public sealed class PlayerTalkDialogCtrl : Component
{
    const float SpokenSeconds = 4;
    const float HushSeconds = .15f;

    public UIObjectPosTrackByWorldObjectCtrl PosTrackByWorldObjectCtrl = null!;
    public SceneObject PlayerTalkInfoRootGo = null!;
    public Label TextPlayerTalkLeftDays = null!;

    float secondsLeft;

    /// <summary>The bubble follows this object of the battlefield.</summary>
    public void SetPosTrackTarget(Transform trackPosTransform) => PosTrackByWorldObjectCtrl.trackPosTransform = trackPosTransform;

    public void SetPlayerTalkDataShowState(bool show)
    {
        PlayerTalkInfoRootGo.SetActive(show);
        (PlayerTalkInfoRootGo.Transform.LocalScale, secondsLeft) = (Vector3.One, SpokenSeconds);
    }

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

    // He speaks and is silent again, or his words would hide the towers behind them all night.
    protected override void OnUpdate()
    {
        if (!PlayerTalkInfoRootGo.ActiveSelf || (secondsLeft -= Time.DeltaTime) > HushSeconds) return;
        PlayerTalkInfoRootGo.Transform.LocalScale = new Vector3(Math.Max(secondsLeft / HushSeconds, 0));
        if (secondsLeft <= 0) PlayerTalkInfoRootGo.SetActive(false);
    }
}

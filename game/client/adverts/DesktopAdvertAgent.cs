namespace Zolm.Logic;

/// <summary>Stands in for an advert service: its "advert" is a notice, always ready, that earns the reward after a second.</summary>
sealed class DesktopAdvertAgent : IAdvertAgent
{
    const float AdvertSeconds = 1;

    bool isShowing;

    public void InitAdv(string advAppId, string appName, string advPlacementId, string userId, bool debug) => LoadRewardAdv();

    public bool ShowRewardAdv()
    {
        if (isShowing) return true;
        isShowing = true;
        Tell("onAdShow:");
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_no_real_advert);
        Timer.Instance.AddTimerTask(AdvertSeconds, Finish);
        return true;
    }

    public void LoadRewardAdv() => Tell("onAdLoadSuccess:");

    static void Tell(string callback) => NativeCodeManager.Instance.OnNativeMessage(callback);

    void Finish()
    {
        isShowing = false;
        Tell("onAdRewardNotify:");
        Tell("onAdClose:");
        LoadRewardAdv();
    }
}

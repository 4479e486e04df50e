namespace Zolm.Logic;

/// <summary>
/// Stands in for an advert service: its "advert" is always ready, and earns the reward after a second. A notice says so once a day.
/// </summary>
sealed class DesktopAdvertAgent : IAdvertAgent
{
    const float AdvertSeconds = 1;

    /// <summary>The preference that holds the day of the last notice.</summary>
    const string NoticeDay = "NoAdvertNoticeDay";

    bool isShowing;

    public void InitAdv(string advAppId, string appName, string advPlacementId, string userId, bool debug) => LoadRewardAdv();

    public bool ShowRewardAdv()
    {
        if (isShowing) return true;
        isShowing = true;
        Tell("onAdShow:");
        TellOnceADay();
        Timer.Instance.AddTimerTask(AdvertSeconds, Finish);
        return true;
    }

    public void LoadRewardAdv() => Tell("onAdLoadSuccess:");

    static void Tell(string callback) => NativeCodeManager.Instance.OnNativeMessage(callback);

    // Never over a fight, which goes on below it.
    static void TellOnceADay()
    {
        if (BWar.Instance.battling || Preferences.GetInt(NoticeDay) == DateUtil.dayInt()) return;
        Preferences.SetInt(NoticeDay, DateUtil.dayInt());
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_no_real_advert);
    }

    void Finish()
    {
        isShowing = false;
        Tell("onAdRewardNotify:");
        Tell("onAdClose:");
        LoadRewardAdv();
    }
}

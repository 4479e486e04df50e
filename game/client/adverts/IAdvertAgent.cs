namespace Zolm.Logic;

/// <summary>
/// What the game needs of an advert service. It answers through <see cref="NativeCodeManager.OnNativeMessage"/>, on the main thread:
/// "onAdLoadSuccess:", "onAdLoadFailure:", "onAdShow:", "onAdBarClick:", "onAdRewardNotify:" and "onAdClose:".
/// </summary>
public interface IAdvertAgent
{
    void InitAdv(string advAppId, string appName, string advPlacementId, string userId, bool debug);

    /// <summary>False when no advert is ready.</summary>
    bool ShowRewardAdv();

    void LoadRewardAdv();
}

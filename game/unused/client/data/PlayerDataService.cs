/*
 * Looks up running activities by type and keeps two flags in Preferences. An activity whose code
 * has no row matches no type. The flags are only ever set to 1 here.
 */
namespace Zolm.Logic;

public sealed partial class PlayerDataService
{
    /// <summary>
    /// Flags already stored are found by this exact text, so changing it would make them read as
    /// unset.
    /// </summary>
    const string RealNameVerifiedKey = "FinishRealNameVerify";

    const string PrivacyGuideFinishedKey = "FinishPrivacyGuide";

    /// <summary>The first running activity of that <see cref="ActivityType"/>, or null.</summary>
    public static ProtoActivityData? GetOpenActivityData(int activityType) => ActivityDataDict.Values.FirstOrDefault(activity =>
        activity.Running && ActivityConfTable.Instance.GetRecord(activity.Code)?.ActivityTypeValue == (ActivityType)activityType);

    public static bool IsDoubleCupsActivityOpen() => GetOpenActivityData((int)ActivityType.DoubleCups) != null;

    public int GetFinishRealNameVerifyValue() => Preferences.GetInt(RealNameVerifiedKey);

    public void SetFinishRealNameVerifyValue() => Preferences.SetInt(RealNameVerifiedKey, 1);

    public int GetFinishPrivacyGuideValue() => Preferences.GetInt(PrivacyGuideFinishedKey);

    public void SetFinishPrivacyGuideValue() => Preferences.SetInt(PrivacyGuideFinishedKey, 1);
}

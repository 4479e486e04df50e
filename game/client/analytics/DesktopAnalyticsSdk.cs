namespace Zolm.Logic;

/// <summary>Stands in for an analytics service. Nothing leaves the device; the debug log names each report, never its device id.</summary>
sealed class DesktopAnalyticsSdk : IAnalyticsSdk
{
    public void Start(string appId, string channel, string deviceId) => LogUtil.Debug($"Analytics: start on {channel}");

    public void Register(string profileId, AnalyticsProfile profile) => LogUtil.Debug("Analytics: register");

    public void Login(string profileId, AnalyticsProfile profile) => LogUtil.Debug("Analytics: login");

    public void UpdateProfile(AnalyticsProfile profile) => LogUtil.Debug("Analytics: profile");

    public void SendEvent(string name, IReadOnlyDictionary<string, object> parameters) => LogUtil.Debug($"Analytics: {name}");
}

namespace Zolm.Logic;

/// <summary>
/// The game's analytics reports. Each goes out in the next frame, in the order of making, and none fails towards its caller.
/// This file holds the account and the sending; the one beside it lists the reports.
/// </summary>
public sealed partial class BuriedPointService : SingletonComponent<BuriedPointService>
{
    // Set on the boot scene, since the first reports are made before the app properties have loaded.
    public string AnalyticsAppIdDefault = "";
    public string AnalyticsAppIdQuelmo = "";
    public string AnalyticsAppIdOverseaPureIAARQTB = "";
    public string AnalyticsAppIdGooglePureIAAPVDM = "";

    public string AnalyticsAppId => Channel switch
    {
        AppReleaseChannelType.Quelmo => AnalyticsAppIdQuelmo,
        AppReleaseChannelType.OverseaPureIAARQTB => AnalyticsAppIdOverseaPureIAARQTB,
        AppReleaseChannelType.GooglePureIAAPVDM => AnalyticsAppIdGooglePureIAAPVDM,
        _ => AnalyticsAppIdDefault,
    };

    static AppReleaseChannelType Channel => Enum.Parse<AppReleaseChannelType>(AppChannelConst.ChannelId);

    public void InitSdk() => AnalyticsSdkService.InitSdk(AnalyticsAppId);

    protected override void OnWake() => SceneObject.KeepAcrossScenes();

    protected override void OnStart() => InitSdk();

    static IEnumerator InNextFrame(Action send)
    {
        yield return null;
        send();
    }

    void Report(string name, params (string Key, object Value)[] parameters) =>
        Later(() => AnalyticsSdkService.SendDeviceEvent(name, parameters));

    void Later(Action send)
    {
        if (!World.Current.IsQuitting) StartTask(InNextFrame(send));
    }
}

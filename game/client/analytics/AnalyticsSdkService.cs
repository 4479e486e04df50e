namespace Zolm.Logic;

/// <summary>Hands reports to the analytics service at once. The game reports through <see cref="BuriedPointService"/>.</summary>
public static class AnalyticsSdkService
{
    static readonly PerWorld<IAnalyticsSdk> sdk = new(() => new DesktopAnalyticsSdk());

    /// <summary>A build with a real service sets it before the first frame.</summary>
    public static ref IAnalyticsSdk Sdk => ref sdk.Value;

    public static void InitSdk(string appId)
    {
        EngineLog.Info("The analytics SDK starts");
        var channel = AppChannelConst.ChannelId;
        if (AppSetting.Instance?.SubChannle is { Length: > 0 } subChannel) channel += $"_{subChannel}";
        Sdk.Start(appId, channel, DeviceUtil.GetDeviceID());
    }

    public static void Register() => Sdk.Register(DeviceUtil.GetDeviceID(), AnalyticsProfile.OfPlayer());

    public static void Login() => Sdk.Login(DeviceUtil.GetDeviceID(), AnalyticsProfile.OfPlayer());

    public static void UpdateProfile() => Sdk.UpdateProfile(AnalyticsProfile.OfPlayer());

    /// <summary>Sends an event with the device id and these parameters.</summary>
    public static void SendDeviceEvent(string name, params (string Key, object Value)[] parameters) =>
        SendEvent(name, [("deviceId", DeviceUtil.GetDeviceID()), .. parameters]);

    public static void SendEvent(string name, params (string Key, object Value)[] parameters) =>
        Sdk.SendEvent(name, parameters.ToDictionary());
}

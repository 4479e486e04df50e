namespace Velk.Asset;

/// <summary>The release channels. A channel's id is the name of its value.</summary>
public enum AppReleaseChannelType
{
    Center = 0,
    MockProd = 1,
    LocalDev = 2,
    TapTap = 3,
    QuelmoUat = 4,
    Quelmo = 5,
    OverseaPureIAARQTB = 6,
    GooglePureIAAPVDM = 7,
    QuickSdk = 8,
}

public static class ZolmBuildSetting
{
    /// <summary>The channel whose properties are the defaults of all others.</summary>
    public const string OfficialChannelId = nameof(AppReleaseChannelType.Center);
}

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
    /// <summary>What the name of each channel's table begins with.</summary>
    public const string GAME_CHANNEL_DATA_TABLE_PREFIX = "GameChannelProperty";

    public const string ChannelIdKey = nameof(ChannelIdKey);

    /// <summary>The channel whose properties are the defaults of all others.</summary>
    public const string OfficialChannelId = nameof(AppReleaseChannelType.Center);
}

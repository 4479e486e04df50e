namespace Zolm.Asset;

public static class AppChannelConst
{
    /// <summary>The release channel of this build.</summary>
    public const string ChannelId = nameof(AppReleaseChannelType.QuickSdk);
}

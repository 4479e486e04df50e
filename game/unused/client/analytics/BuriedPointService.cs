/*
 * Picks a token by release channel; the service counts as enabled only with both its flag and a
 * token.
 */
namespace Zolm.Logic;

public sealed partial class BuriedPointService
{
    public string AdjustAppTokenOverseaPureIAARQTB = "";
    public string AdjustAppTokenGooglePureIAAPVDM = "";
    public bool _enableAdjust;

    /// <summary>For an attribution service, which this build doesn't have.</summary>
    public string? AdjustAppToken => Channel switch
    {
        AppReleaseChannelType.OverseaPureIAARQTB => AdjustAppTokenOverseaPureIAARQTB,
        AppReleaseChannelType.GooglePureIAAPVDM => AdjustAppTokenGooglePureIAAPVDM,
        _ => null,
    };

    public static bool IsChannelPVDM() => Channel == AppReleaseChannelType.GooglePureIAAPVDM;

    /// <summary>
    /// On a channel without a token of its own AdjustAppToken is null, so the flag alone isn't
    /// enough.
    /// </summary>
    public bool IsAdjustEnable() => _enableAdjust && !string.IsNullOrEmpty(AdjustAppToken);
}

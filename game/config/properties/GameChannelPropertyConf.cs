/*
 * Defines the row form that the channels' property tables share, and the names under which code
 * asks for settings. AppPropertyProvider copies the rows into AppProperty, where a row of this
 * build's channel replaces the official channel's whole row of that name.
 */
namespace zolm.confapi;

/// <summary>A setting that differs between release channels; its reader picks one of the three values.</summary>
public class GameChannelPropertyConf : KeyAbleConf<string>
{
    /// <summary>
    /// The text equals the identifier, so renaming a constant also changes the key that must stand
    /// in the files.
    /// </summary>
    public const string AssetBundleHotUpdateURL = nameof(AssetBundleHotUpdateURL);
    public const string AssetBundleHotUpdateURLOfOrigin = nameof(AssetBundleHotUpdateURLOfOrigin);
    public const string APKUpdateURL = nameof(APKUpdateURL);
    public const string LoginServerURL = nameof(LoginServerURL);
    public const string PrivacyUrl = nameof(PrivacyUrl);
    public const string CommunityInviteUrl = nameof(CommunityInviteUrl);
    public const string SubChannel = nameof(SubChannel);
    public const string EnablePureIAA = nameof(EnablePureIAA);
    public const string ToponDebugMode = nameof(ToponDebugMode);
    public const string ToponSdkAppIdTest = nameof(ToponSdkAppIdTest);
    public const string ToponSdkKeyTest = nameof(ToponSdkKeyTest);
    public const string ToponPlacementIdTest = nameof(ToponPlacementIdTest);
    public const string ToponSdkAppIdProd = nameof(ToponSdkAppIdProd);
    public const string ToponSdkKeyProd = nameof(ToponSdkKeyProd);
    public const string ToponPlacementIdProd = nameof(ToponPlacementIdProd);

    public string Name = "";
    public string StringValue = "";
    /// <summary>
    /// A column left out is copied as 0, and GetInt then returns that 0, not its fallback.
    /// </summary>
    public int IntValue;
    public float FloatValue;
    public string Comments = "";

    public override string GetConfKey() => Name;
}

namespace Zolm.AssetPatch;

/// <summary>The app properties that say where updates come from.</summary>
public static class AssetPatchPropertyConst
{
    public const string AssetBundleHotUpdateURL = GameChannelPropertyConf.AssetBundleHotUpdateURL;
    public const string APKUpdateURL = GameChannelPropertyConf.APKUpdateURL;
}

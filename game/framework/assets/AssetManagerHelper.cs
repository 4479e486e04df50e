namespace Velk.Asset;

/// <summary>The names by which the asset manager finds its first files.</summary>
public static partial class AssetManagerHelper
{
    /// <summary>The map, with lines "asset path,bundle name": the one asset that is found without it.</summary>
    public const string AssetBundleLoadMapFileName = "assetbundlelist.csv";

    public const string AssetBundleLoadMapFileAssetBundleName = "assetbundlelist" + VelkDef.AssetBundleExt;

    /// <summary>Names both the bundle folder and, inside it, the manifest's file.</summary>
    public static string BuildPlatformName => GetBuildPlatformName();

    public static string GetBuildPlatformName() => Platform.BundlePlatform;
}

/// <summary>Folder names and extensions of the bundle set.</summary>
public static partial class VelkDef
{
    public const string AssetBundleExt = ".assetbundle";
    public const string StreamingBundlesFolderName = "Bundles";
}

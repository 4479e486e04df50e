namespace Velk.Asset;

/// <summary>The names by which the asset manager finds its first files.</summary>
public static partial class AssetManagerHelper
{
    /// <summary>The map, with lines "asset path,bundle name": the one asset that is found without it.</summary>
    public const string AssetBundleLoadMapFileName = "assetbundlelist.csv";

    public const string AssetBundleLoadMapFileAssetBundleName = "assetbundlelist" + VelkDef.AssetBundleExt;

    /// <summary>A version server may hold bundle folders of these names, too; no desktop build reads them.</summary>
    public const string BuildPlatformNameAndroid = "Android";

    /// <inheritdoc cref="BuildPlatformNameAndroid"/>
    public const string BuildPlatformNameIOS = "iOS";

    /// <summary>Names both the bundle folder and, inside it, the manifest's file.</summary>
    public static string BuildPlatformName => GetBuildPlatformName();

    public static string GetBuildPlatformName() => Platform.BundlePlatform;
}

/// <summary>Folder names and extensions of the bundle set.</summary>
public static class VelkDef
{
    public const string ResourcesBuildDir = "BundleResources";
    public const string AssetBundleExt = ".assetbundle";
    public const string StreamingBundlesFolderName = "Bundles";
    public const string LuaFileExt = ".lua";

    public static readonly IReadOnlyList<string> LuaFileRootDirList =
        ["Assets/BundleResources/lua/hotfix", "Assets/BundleResources/lua/logic", "Assets/BundleResources/lua/confdatagen"];
}

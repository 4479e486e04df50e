namespace Velk.Asset;

public static partial class AssetManagerHelper
{
    /// <summary>A version server may hold bundle folders of these names, too; no desktop build reads them.</summary>
    public const string BuildPlatformNameAndroid = "Android";

    /// <inheritdoc cref="BuildPlatformNameAndroid"/>
    public const string BuildPlatformNameIOS = "iOS";

    public static bool IsIPhonePlatform() => BuildPlatformName == BuildPlatformNameIOS;
}

public static partial class VelkDef
{
    public const string ResourcesBuildDir = "BundleResources";
    public const string LuaFileExt = ".lua";

    public static readonly IReadOnlyList<string> LuaFileRootDirList =
        ["Assets/BundleResources/lua/hotfix", "Assets/BundleResources/lua/logic", "Assets/BundleResources/lua/confdatagen"];
}

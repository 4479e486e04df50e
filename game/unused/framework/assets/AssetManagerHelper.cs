namespace Velk.Asset;

public static partial class AssetManagerHelper
{
    public static bool IsIPhonePlatform() => BuildPlatformName == BuildPlatformNameIOS;
}

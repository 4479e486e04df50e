namespace Velk.Asset;

public sealed partial class AssetManager
{
    public const string LuaAssetIndex = VelkDef.LuaFileExt;

    public static List<string> GetLuaAssets() => [.. AssetbundleLoadMap.Value.Keys.Where(asset => asset.Contains(LuaAssetIndex))];

    public static List<string> convertToLineStringList(byte[] bytes) => GameUtil.convertToLineStringList(bytes);

    public static void DumpDebugStatLog()
    {
        EngineLog.Info($"DumpDebugStatLog >> {typeof(AssetManager).FullName}");
        ResourceLoaderManager.DumpLoaderRefInfo();
    }
}

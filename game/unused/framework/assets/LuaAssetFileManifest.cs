namespace Velk.Asset;

/// <summary>A script's index name and the path of its asset.</summary>
public sealed class LuaAssetFileIndex
{
    public string fileIndex = "";
    public string assetFilePath = "";

    public override string ToString() => $"fileIndex = {fileIndex}, assetFilePath = {assetFilePath}";
}

/// <summary>Finds script files by their index names. The game has no interpreter for them.</summary>
public sealed class LuaAssetFileManifest
{
    public const string FileName = "lua_assetfile_manifest.json";

    public List<LuaAssetFileIndex> fileIndexList = [];

    Dictionary<string, LuaAssetFileIndex>? entriesByIndex;

    /// <summary>None: the game has no script files.</summary>
    public static LuaAssetFileManifest? Instance => null;

    public static LuaAssetFileManifest BuildLuaAssetFileManifest(IReadOnlyDictionary<string, string> dict) =>
        new() { fileIndexList = [.. dict.Select(pair => new LuaAssetFileIndex { fileIndex = pair.Key, assetFilePath = pair.Value })] };

    /// <summary>The entry of an index name, or none. The first call fixes what later ones find.</summary>
    public LuaAssetFileIndex? GetLuaAssetFileIndex(string fileIndex) =>
        (entriesByIndex ??= fileIndexList.ToDictionary(entry => entry.fileIndex)).GetValueOrDefault(fileIndex);

    public string? GetLuaAssetFilePath(string luaFileIndex) => GetLuaAssetFileIndex(luaFileIndex)?.assetFilePath;
}

namespace Velk.Asset;

public static partial class StringCacher
{
    public static string GetLuaExtFileIndex(string luaFileIndex) =>
        luaFileIndex.EndsWith(VelkDef.LuaFileExt, StringComparison.Ordinal) ? luaFileIndex : luaFileIndex + VelkDef.LuaFileExt;
}

namespace Velk.Asset;

public sealed partial class AssetManager
{
    /// <inheritdoc cref="RootPathPersistentString"/>
    public static string RootPathPersistent => RootPathPersistentString;

    /// <summary>Reads a whole file that others may be writing.</summary>
    public static byte[] ReadAllBytes(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    public static byte[] LoadSyncFromStreamingAssets(string path) => ReadAllBytes(RootPathStreaming + path);
}

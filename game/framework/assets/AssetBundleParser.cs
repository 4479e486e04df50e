namespace Velk.Asset;

/// <summary>Turns the bytes of a bundle file into an open bundle.</summary>
public static class AssetBundleParser
{
    /// <summary>If set, turns a file's name and bytes into the bytes to parse.</summary>
    public static Func<string, byte[], byte[]>? BundleBytesFilter { get; set; }

    /// <summary>Gives none for bytes that are no bundle. Only the table of contents is read, so there is nothing to wait for.</summary>
    public static Bundle? Parse(string relativePath, byte[] bytes) =>
        Bundle.FromBytes(BundleBytesFilter?.Invoke(relativePath, bytes) ?? bytes);
}

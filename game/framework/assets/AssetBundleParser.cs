namespace Velk.Asset;

/// <summary>Turns the bytes of a bundle file into an open bundle.</summary>
public static class AssetBundleParser
{
    static readonly PerWorld<Func<string, byte[], byte[]>?> bundleBytesFilter = new();

    /// <summary>If set, turns a file's name and bytes into the bytes to parse.</summary>
    public static ref Func<string, byte[], byte[]>? BundleBytesFilter => ref bundleBytesFilter.Value;

    /// <summary>
    /// Opens a shipped file where it lies, so that only what is in use takes up memory. Gives none for a patched file, whose folder
    /// can be replaced while the game runs, and for one that must pass the filter: their bytes are to be parsed.
    /// </summary>
    public static Bundle? OpenShipped(string relativePath)
    {
        var place = AssetManager.GetResourceFullPath(relativePath, sync: true, out var file);
        return place == AssetManager.GetResourceFullPathType.InApp && BundleBytesFilter == null
            ? Bundle.Open(AssetManager.PathOfFileUrl(file!))
            : null;
    }

    /// <summary>Gives none for bytes that are no bundle. Only the table of contents is read, so there is nothing to wait for.</summary>
    public static Bundle? Parse(string relativePath, byte[] bytes) =>
        Bundle.FromBytes(BundleBytesFilter?.Invoke(relativePath, bytes) ?? bytes);
}

namespace Velk.Asset;

/// <summary>Keeps lower-cased paths, so that asking again for a loaded asset makes no new text.</summary>
public static partial class StringCacher
{
    static readonly PerWorld<Dictionary<string, string>> LowerDictionary = new(() => []);

    public static string GetLowerString(string text) =>
        LowerDictionary.Value.TryGetValue(text, out var lower) ? lower : LowerDictionary.Value[text] = text.ToLowerInvariant();

    // These three aren't kept: each is asked for once a bundle, and the folders belong to the world that runs.
    public static string GetAssetLookupPath(string path) => $"{VelkDef.StreamingBundlesFolderName}/{AssetManager.BuildPlatformName}/{path}";

    public static string GetStreamingResourceAbsoluteURL(string path) => AssetManager.RootUrlStreaming + path;

    public static string GetPersistentResourceAbsoluteURL(string path) => AssetManager.RootUrlPersistent + path;
}

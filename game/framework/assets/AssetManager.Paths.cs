namespace Velk.Asset;

/// <summary>Which copy of a bundle file is read when both the package and the hot update have one.</summary>
public enum ResourcePathPriorityType
{
    Invalid = 0,
    InAppPathPriority = 1,
    PersistentDataPathPriority = 2,
}

public sealed partial class AssetManager
{
    /// <summary>What follows it is a literal path: nothing in it is escaped, and it may begin with a slash of its own.</summary>
    const string FileProtoPrefix = "file:///";

    static readonly PerWorld<ResourcePathPriorityType> Priority = new(ResourcePathPriorityType.PersistentDataPathPriority);

    public enum GetResourceFullPathType
    {
        Invalid = 0,
        InApp = 1,
        InDocument = 2,
    }

    public static string BuildPlatformName => AssetManagerHelper.BuildPlatformName;

    /// <summary>The folder of what ships with the program, ending in "/".</summary>
    public static string RootPathStreaming => AsRoot(Platform.Current.ShippedFolder);

    /// <summary>The folder of the player's data, ending in "/".</summary>
    public static string RootPathPersistentString => AsRoot(Platform.Current.PersistentFolder);

    public static string RootUrlStreaming => FileProtoPrefix + RootPathStreaming;

    public static string RootUrlPersistent => FileProtoPrefix + RootPathPersistentString;

    /// <summary>Finds a bundle file: the hot update's copy if there is one and it has priority, else the shipped one.</summary>
    /// <param name="url">The file's name.</param>
    /// <param name="sync">Gives the hot update's copy as a path instead of a URL.</param>
    /// <param name="fullPath">Where it lies. The shipped copy is not tested for existence.</param>
    public static GetResourceFullPathType GetResourceFullPath(string? url, bool sync, out string? fullPath)
    {
        if (string.IsNullOrEmpty(url))
        {
            EngineLog.Error("尝试获取一个空的资源路径！");
            fullPath = null;
            return GetResourceFullPathType.Invalid;
        }

        var patched = GetPersistentAssetAbsoluteFilePath(url);
        if (Priority.Value == ResourcePathPriorityType.PersistentDataPathPriority && File.Exists(patched))
        {
            fullPath = sync ? patched : GetPersistentAssetAbsoluteURL(url);
            return GetResourceFullPathType.InDocument;
        }
        fullPath = GetStreamingAssetAbsoluteURL(url);
        return GetResourceFullPathType.InApp;
    }

    /// <summary>The name of an asset inside its bundle.</summary>
    public static string GetAssetRelativePath(string path) => Bundle.AssetRoot + StringCacher.GetLowerString(path);

    /// <summary>The place of a bundle file below either data folder, and below the version server's address.</summary>
    public static string GetAssetLookupPath(string name) => StringCacher.GetAssetLookupPath(name);

    /// <summary>The URL of a path below the player's folder, or below the shipped one.</summary>
    public static string GetResourceAbsoluteURL(string path, bool persistent) =>
        persistent ? StringCacher.GetPersistentResourceAbsoluteURL(path) : StringCacher.GetStreamingResourceAbsoluteURL(path);

    public static string GetStreamingAssetAbsoluteURL(string name) => GetResourceAbsoluteURL(GetAssetLookupPath(name), persistent: false);

    public static string GetStreamingAssetAbsoluteFilePath(string name) => RootPathStreaming + GetAssetLookupPath(name);

    public static string GetPersistentAssetAbsoluteURL(string name) => GetResourceAbsoluteURL(GetAssetLookupPath(name), persistent: true);

    public static string GetPersistentAssetAbsoluteFilePath(string name) => RootPathPersistentString + GetAssetLookupPath(name);

    public static string GetPersistentAssetAbsoluteFileRootDir() => GetPersistentAssetAbsoluteFilePath("").TrimEnd('/');

    internal static string PathOfFileUrl(string url) => url.StartsWith(FileProtoPrefix) ? url[FileProtoPrefix.Length..] : url;

    static string AsRoot(string folder) => folder.Replace('\\', '/').TrimEnd('/') + "/";
}

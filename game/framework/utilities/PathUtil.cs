using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Velk.Util;

/// <summary>Checksums, JSON files, names of files, and walks over folders.</summary>
public static class PathUtil
{
    // Version files are hashed as they are written, so their form must be the same on every system.
    static readonly JsonSerializerOptions FileJson = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        WriteIndented = true,
        IndentSize = 4,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>32 upper-case hexadecimal digits; "" for a file that is missing or can't be read.</summary>
    public static string GetFileMd5(string path)
    {
        if (!File.Exists(path)) return "";
        try
        {
            using var file = File.OpenRead(path);
            return Convert.ToHexString(MD5.HashData(file));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogUtil.Error("get {0} hash error : {1}", path, failure.Message);
            return "";
        }
    }

    [Offered] public static string GetStringMd5(string source) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(source)));

    /// <summary>The bytes that <see cref="SaveObjectToJsonFile"/> writes: indented UTF-8 without a byte-order mark.</summary>
    public static byte[] ToJsonBytes(object obj) => JsonSerializer.SerializeToUtf8Bytes(obj, FileJson);

    /// <summary>Replaces the file in one step, so that a crash leaves the old content or the new.</summary>
    public static void SaveObjectToJsonFile(object obj, string path) => SafeFile.Write(path, ToJsonBytes(obj), keepPrevious: false);

    /// <summary>Null for a file that is missing, unreadable or damaged.</summary>
    public static object? LoadObjectFromJsonFile(Type type, string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllText(path), type, FileJson);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            EngineLog.Warning($"{path} counts as missing: {failure.Message}");
            return null;
        }
    }

    /// <summary>The extension includes its dot. A path with a backslash comes back with nothing but backslashes.</summary>
    [Offered]
    public static string ChangeExtension(string path, string ext)
    {
        var slashed = path.Replace('\\', '/');
        if (!Path.HasExtension(slashed)) return path + ext;
        var changed = slashed[..slashed.LastIndexOf('.')] + ext;
        return path.Contains('\\') ? changed.Replace('/', '\\') : changed;
    }

    [Offered]
    public static void CopyFileToDestFile(string filePath, string destPath)
    {
        EngineLog.Info($"{filePath} => {destPath}");
        File.Copy(filePath, destPath, overwrite: true);
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(path)) File.Delete(path);
    }

    public static void DeleteDirectory(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    /// <summary>Empties the folder, if there is one.</summary>
    [Offered]
    public static void ClearDirectory(string path)
    {
        if (!Directory.Exists(path)) return;
        DeleteDirectory(path);
        Directory.CreateDirectory(path);
    }

    /// <summary>Makes the folder, or the file's folder, with all above it.</summary>
    [Offered]
    public static void CheckPathLinuxStyle(string path, bool isFile)
    {
        if ((isFile ? Path.GetDirectoryName(path) : path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
    }

    /// <summary>The name of the folder that holds the path, or of the one that many levels above.</summary>
    [Offered]
    public static string GetDirectoryName(string path, int upCount) => upCount > 0
        ? GetDirectoryName(Path.GetDirectoryName(path) ?? "", upCount - 1)
        : Path.GetFileName(Path.GetDirectoryName(path) ?? "");

    /// <summary>The files and folders in a folder of the shipped data.</summary>
    [Offered]
    public static string[] FindDirectory(string path) => Directory.GetFileSystemEntries($"{Platform.Current.ShippedFolder}/{path}");

    /// <summary>Adds the files in and below the folder that have one of the extensions, or all when none is given.</summary>
    public static void RecursiveFile(string path, List<string> fileList, IReadOnlyCollection<string>? exts = null) =>
        Collect(path, fileList, file => exts is not { Count: > 0 } || exts.Contains(ExtensionOf(file)), _ => true);

    [Offered]
    public static void RecursiveFile(IEnumerable<string> paths, List<string> fileList, IReadOnlyCollection<string>? exts = null)
    {
        foreach (var path in paths)
        {
            EngineLog.Info($"{Directory.Exists(path)}  {path}");
            RecursiveFile(path, fileList, exts);
        }
    }

    /// <summary>Adds the files in and below the folder, but for hidden ones and the given extensions and folders.</summary>
    [Offered]
    public static void RecursiveFileFilter(
        string path, List<string> fileList, IReadOnlyCollection<string>? filterexts, IReadOnlyCollection<string>? filterFolderNames)
    {
        bool TakesFile(string name) => !name.StartsWith('.') && filterexts?.Contains(ExtensionOf(name)) != true;
        bool EntersFolder(string name) => !name.StartsWith('.') && filterFolderNames?.Contains(name.ToLowerInvariant()) != true;
        Collect(path, fileList, TakesFile, EntersFolder);
    }

    /// <summary>Adds the full paths of the folders of that name.</summary>
    public static void FindFolder(List<string> list, string path, string folderName, bool stopChild)
    {
        var folder = new DirectoryInfo(path);
        if (folder.Name == folderName)
        {
            list.Add(folder.FullName);
            if (stopChild) return;
        }
        foreach (var child in Directory.GetDirectories(path)) FindFolder(list, child, folderName, stopChild);
    }

    /// <summary>The files in and below all folders of that name.</summary>
    [Offered]
    public static List<string> GetAllFolderFiels(string rootPath, string folderName, IReadOnlyCollection<string>? exts = null)
    {
        List<string> folders = [];
        List<string> files = [];
        FindFolder(folders, rootPath, folderName, stopChild: true);
        foreach (var folder in folders) RecursiveFile(folder, files, exts);
        return files;
    }

    static string ExtensionOf(string file) => Path.GetExtension(file).ToLowerInvariant();

    static void Collect(string path, List<string> files, Func<string, bool> takesFile, Func<string, bool> entersFolder)
    {
        if (!Directory.Exists(path)) return;
        foreach (var file in Directory.GetFiles(path))
            if (Path.GetFileName(file) is not ".DS_Store" and var name && takesFile(name)) files.Add(file.Replace('\\', '/'));
        foreach (var folder in Directory.GetDirectories(path))
            if (entersFolder(Path.GetFileName(folder))) Collect(folder, files, takesFile, entersFolder);
    }
}

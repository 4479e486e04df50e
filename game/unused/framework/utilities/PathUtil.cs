using System.Security.Cryptography;
using System.Text;

namespace Velk.Util;

public static partial class PathUtil
{
    public static string GetStringMd5(string source) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(source)));

    /// <summary>The extension includes its dot. A path with a backslash comes back with nothing but backslashes.</summary>
    public static string ChangeExtension(string path, string ext)
    {
        var slashed = path.Replace('\\', '/');
        if (!Path.HasExtension(slashed)) return path + ext;
        var changed = slashed[..slashed.LastIndexOf('.')] + ext;
        return path.Contains('\\') ? changed.Replace('/', '\\') : changed;
    }

    public static void CopyFileToDestFile(string filePath, string destPath)
    {
        EngineLog.Info($"{filePath} => {destPath}");
        File.Copy(filePath, destPath, overwrite: true);
    }

    /// <summary>Empties the folder, if there is one.</summary>
    public static void ClearDirectory(string path)
    {
        if (!Directory.Exists(path)) return;
        DeleteDirectory(path);
        Directory.CreateDirectory(path);
    }

    /// <summary>Makes the folder, or the file's folder, with all above it.</summary>
    public static void CheckPathLinuxStyle(string path, bool isFile)
    {
        if ((isFile ? Path.GetDirectoryName(path) : path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
    }

    /// <summary>The name of the folder that holds the path, or of the one that many levels above.</summary>
    public static string GetDirectoryName(string path, int upCount) => upCount > 0
        ? GetDirectoryName(Path.GetDirectoryName(path) ?? "", upCount - 1)
        : Path.GetFileName(Path.GetDirectoryName(path) ?? "");

    /// <summary>The files and folders in a folder of the shipped data.</summary>
    public static string[] FindDirectory(string path) => Directory.GetFileSystemEntries($"{Platform.Current.ShippedFolder}/{path}");

    /// <summary>Adds the files in and below the folder that have one of the extensions, or all when none is given.</summary>
    public static void RecursiveFile(string path, List<string> fileList, IReadOnlyCollection<string>? exts = null) =>
        Collect(path, fileList, file => exts is not { Count: > 0 } || exts.Contains(ExtensionOf(file)), _ => true);

    public static void RecursiveFile(IEnumerable<string> paths, List<string> fileList, IReadOnlyCollection<string>? exts = null)
    {
        foreach (var path in paths)
        {
            EngineLog.Info($"{Directory.Exists(path)}  {path}");
            RecursiveFile(path, fileList, exts);
        }
    }

    /// <summary>Adds the files in and below the folder, but for hidden ones and the given extensions and folders.</summary>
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

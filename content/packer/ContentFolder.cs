namespace Pip.Content;

/// <summary>The folder <c>content/</c>. Paths are relative to it and use "/".</summary>
public sealed class ContentFolder(string root)
{
    /// <summary>A build without the code in the folders called "unused" does without all else in them.</summary>
    public static readonly bool HasUnused = Subclasses.Of<TemplateMaker>().Count > 0;

    public string FullPath(string path) => Path.Combine(root, path);

    public string ReadText(string path) => File.ReadAllText(FullPath(path));

    public byte[] ReadBytes(string path) => File.ReadAllBytes(FullPath(path));

    /// <summary>The file itself, or all files below a folder in a fixed order.</summary>
    public IEnumerable<string> Files(string path, string pattern = "*")
    {
        if (File.Exists(FullPath(path))) return [path];
        if (!Directory.Exists(FullPath(path))) return [];
        return Directory.EnumerateFiles(FullPath(path), pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Where(file => HasUnused || !file.Contains("/unused/"))
            .Order(StringComparer.Ordinal);
    }
}

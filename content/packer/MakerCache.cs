using System.Security.Cryptography;
using System.Text;

namespace Pip.Content;

/// <summary>Keeps what each maker made as plain files, which also lets a person look at them.</summary>
sealed class MakerCache(ContentFolder content, string folder)
{
    public List<AssetFile> AssetsOf(AssetMaker maker) => AssetsOf(maker.GetType().Name, maker.Inputs, [], () => maker.Make(content));

    /// <summary>What is made from files of the content and from other assets; it is made anew only when one of them has changed.</summary>
    public List<AssetFile> AssetsOf(string name, IEnumerable<string> inputs, List<AssetFile> sources, Func<IEnumerable<AssetFile>> make)
    {
        var home = Path.Combine(folder, name);
        var stampFile = home + ".stamp";
        var stamp = StampOf(name, inputs, sources);
        if (Directory.Exists(home) && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
        {
            var kept = new ContentFolder(home);
            return [.. kept.Files(".").Select(path => new AssetFile(path, kept.ReadBytes(path)))];
        }

        var assets = make().ToList();
        if (File.Exists(stampFile)) File.Delete(stampFile); // or a build that is cut off would leave half a folder under a good stamp
        if (Directory.Exists(home)) Directory.Delete(home, recursive: true);
        Directory.CreateDirectory(home);
        foreach (var asset in assets)
        {
            var file = Path.Combine(home, asset.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, asset.Bytes);
        }
        File.WriteAllText(stampFile, stamp);
        return assets;
    }

    string StampOf(string name, IEnumerable<string> inputs, List<AssetFile> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in inputs.SelectMany(FilesOf).Select(path => new AssetFile(path, content.ReadBytes(path))).Concat(sources))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file.Path));
            hash.AppendData(file.Bytes);
        }
        return Convert.ToHexString(hash.GetHashAndReset());

        IEnumerable<string> FilesOf(string input) => Path.Exists(content.FullPath(input))
            ? content.Files(input)
            : throw new ContentException($"{input}: {name} names this input, but it isn't there");
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Pip.Content;

/// <summary>Keeps what each maker made as plain files, which also lets a person look at them.</summary>
sealed class MakerCache(ContentFolder content, string folder)
{
    public List<AssetFile> AssetsOf(AssetMaker maker)
    {
        var home = Path.Combine(folder, maker.GetType().Name);
        var stampFile = home + ".stamp";
        var stamp = StampOf(maker);
        if (Directory.Exists(home) && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
        {
            var kept = new ContentFolder(home);
            return [.. kept.Files(".").Select(path => new AssetFile(path, kept.ReadBytes(path)))];
        }

        var assets = maker.Make(content).ToList();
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

    string StampOf(AssetMaker maker)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in maker.Inputs.SelectMany(FilesOf))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file));
            hash.AppendData(content.ReadBytes(file));
        }
        return Convert.ToHexString(hash.GetHashAndReset());

        IEnumerable<string> FilesOf(string input) => Path.Exists(content.FullPath(input))
            ? content.Files(input)
            : throw new ContentException($"{input}: {maker.GetType().Name} names this input, but it isn't there");
    }
}

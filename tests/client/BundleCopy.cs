using System.IO.Compression;
using System.Text;

namespace Pip.Tests;

/// <summary>A copy of the shipped bundles that a test may change.</summary>
sealed class BundleCopy
{
    /// <param name="root">Takes the place of the shipped folder.</param>
    public BundleCopy(string root)
    {
        Root = root;
        Folder = Directory.CreateDirectory(BundlesIn(root)).FullName;
        foreach (var file in new DirectoryInfo(BundlesIn(new Platform(root).ShippedFolder)).GetFiles())
            file.CopyTo(Path.Combine(Folder, file.Name), overwrite: true);
    }

    public string Root { get; }

    public string Folder { get; }

    public void Delete(string file) => File.Delete(Path.Combine(Folder, file));

    public void Cut(string file)
    {
        using var stream = File.OpenWrite(Path.Combine(Folder, file));
        stream.SetLength(stream.Length / 2);
    }

    /// <summary>Gives a text asset other contents.</summary>
    public void Change(string asset, Func<string, string> change, string? inBundle = null)
    {
        var path = asset.ToLowerInvariant();
        using var bundle = ZipFile.Open(
            Path.Combine(Folder, $"{inBundle ?? path.Split('/')[0]}.assetbundle"), ZipArchiveMode.Update);
        using var stream = bundle.GetEntry(Bundle.AssetRoot + path)!.Open();
        var changed = change(new StreamReader(stream).ReadToEnd());
        stream.SetLength(0);
        stream.Write(Encoding.UTF8.GetBytes(changed));
    }

    static string BundlesIn(string root) => Path.Combine(root, "Bundles", Platform.BundlePlatform);
}

using System.IO.Compression;
using System.IO.Hashing;

namespace Pip.Engine;

/// <summary>A zip archive of assets: data only, never code. Its assets may name those of any bundle that is open.</summary>
public sealed class Bundle : AssetSource
{
    /// <summary>What every name inside a bundle begins with. Assets can be asked for with or without it.</summary>
    public const string AssetRoot = "assets/bundleresources/";

    /// <summary>The folder of what a bundle has copied for its own assets, so that they need no other bundle.</summary>
    public const string OwnCopies = "own-copies/";

    readonly ZipArchive archive;

    Bundle(ZipArchive archive)
    {
        this.archive = archive;
        AssetNames = [.. archive.Entries.Select(entry => entry.FullName)];
    }

    public IReadOnlyList<string> AssetNames { get; }

    public bool IsUnloaded { get; private set; }

    /// <summary>Opens a bundle, or answers none when the bytes are no bundle. Only its table of contents is read.</summary>
    public static Bundle? FromBytes(byte[] bytes)
    {
        try
        {
            var bundle = new Bundle(new ZipArchive(new MemoryStream(bytes, writable: false)));
            World.Current.OpenBundles.Add(bundle);
            return bundle;
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>Whether a file is there and ends with a table of contents, which one that was cut off doesn't.</summary>
    public static bool IsWhole(string file)
    {
        try
        {
            using var archive = ZipFile.OpenRead(file);
            return true;
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The bytes of a bundle; the same assets always give the same bytes.</summary>
    public static byte[] Pack(IEnumerable<(string Path, byte[] Bytes)> assets)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var (path, bytes) in assets)
            {
                // Pictures and sounds are compressed already, and inflating the fonts would be felt at every start.
                var entry = archive.CreateEntry(EntryName(path), CompressionLevel.NoCompression);
                entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(bytes);
            }
        }
        return packed.ToArray();
    }

    public bool Contains(string path) => !IsUnloaded && archive.GetEntry(EntryName(path)) != null;

    public override EngineObject? Load(string path) => base.Load(WithoutRoot(path));

    public override byte[]? BytesOf(string path)
    {
        if (IsUnloaded || archive.GetEntry(EntryName(path)) is not { } entry) return null;
        var bytes = GC.AllocateUninitializedArray<byte>(checked((int)entry.Length));
        using var stream = entry.Open();
        stream.ReadExactly(bytes);

        // The zip reader itself never looks at the checksum.
        return Crc32.HashToUInt32(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException("its checksum is wrong");
    }

    public override void ReportFault(string fault)
    {
        base.ReportFault(fault);
        Platform.Current.Tell(DeviceTrouble.DamagedAsset, fault);
    }

    /// <summary>Closes the bundle and destroys every asset that was taken from it.</summary>
    public void Unload()
    {
        if (IsUnloaded) return;
        IsUnloaded = true;
        World.Current.OpenBundles.Remove(this);
        DestroyLoaded();
        archive.Dispose();
    }

    internal bool HasLoaded(string path) => IsLoaded(WithoutRoot(path));

    internal static Bundle? Holding(string path) => World.Current.OpenBundles.FindLast(bundle => bundle.Contains(path));

    protected override EngineObject? LoadNamed(string path) => Contains(OwnCopies + path)
        ? Load(OwnCopies + path)
        : (Contains(path) ? this : Holding(path))?.Load(path);

    private protected override void OnRead(Sprite sprite) => World.Current.LoadQueue?.Add(sprite);

    static string WithoutRoot(string path) =>
        path.StartsWith(AssetRoot, StringComparison.OrdinalIgnoreCase) ? path[AssetRoot.Length..] : path;

    static string EntryName(string path) => AssetRoot + WithoutRoot(path).ToLowerInvariant();
}

using System.Collections.Concurrent;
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

    const int LargeBytes = 1 << 15;
    const int HugeBytes = 1 << 20;

    // A font has 10 MB. Games that run side by side read it once, and it goes with the last of them.
    static readonly ConcurrentDictionary<(uint Checksum, long Length), WeakReference<byte[]>> LargeInUse = new();

    readonly ZipArchive archive;

    Bundle(ZipArchive archive)
    {
        this.archive = archive;
        AssetNames = [.. archive.Entries.Select(entry => entry.FullName)];
    }

    public IReadOnlyList<string> AssetNames { get; }

    public bool IsUnloaded { get; private set; }

    /// <summary>Opens a bundle that stays in its file, so only what is in use takes up memory. None if the file is no bundle.</summary>
    public static Bundle? Open(string file) => Open(() => ZipFile.OpenRead(file));

    /// <summary>Opens a bundle whose file may change or vanish. None if the bytes are no bundle.</summary>
    public static Bundle? FromBytes(byte[] bytes) => Open(() => new ZipArchive(new MemoryStream(bytes, writable: false)));

    /// <summary>Reads a large asset before its bundle is open, on any thread. While the bytes are held, nobody reads them again.</summary>
    public static byte[]? ReadAhead(string file, string path)
    {
        using var archive = ZipFile.OpenRead(file);
        return new Bundle(archive).BytesOf(path);
    }

    /// <summary>Whether a file is there and ends with a table of contents, which one that was cut off doesn't.</summary>
    public static bool IsWhole(string file)
    {
        var bundle = Open(file);
        bundle?.Unload();
        return bundle != null;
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

    /// <summary>Can be called on any thread.</summary>
    public override byte[]? BytesOf(string path)
    {
        byte[] bytes;
        uint checksum;
        lock (archive)
        {
            if (IsUnloaded || archive.GetEntry(EntryName(path)) is not { } entry) return null;
            checksum = entry.Crc32;
            if (LargeInUse.TryGetValue((checksum, entry.Length), out var shared) && shared.TryGetTarget(out var read)) return read;
            bytes = GC.AllocateUninitializedArray<byte>(checked((int)entry.Length));
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
        }

        // The zip reader itself never looks at the checksum.
        if (Crc32.HashToUInt32(bytes) != checksum) throw new InvalidDataException("its checksum is wrong");
        if (bytes.Length >= LargeBytes) LargeInUse[(checksum, bytes.Length)] = new(bytes);
        return bytes;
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
        lock (archive) archive.Dispose();
    }

    internal bool IsHuge(string path) => !IsUnloaded && archive.GetEntry(EntryName(path)) is { Length: >= HugeBytes };

    internal bool HasLoaded(string path) => IsLoaded(WithoutRoot(path));

    internal static Bundle? Holding(string path) => World.Current.OpenBundles.FindLast(bundle => bundle.Contains(path));

    protected override EngineObject? LoadNamed(string path) => Contains(OwnCopies + path)
        ? Load(OwnCopies + path)
        : (Contains(path) ? this : Holding(path))?.Load(path);

    private protected override void OnRead(Sprite sprite)
    {
        if (World.Current.LoadQueue is { } queue) queue.Add(sprite);

        // The first frame needs it, and the window is still being opened.
        else if (sprite.IsOwnCopy && !Platform.Current.IsHeadless) sprite.DecodeAhead();
    }

    static Bundle? Open(Func<ZipArchive> open)
    {
        ZipArchive? archive = null;
        try
        {
            archive = open();
            var bundle = new Bundle(archive);
            World.Current.OpenBundles.Add(bundle);
            return bundle;
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            archive?.Dispose();
            return null;
        }
    }

    static string WithoutRoot(string path) =>
        path.StartsWith(AssetRoot, StringComparison.OrdinalIgnoreCase) ? path[AssetRoot.Length..] : path;

    static string EntryName(string path) => AssetRoot + WithoutRoot(path).ToLowerInvariant();
}

using System.Buffers.Binary;
using System.Text.Json;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>A picture. It stays a PNG until it is about to be drawn, so a game without a window decodes none.</summary>
public sealed class Sprite : EngineObject
{
    public const float PixelsPerUnit = 100;

    /// <summary>What the file name of a sheet begins with.</summary>
    public const string SheetName = "packed-sheet-";

    // Not all the processors: the frames go on meanwhile.
    static readonly TaskFactory Decoders =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(Environment.ProcessorCount / 2, 1)).ConcurrentScheduler);

    AssetSource? source;
    byte[] png = [];
    SKBitmap? touchedPixels;

    /// <param name="png">The picture.</param>
    /// <param name="measures">JSON with "Border", "Pivot" and "Overhang", where the picture has them.</param>
    public Sprite(byte[] png, byte[]? measures = null)
    {
        if (png is not [0x89, (byte)'P', (byte)'N', (byte)'G', ..] || png.Length < 24) throw new InvalidDataException("not a PNG picture");
        this.png = png;
        Size = new Vector2(BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(20)));
        Measure(measures);
    }

    Sprite(Sprite sheet, Rect place, byte[]? measures)
    {
        (Sheet, Origin, Size) = (sheet, place.Min, place.Size);
        Measure(measures);
    }

    /// <summary>A picture that the engine draws itself, when it is first needed.</summary>
    internal Sprite(Vector2 size, Action<SKCanvas> paint) => (Size, Paint, IsKeptWhole) = (size, paint, true);

    /// <summary>The file's bytes; empty for a picture that lies on a sheet. Can be called on any thread.</summary>
    public byte[] Png => png.Length == 0 && source?.BytesOf(AssetPath!) is { } read ? read : png;

    /// <summary>In pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>The pixels at the left, bottom, right and top that never stretch when the picture is cut in nine.</summary>
    public Vector4 Border { get; private set; }

    /// <summary>Where the picture is held: (0, 0) is its lower left corner, (1, 1) its upper right.</summary>
    public Vector2 Pivot { get; private set; } = new(.5f);

    /// <summary>The pixels of ink and shadow on every side that an <see cref="Image"/> draws outside its rectangle.</summary>
    public float Overhang { get; private set; }

    /// <summary>The picture around its pivot, in pixels.</summary>
    public Rect Rect => new(-Size * Pivot, Size);

    /// <summary>Names the picture when it turns out to be damaged, long after it was loaded.</summary>
    internal string? AssetPath
    {
        get;
        init => (field, IsKeptWhole) = (value, IsSheetPath(value));
    }

    internal Action<SKCanvas>? Paint { get; }

    /// <summary>The picture that holds the pixels, if the build has laid them there among others.</summary>
    internal Sprite? Sheet { get; }

    /// <summary>The lower left corner on the sheet.</summary>
    internal Vector2 Origin { get; }

    internal Texture? Texture { get; set; }

    /// <summary>The most units to a pixel at which a template shows it, and at least one.</summary>
    internal float Enlargement { get; private set; } = 1;

    /// <summary>The pixels on their way, if they were begun ahead.</summary>
    internal Task<Pixels>? Decoding { get; set; }

    /// <summary>A sheet, whose parts are drawn at all sizes and at any moment: it is kept whole, and for as long as it lives.</summary>
    internal bool IsKeptWhole { get; private init; }

    /// <summary>The start screen's, which is seldom shown a second time.</summary>
    internal bool IsOwnCopy => AssetPath?.StartsWith(Bundle.OwnCopies) ?? false;

    internal static bool IsSheetPath(string? path) => path?.Contains($"/{SheetName}") ?? false;

    /// <summary>Reads a PNG, or JSON that names a "Sheet" and the "Place" on it.</summary>
    internal static Sprite Read(string path, byte[] bytes, AssetSource assets)
    {
        var measures = assets.BytesOf(path + ".json");
        if (bytes is not [(byte)'{', ..]) return new Sprite(bytes, measures) { AssetPath = path, source = assets };

        using var json = JsonDocument.Parse(bytes);
        var place = Numbers(json, "Place");
        var sheet = assets.Require<Sprite>(json.RootElement.GetProperty("Sheet").GetString()!);
        return new Sprite(sheet, new Rect(place[0], place[1], place[2], place[3]), measures) { AssetPath = path };
    }

    internal void NoteShownAt(float unitsPerPixel) => Enlargement = Math.Max(Enlargement, Math.Abs(unitsPerPixel));

    internal Task DecodeAhead() => Decoding ??= Decoders.StartNew(static sprite => Pixels.DecodeAndHalve((Sprite)sprite!), this);

    /// <summary>Hands over the file's bytes to be decoded. A picture that must be decoded again is read again.</summary>
    internal byte[] TakePng()
    {
        var taken = Png;
        if (source != null) png = [];
        return taken;
    }

    /// <summary>Hands over the pixels that were begun, and waits for them if it must.</summary>
    internal Pixels TakePixels()
    {
        var pixels = Decoding!.Result;
        Decoding = null;
        return pixels;
    }

    /// <summary>Of the pixel at a point from the lower left corner. The first call decodes the picture, and keeps it.</summary>
    internal float AlphaAt(Vector2 point) => Sheet?.AlphaAt(Origin + point)
        ?? (touchedPixels ??= SKBitmap.Decode(Png)).GetPixel((int)point.X, (int)Size.Y - 1 - (int)point.Y).Alpha / 255f;

    static float[] Numbers(JsonDocument json, string name) =>
        [.. json.RootElement.GetProperty(name).EnumerateArray().Select(number => number.GetSingle())];

    void Measure(byte[]? measures)
    {
        if (measures == null) return;
        using var json = JsonDocument.Parse(measures);
        Border = new Vector4(Numbers(json, "Border"));
        Pivot = new Vector2(Numbers(json, "Pivot"));
        if (json.RootElement.TryGetProperty("Overhang", out var overhang)) Overhang = overhang.GetSingle();
    }
}

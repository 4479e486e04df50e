using System.Buffers.Binary;
using System.Text.Json;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>A picture. It stays a PNG until it is first drawn, so a game without a window decodes none.</summary>
public sealed class Sprite : EngineObject
{
    public const float PixelsPerUnit = 100;

    /// <param name="png">The picture.</param>
    /// <param name="measures">JSON with "Border", "Pivot" and "Overhang", where the picture has them.</param>
    public Sprite(byte[] png, byte[]? measures = null)
    {
        if (png is not [0x89, (byte)'P', (byte)'N', (byte)'G', ..] || png.Length < 24) throw new InvalidDataException("not a PNG picture");
        Png = png;
        Size = new Vector2(BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(20)));
        if (measures == null) return;

        using var json = JsonDocument.Parse(measures);
        float[] Numbers(string name) => [.. json.RootElement.GetProperty(name).EnumerateArray().Select(number => number.GetSingle())];
        Border = new Vector4(Numbers("Border"));
        Pivot = new Vector2(Numbers("Pivot"));
        if (json.RootElement.TryGetProperty("Overhang", out var overhang)) Overhang = overhang.GetSingle();
    }

    /// <summary>A picture that the engine draws itself, when it is first needed.</summary>
    internal Sprite(Vector2 size, Action<SKCanvas> paint) => (Size, Paint) = (size, paint);

    public byte[] Png { get; } = [];

    /// <summary>In pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>The pixels at the left, bottom, right and top that never stretch when the picture is cut in nine.</summary>
    public Vector4 Border { get; }

    /// <summary>Where the picture is held: (0, 0) is its lower left corner, (1, 1) its upper right.</summary>
    public Vector2 Pivot { get; } = new(.5f);

    /// <summary>The pixels of ink and shadow on every side that an <see cref="Image"/> draws outside its rectangle.</summary>
    public float Overhang { get; }

    /// <summary>The picture around its pivot, in pixels.</summary>
    public Rect Rect => new(-Size * Pivot, Size);

    /// <summary>Names the picture when it turns out to be damaged, long after it was loaded.</summary>
    internal string? AssetPath { get; init; }

    internal Action<SKCanvas>? Paint { get; }

    internal Texture? Texture { get; set; }
}

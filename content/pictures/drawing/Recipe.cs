using System.Numerics;
using SkiaSharp;

namespace Pip.Content;

/// <summary>One picture to draw, one pixel to a canvas unit, with the origin at its upper left corner.</summary>
public sealed record Recipe(string Path, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>For a picture cut in nine: the pixels at the left, bottom, right and top that never stretch.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Where a sprite is held: (0, 0) is the lower left corner, (1, 1) the upper right.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>The pixels on every side (ink, shadow, a ribbon's tails) that an image draws outside its rectangle.</summary>
    public int Overhang { get; init; }
}

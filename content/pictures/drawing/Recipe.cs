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

    /// <summary>A picture of a body of that size, with room all round for what hangs over; the drawing is told where the body is.</summary>
    public static Recipe Around(string path, int width, int height, int overhang, Action<SKCanvas, SKRect> draw) =>
        new(path, width + 2 * overhang, height + 2 * overhang, canvas => draw(canvas, SKRect.Create(overhang, overhang, width, height)))
        {
            Overhang = overhang,
        };

    /// <summary>A picture that is drawn round its middle.</summary>
    public static Recipe Centred(string path, int width, int height, Action<SKCanvas> draw) =>
        Standing(path, width, height, below: height / 2f, draw);

    /// <summary>A picture that is drawn round its foot, which lies in the middle and so far above the lower edge.</summary>
    public static Recipe Standing(string path, int width, int height, float below, Action<SKCanvas> draw) =>
        new(path, width, height, canvas =>
        {
            canvas.Translate(width / 2f, height - below);
            draw(canvas);
        });

    /// <summary>The same picture cut in nine; so much of its body at each side never stretches.</summary>
    public Recipe Sliced(int corner) => this with { Border = new Vector4(corner + Overhang) };
}

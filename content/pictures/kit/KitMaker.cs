using SkiaSharp;

namespace Pip.Content;

/// <summary>
/// A maker of the pictures "kit/name.png" from which screens are put together. Each is drawn round a body, which is the rectangle
/// that a template gives its image; ink and shadow hang over.
/// </summary>
abstract class KitMaker : PictureMaker
{
    /// <summary>Room for the thickest ink and the hard shadow below it.</summary>
    protected const int InkRoom = 16;

    protected sealed override IEnumerable<string> OwnInputs => ["pictures/kit/KitMaker.cs", $"pictures/kit/{GetType().Name}.cs"];

    /// <summary>A picture that is scaled as a whole.</summary>
    protected static Recipe Whole(string name, int width, int height, Action<SKCanvas, SKRect> draw, int overhang = 0) =>
        Recipe.Around($"kit/{name}.png", width, height, overhang, draw);

    /// <summary>A picture cut in nine; so much of the body at each side never stretches.</summary>
    protected static Recipe Sliced(string name, int width, int height, int corner, Action<SKCanvas, SKRect> draw, int overhang = InkRoom) =>
        Whole(name, width, height, draw, overhang).Sliced(corner);

    /// <summary>A picture with round ends: it stretches between them, and a little in height.</summary>
    protected static Recipe Capsule(string name, int height, Action<SKCanvas, SKRect, float> draw, int overhang = 8)
    {
        var end = height / 2 + overhang;

        // A long middle, squeezed into a short capsule, would be drawn from a far smaller copy and bleed over its edges.
        return Whole(name, height + 8, height, (canvas, body) => draw(canvas, body, height / 2f), overhang) with
        {
            Border = new(end, end - 1, end, end - 1),
        };
    }
}

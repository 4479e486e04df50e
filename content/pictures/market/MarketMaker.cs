using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>A maker of the pictures "market/name.png": the things that shops, gifts and the post are made of.</summary>
abstract class MarketMaker : PictureMaker
{
    protected sealed override IEnumerable<string> OwnInputs =>
        ["pictures/figures", "pictures/places", "pictures/market/MarketMaker.cs", $"pictures/market/{GetType().Name}.cs"];

    /// <summary>A picture that is drawn from its upper left corner.</summary>
    protected static Recipe Sheet(string name, int width, int height, Action<SKCanvas> paint) =>
        new($"market/{name}.png", width, height, paint);

    /// <inheritdoc cref="Recipe.Centred"/>
    protected static Recipe Centred(string name, int width, int height, Action<SKCanvas> paint) =>
        Recipe.Centred($"market/{name}.png", width, height, paint);

    /// <summary>A thing that stands on the origin, with room below for its ink.</summary>
    protected static Recipe Standing(string name, int width, int height, Action<SKCanvas> paint) =>
        Recipe.Standing($"market/{name}.png", width, height, below: 14, paint);

    /// <summary>A picture cut in nine; ink and shadow hang over its body.</summary>
    protected static Recipe Sliced(string name, int width, int height, int corner, Action<SKCanvas, SKRect> paint) =>
        Recipe.Around($"market/{name}.png", width, height, overhang: 20, paint).Sliced(corner);

    /// <summary>A picture of the book round a point.</summary>
    protected static void Thing(SKCanvas c, string picture, float x, float y, float size, float turn = 0, float ink = 7) =>
        c.Picture(picture, SKRect.Create(x - size / 2, y - size / 2, size, size), ink, turn);

    protected static void Board(SKCanvas c, SKRect box, float radius, SKColor colour, float ink = 6)
    {
        using var shape = Draw.Round(box, radius);
        c.Solid(shape, colour, ink, Math.Min(9, box.Height / 6));
        c.Grain(shape, .003f, .06f, Tone.Hide, .6f);
    }
}

using SkiaSharp;

namespace Pip.Content;

/// <summary>What tells an item's quality and level: the plate it stands on, a gem and stars.</summary>
public static class Plates
{
    /// <summary>The plate an item stands on, in the colour of its quality.</summary>
    public static void Plate(this SKCanvas canvas, SKPath shape, SKColor colour, float ink = 5)
    {
        var box = shape.Bounds;
        var reach = Math.Max(box.Width, box.Height) * .6f;
        using var light = Draw.Spot(box.MidX, box.MidY, reach, colour.Light(.85f), colour.Light(.5f), colour.Light(.1f));
        canvas.Solid(shape, colour, ink, 0);
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ClipPath(shape, antialias: true);
            canvas.DrawPath(shape, light);
            canvas.StrokeShape(shape, colour, ink * 2.6f);
        }
        canvas.Crescent(shape, ink * .5f, ink * .7f, Tone.White.Fade(.6f));
        canvas.Crescent(shape, -ink * .5f, -ink * .8f, colour.Dark(.35f).Fade(.7f));
    }

    /// <summary>Tells the quality by a shape, so that colour never stands alone. Common has no gem.</summary>
    public static void Gem(this SKCanvas canvas, float x, float y, float size, int quality)
    {
        if (quality < 2) return;
        string[] shapes = ["bead", "rhomb", "coronet", "blaze", "leaves"];
        var box = SKRect.Create(x - size / 2, y - size / 2, size, size);
        canvas.Picture($"{shapes[quality - 2]} {Tone.Quality(quality).Light(.72f)}", box, Math.Max(2.6f, size * .11f));
    }

    /// <summary>Level stars from an upper left corner on; <paramref name="of"/> is how many there could be.</summary>
    public static void Stars(this SKCanvas canvas, float x, float y, int count, float size = 26, int of = 0)
    {
        for (var i = 0; i < Math.Max(count, of); i++)
        {
            var box = SKRect.Create(x + i * size * .82f, y, size, size);
            canvas.Picture(i < count ? "round-star gold" : "round-star #A5815C", box, Math.Max(2.5f, size * .1f));
        }
    }
}

using SkiaSharp;

namespace Pip.Content;

/// <summary>What widgets are made of: toy blocks, grooves, leather and parchment.</summary>
public static class Materials
{
    /// <summary>From the start of one stitch to the start of the next.</summary>
    public const int StitchSpacing = 26;

    /// <summary>A thick toy block that can be pressed: ground shadow, ink, lip and lit face. Returns the face.</summary>
    public static SKRect Block(this SKCanvas canvas, SKRect box, float radius, SKColor colour, float lip = 12, bool pressed = false,
        float ink = 6, SKColor? bezel = null)
    {
        canvas.FillBox(box.Grow(ink).Shift(0, ink + 2), radius + ink, Tone.Ink.Fade(.25f));
        canvas.FillBox(box.Grow(ink), radius + ink, Tone.Ink);
        if (bezel is { } metal)
        {
            canvas.SolidBox(box, radius, metal, ink: 0, relief: 4);
            canvas.FillBox(box.Grow(-7), radius - 6, Tone.Ink);
            box = box.Grow(-10);
            radius -= 8;
        }
        if (pressed) colour = colour.Dark(.1f);
        canvas.FillBox(box, radius, colour.Dark(.36f));

        var face = pressed ? box with { Top = box.Top + lip * .75f } : box with { Bottom = box.Bottom - lip };
        using var shape = Draw.Round(face, radius);
        using var light = Draw.Down(face.Top, face.Bottom, colour.Light(pressed ? .1f : .36f), colour, colour.Dark(.05f));
        canvas.DrawPath(shape, light);
        if (!pressed) canvas.Crescent(shape, 2, 5, Tone.White.Fade(.65f));
        canvas.Crescent(shape, 0, -4, colour.Dark(.2f).Fade(.5f));
        return face;
    }

    /// <summary>A sunk field for numbers, bars and open boxes; dark unless a colour is given.</summary>
    public static void Groove(this SKCanvas canvas, SKRect box, float radius, SKColor? colour = null)
    {
        using var shape = Draw.Round(box, radius);
        canvas.StrokeShape(shape, Tone.Ink, 9);
        canvas.FillShape(shape, colour ?? Tone.Deep);
        canvas.Crescent(shape, 0, 5, Tone.Ink.Fade(.5f));
    }

    /// <summary>Leather with a stitched seam so far inside its edge; 0 for none.</summary>
    public static void Leather(this SKCanvas canvas, SKRect box, float radius, SKColor colour, float seam = 17)
    {
        using var shape = Draw.Round(box, radius);
        canvas.Solid(shape, colour, 7, 9);
        canvas.LeatherGrain(shape, colour);
        if (seam > 0) canvas.Seam(Draw.Round(box.Grow(-seam), Math.Max(4, radius - seam)), colour);
    }

    public static void LeatherGrain(this SKCanvas canvas, SKPath shape, SKColor colour, int period = 0) =>
        canvas.Grain(shape, .02f, .03f, colour.Dark(.35f), .55f, period);

    /// <summary>A whole number of stitches along a line, pressed into leather or cloth of a colour. Disposes of the line.</summary>
    public static void Seam(this SKCanvas canvas, SKPath line, SKColor ground)
    {
        using var stitched = line;
        using var measure = new SKPathMeasure(stitched);
        var spacing = measure.Length / Math.Max(1, MathF.Round(measure.Length / StitchSpacing));
        // Half a gap at either end lets two seams meet unseen.
        using var dashes = SKPathEffect.CreateDash([spacing * .58f, spacing * .42f], spacing * .79f);
        using var dent = Draw.Pen(ground.Dark(.5f), 4);
        using var thread = Draw.Pen(Tone.Sand, 4);
        using var below = stitched.Moved(0, 2.5f);
        thread.PathEffect = dent.PathEffect = dashes;
        canvas.DrawPath(below, dent);
        canvas.DrawPath(stitched, thread);
    }

    /// <summary>Smooth parchment, with a thin line inside its edge.</summary>
    public static void Paper(this SKCanvas canvas, SKRect box, float radius)
    {
        using var shape = Draw.Round(box, radius);
        using var light = Draw.Spot(box.MidX, box.MidY, Math.Max(box.Width, box.Height) * .72f, Tone.White, Tone.Parchment, Tone.Sand);
        canvas.StrokeShape(shape, Tone.Ink, 8);
        canvas.DrawPath(shape, light);
        canvas.Crescent(shape, 5, 8, Tone.Wood.Fade(.55f));
        canvas.StrokeBox(box.Grow(-14), radius - 10, Tone.Wood.Fade(.6f), 3);
    }
}

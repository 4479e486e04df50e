using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The turned wooden stand on which every stage is built.</summary>
static class WoodenStand
{
    public static void Stand(this SKCanvas c, SKColor ground, SKColor soil)
    {
        using (var shade = Draw.Fill(new SKColor(0xFF14503F).Fade(.43f)))
        {
            shade.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
            c.DrawOval(14, 146, 384, 84, shade);
        }
        Drum(c, 382, 104, 84, 112, Tone.Wood.Dark(.2f), grained: true);
        Drum(c, 358, 100, 10, 84, Tone.Wood, grained: true);
        Drum(c, 368, 104, -8, 8, Tone.Gold);
        Drum(c, 340, 94, -56, -14, soil);
        c.Shape(Turf(), ground, 7, 8);
    }

    /// <summary>Draws paths and water that end at the edge of the stand's top.</summary>
    public static void OnTurf(this SKCanvas c, Action draw)
    {
        using var turf = Turf();
        c.Save();
        c.ClipPath(turf, antialias: true);
        draw();
        c.Restore();
    }

    public static void Footpath(this SKCanvas c, string way, SKColor colour, float width = 62) => c.OnTurf(() =>
    {
        c.Line(way, colour.Dark(.16f), width + 14);
        c.Line(way, colour, width);
    });

    /// <summary>Puts something that is drawn round its own foot into a place, with a shadow of that half width.</summary>
    public static void Put(this SKCanvas c, float x, float y, float scale, float shadow, Action<SKCanvas> thing) => c.At(x, y, c =>
    {
        c.GroundShadow(shadow);
        thing(c);
    }, scale);

    static SKPath Turf() => Draw.Blob([.. Enumerable.Range(0, 44).SelectMany(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 44);
        var overhang = sin > .08f && i % 2 == 0 ? 10 : 0;
        return new[] { cos * 350, sin * 98 - 60 + overhang };
    })]);

    static void Drum(SKCanvas c, float rx, float ry, float top, float bottom, SKColor colour, bool grained = false)
    {
        using var drum = Draw.Path(path =>
        {
            path.MoveTo(-rx, top);
            path.ArcTo(new SKRect(-rx, top - ry, rx, top + ry), 180, 180, false);
            path.LineTo(rx, bottom);
            path.ArcTo(new SKRect(-rx, bottom - ry, rx, bottom + ry), 0, 180, false);
            path.Close();
        });
        c.Solid(drum, colour, 7.5f, 7);
        if (!grained) return;

        // Grain is slow to draw, and only the front of a drum is seen.
        c.Save();
        c.ClipRect(new SKRect(-rx, top, rx, bottom + ry));
        c.Grain(drum, .003f, .06f, Tone.Hide, .8f);
        c.Restore();
    }
}

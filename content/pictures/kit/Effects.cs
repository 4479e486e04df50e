/*
 * Extension methods that paint light, shots, bursts and battle marks straight onto a canvas, over
 * whatever is there. Most build a path or a gradient and draw it at once; nothing is kept between
 * calls. Daylight and Night work on a whole scene, so their place in the drawing order matters:
 * Daylight blends with what has been drawn already, while Night draws the scene itself through a
 * callback.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Light, rays, trails and bursts.</summary>
public static class Effects
{
    /// <summary>Rays that turn slowly behind a prize or a stage (one turn in 60 s).</summary>
    public static void Rays(this SKCanvas c, float x, float y, float radius, SKColor colour, float strength = .32f, int count = 14, float turn = 0)
    {
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        // A ray is about 12.6 degrees wide, and 14 of them stand 25.7 degrees apart, so the gaps
        // are about as wide as the rays. Beyond 28 they would overlap.
        using (var light = Draw.Spot(0, 0, radius, colour.Fade(strength), colour.Fade(strength * .5f), colour.Fade(0)))
        using (var ray = Draw.Path(b => b.AddPoly([new(0, 0), new(-radius * .11f, -radius), new(radius * .11f, -radius)], true)))
            for (int i = 0; i < count; i++)
            { c.RotateDegrees(360f / count); c.DrawPath(ray, light); }
        c.Restore();
        // Must follow Restore: the glow takes x and y themselves, not the moved and turned origin
        // of the rays.
        c.Glow(x, y, radius * .7f, colour.Fade(Math.Min(1, strength * 2)));
    }

    public static void Glow(this SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        // Fades to the same colour at alpha 0, so the rim keeps its hue and the circle shows no
        // edge.
        using var light = Draw.Spot(x, y, radius, colour, colour.WithAlpha(0));
        c.DrawCircle(x, y, radius, light);
    }

    /// <summary>The tail of a shot along a curve: nothing at the hand, full width at the shot.</summary>
    public static void Trail(this SKCanvas c, SKPoint from, SKPoint bend, SKPoint to, SKColor colour, float width)
    {
        const int steps = 24;
        SKPoint At(float t)
        {
            // Weights of a quadratic curve, which add up to 1: at t = .5 they are .25, .5 and .25,
            // so the curve is drawn towards the bend without reaching it.
            float a = (1 - t) * (1 - t), b = 2 * t * (1 - t), d = t * t;
            return new(a * from.X + b * bend.X + d * to.X, a * from.Y + b * bend.Y + d * to.Y);
        }
        var left = new SKPoint[steps + 1];
        var right = new SKPoint[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            // The side is the short step ahead turned by a right angle. At the last point this
            // asks for t = 1.01, which the formula simply carries on past the end.
            SKPoint p = At(t), ahead = At(t + .01f), side = new(ahead.Y - p.Y, p.X - ahead.X);
            // Dividing by the side's length makes it a unit vector. With width 20, t = .5 gives 5
            // on either side, so the tail is 10 wide there.
            float half = width * t / 2 / side.Length;
            // Left fills forwards and right backwards, so that joined they run once round the
            // outline instead of crossing it.
            left[i] = new(p.X + side.X * half, p.Y + side.Y * half);
            right[steps - i] = new(p.X - side.X * half, p.Y - side.Y * half);
        }
        using var tail = Draw.Path(b => b.AddPoly([.. left, .. right], true));
        using var paint = Draw.Fill(colour);
        paint.Shader = SKShader.CreateLinearGradient(from, to, [colour.WithAlpha(0), colour.Fade(.92f)], SKShaderTileMode.Clamp);
        c.DrawPath(tail, paint);
    }

    /// <summary>The star behind a critical hit.</summary>
    public static void Burst(this SKCanvas c, float x, float y, float radius, SKColor outer, SKColor inner, int spikes = 11)
    {
        SKPath Star(float r) => Draw.Poly(4, [.. Enumerable.Range(0, spikes * 2).SelectMany(i =>
        {
            // Odd points are the notches at .6; even ones are tips, by turns full length and .86.
            // With 11 spikes that makes six long and five short, so two long ones meet beside the
            // top.
            float angle = i * MathF.PI / spikes, far = r * (i % 2 == 1 ? .6f : i % 4 == 0 ? 1 : .86f);
            return new[] { x + MathF.Sin(angle) * far, y - MathF.Cos(angle) * far };
        })]);
        using var big = Star(radius);
        using var small = Star(radius * .68f);
        using var fill = Draw.Fill(inner);
        c.Solid(big, outer, 6, 0);
        c.DrawPath(small, fill);
    }

    public static void Confetti(this SKCanvas c, SKRect area, int count, int seed = 5)
    {
        SKColor[] colours = [Tone.Gold, Tone.Red, Tone.Teal, Tone.Blue, Tone.White, Tone.Purple, Tone.Green];
        // The fixed seed gives the same scatter on each call, so the picture doesn't change from
        // one run to the next.
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            using var fill = Draw.Fill(colours[i % colours.Length]);
            c.Save();
            c.Translate(area.Left + random.NextSingle() * area.Width, area.Top + random.NextSingle() * area.Height);
            c.RotateDegrees(random.Next(360));
            if (i % 3 == 0)
                c.DrawCircle(0, 0, 7, fill);
            else
                c.DrawRoundRect(SKRect.Create(-12, -6, 24, 12), 3, 3, fill);
            c.Restore();
        }
    }

    /// <summary>Numbers over the battlefield: white for a hit, gold for a critical one, green for healing.</summary>
    public static void Number(this SKCanvas c, float x, float y, string text, float size, SKColor colour, SKColor? bottom = null) =>
        c.Text(text, x, y, size, colour, Tone.Ink, thick: .2f, bottom: bottom);

    /// <summary>A monster's own life; shown only after it was hit.</summary>
    public static void Life(this SKCanvas c, float x, float y, float value, float width = 66)
    {
        // Strips share their left edge, so the red one, drawn last, shrinks towards the left: a
        // value of .5 at width 66 is 33 wide. The value isn't clamped, so the caller keeps it from
        // 0 to 1.
        void Strip(float w, SKColor colour, float grow = 0)
        {
            using var fill = Draw.Fill(colour);
            c.DrawRoundRect(SKRect.Create(x - width / 2, y, w,
            10).Grow(grow), 5 + grow, 5 + grow, fill);
        }
        Strip(width, Tone.Ink, 3.5f);
        Strip(width, Tone.Deep);
        Strip(width * value, Tone.Red.Light(.15f));
    }

    /// <summary>Day: a low warm sun from the upper left. Draw lamps, shots and the hero after it.</summary>
    public static void Daylight(this SKCanvas c, SKRect area)
    {
        var warm = new SKColor(0xFFFFB84A).Fade(.8f);
        using var sun = Draw.Spot(area.Left + 120, area.Top + 200, 1300, warm, warm.Fade(0));
        sun.BlendMode = SKBlendMode.SoftLight;
        c.DrawRect(area, sun);
        // Multiplying by white changes nothing, so the middle stays as it is and only the outer
        // parts darken towards violet.
        using var dusk = Draw.Spot(area.MidX, area.MidY, area.Height * .76f, SKColors.White, SKColors.White, new(0xFF8D86C8));
        dusk.BlendMode = SKBlendMode.Multiply;
        c.DrawRect(area, dusk);
    }

    /// <summary>The same place at night: everything turns blue, only what lies near the fire keeps its colours.</summary>
    public static void Night(this SKCanvas c, Action<SKCanvas> place, SKRect area, float fireX, float fireY, float reach = 620)
    {
        // Each row mixes one output channel. White keeps .44 of its red, .6 of its green and .92
        // of its blue before the small offsets, hence the cold tint.
        using var moon = SKColorFilter.CreateColorMatrix([.32f, .04f, .08f, 0, 0, .04f, .44f, .12f, 0, .01f, .1f, .32f, .5f, 0, .1f, 0, 0, 0, 1, 0]);
        using var blue = new SKPaint { ColorFilter = moon };
        using var lit = Draw.Spot(fireX, fireY, reach, SKColors.Black.Fade(.1f), SKColors.Black.Fade(.45f), SKColors.Black);
        lit.BlendMode = SKBlendMode.DstIn;
        // The place is drawn twice, first in full colour and then blue on top, so the callback
        // must draw the same both times.
        place(c);
        // The outer layer keeps the mask below from cutting into the coloured picture; the inner
        // one applies the blue filter when it is restored.
        c.SaveLayer();
        c.SaveLayer(blue);
        place(c);
        c.Restore();
        // DstIn keeps the blue layer by the mask's alpha: a tenth at the fire, where the colours
        // show through, and all of it from the reach outwards.
        c.DrawRect(area, lit);
        c.Restore();
    }
}

/*
 * Draws the prize machine and its ticket head in layers that the engine can animate, and the loose
 * pieces that lie on them. Pack and Dispenser each paint a body with unlit bulbs, then lay two
 * sets of lit bulbs over it, and Blinking fades those sets in turn by the layer names "even bulbs"
 * and "odd bulbs". The names in the rig and in the animation must therefore stay the same. Cabinet
 * and Glass both take their windows from EachReel, so the glass fits the reels when both are drawn
 * round the same middle.
 */
using Pip.Content.Figures;
using Pip.Engine;
using SkiaSharp;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.RunPanels;

/// <summary>The fairground machine of the big turn table, round the middle of its reels.</summary>
static class LuckyMachine
{
    /// <summary>
    /// The pitch exceeds the 212 of a window by 20, which is the bar between two reels. An odd
    /// number of bulbs puts an even one at both ends of the arch, and one at its very top.
    /// </summary>
    const int ReelPitch = 232, ReelHeight = 420, Bulbs = 15;

    public static PackedRig Pack(string path)
    {
        var rig = new Rig();
        // The lever comes before the cabinet, so that the cabinet covers its foot.
        rig.Add("lever", 452, 60, Lever);
        rig.Add("cabinet", 0, 0, Cabinet);
        rig.Add("even bulbs", 0, 0, c => EachBulb(c, LitBulb, first: 0, step: 2));
        rig.Add("odd bulbs", 0, 0, c => EachBulb(c, LitBulb, first: 1, step: 2));
        var spin = Blinking("spin", 2.1f, times: 9);
        // Times are fractions of the 2.1 seconds: the lever is down after .17 s, stays there until
        // .29 s, overshoots at .63 s and rests from .8 s. The negative ScaleY turns it upside
        // down, which reads as pulled towards the player.
        spin.Keys["lever"] = [new(0), new(.08f, ScaleY: -.7f), new(.14f, ScaleY: -.7f), new(.3f, ScaleY: 1.08f), new(.38f)];
        return new(path, rig, sharpness: 1, [Blinking("wait", 1.4f, times: 1), spin]);
    }

    /// <summary>The head out of whose slot the prizes come, round the middle of its sign.</summary>
    public static PackedRig Dispenser(string path)
    {
        var rig = new Rig();
        rig.Add("head", 0, 0, c =>
        {
            c.Box(new(-490, -130, 490, 160), 70, Tone.Red, 8);
            c.Box(new(-400, -76, 400, 50), 36, Tone.Parchment, 6);
            c.Box(new(-452, 84, 452, 146), 28, Tone.Gold, 6);
            c.Groove(new(-428, 102, 428, 130), 14);
            RoundTheSign(c, UnlitBulb, first: 0, step: 1);
        });
        rig.Add("even bulbs", 0, 0, c => RoundTheSign(c, LitBulb, first: 0, step: 2));
        rig.Add("odd bulbs", 0, 0, c => RoundTheSign(c, LitBulb, first: 1, step: 2));
        return new(path, rig, sharpness: 1, [Blinking("wait", .8f, times: 1)]);
    }

    /// <summary>One of a strip, round its middle: the stub is in the colour of the prize's quality.</summary>
    public static void Ticket(SKCanvas c, SKColor stub)
    {
        const string Outline = "M-380 -104 H380 A24 24 0 0 0 404 -80 V80 A24 24 0 0 0 380 104 H-380 A24 24 0 0 0 -404 80 V-80 "
            + "A24 24 0 0 0 -380 -104Z";
        c.Marked(Brush.Outline(Outline), Tone.Parchment, () =>
        {
            c.Area("M-410 -110 H-190 V110 H-410Z", stub.Dark(.12f));
            // Nine dots in the colour of the paper, from -96 to 96, perforate the edge of the
            // stub. They must follow the stub's area, or it would cover them.
            for (var y = -96; y <= 96; y += 24) c.Dot(-190, y, 6, 6, Tone.Parchment);
            c.StrokeBox(new(-176, -88, 382, 88), 14, stub.Fade(.6f), 4);
        }, ink: 5, relief: 5);
    }

    /// <summary>Lies over the reels: their roundness, and the marks at the line that counts.</summary>
    public static void Glass(SKCanvas c)
    {
        var shade = Tone.Deep;
        // Dark at both ends and clear between the two middle colours. EachReel paints at once, so
        // the gradient is still alive when the windows use it.
        using var roundness = Draw.Down(-ReelHeight / 2, ReelHeight / 2, shade.Fade(.8f), shade.Fade(0), shade.Fade(0), shade.Fade(.8f));
        EachReel(window =>
        {
            c.DrawRect(window, roundness);
            c.StrokeBox(window, 14, Tone.Ink, 10);
        });
        c.BothSides(() => c.Shape(Draw.Poly(8, 370, -32, 370, 32, 322, 0), Tone.Red, 6, 4));
    }

    /// <summary>
    /// One set starts lit while the other starts dark, and they swap in each swing: nine swings in
    /// 2.1 seconds make one about every .23 s.
    /// </summary>
    static SkeletonAnimation Blinking(string name, float seconds, int times) => new(name, seconds, new()
    {
        ["even bulbs"] = Swing(times, new(0), new(0, Alpha: 0)),
        ["odd bulbs"] = Swing(times, new(0, Alpha: 0), new(0)),
    });

    static void Cabinet(SKCanvas c)
    {
        c.Dot(8, 440, 480, 46, Tone.Ink.Fade(.3f));
        c.Box(new(400, 10, 484, 110), 22, Tone.Steel, 7);
        c.Shape("M-420 400 V-420 A420 330 0 0 1 420 -420 V400Z", Tone.Red, 8, 14);
        c.Shape("M-350 -280 V-420 A350 262 0 0 1 350 -420 V-280Z", Tone.Parchment, 6, 8);
        c.Rays(0, -520, 170, Tone.Gold, .8f);
        EachBulb(c, UnlitBulb, first: 0, step: 1);
        c.Box(new(-384, -246, 384, 246), 30, Tone.Gold, 7);
        EachReel(window => c.FillBox(window, 14, Tone.White));
        c.Groove(new(-190, 290, 190, 366), 26);
        // The remainder keeps the sign of x, so the coins' tops lie unevenly at 293, 291, 296 and
        // 301.
        foreach (var x in (int[])[-120, -50, 36, 104]) c.Picture("coin", SKRect.Create(x - 34, 296 + x % 9, 68, 68), 4, x);
        c.BothSides(() => c.Stars(270, 294, 1, 66));
        c.Box(new(-450, 384, 450, 444), 22, Tone.Teal, 8);
    }

    static void Lever(SKCanvas c)
    {
        c.Rod("M462 60 L476 -190", Tone.Steel, 20, 6);
        c.Ball(478, -210, 44, 44, Tone.Teal, 7);
    }

    static void UnlitBulb(SKCanvas c) => c.Ball(0, 0, 17, 17, Tone.Gold.Dark(.3f), 4);

    static void LitBulb(SKCanvas c)
    {
        c.Glow(0, 0, 52, Hue.Lamp.Fade(.9f));
        c.Ball(0, 0, 17, 17, Hue.Lamp.Light(.6f), 4);
    }

    static void EachBulb(SKCanvas c, Action<SKCanvas> paint, int first, int step)
    {
        for (var i = first; i < Bulbs; i += step)
        {
            // The angle runs from -.08 to 1.08 half turns, so the ends dip a little below the
            // arch's centre: bulb 0 is at about (374, -346), bulb 7 at (0, -716). The radii 386
            // and 296 keep them midway on the red rim. The 1f matters, for whole numbers would
            // divide to 0 or 1.
            var (sin, cos) = MathF.SinCos((i / (Bulbs - 1f) * 1.16f - .08f) * MathF.PI);
            c.At(cos * 386, -420 - sin * 296, paint);
        }
    }

    static void RoundTheSign(SKCanvas c, Action<SKCanvas> paint, int first, int step)
    {
        var top = Enumerable.Range(-5, 11).Select(i => new SKPoint(i * 80, -104));
        // Fifteen places in walking order, up the left side, along the top and down the right, so
        // that every second one is never a neighbour of the same set.
        SKPoint[] places = [new(-446, 30), new(-446, -50), .. top, new(446, -50), new(446, 30)];
        for (var i = first; i < places.Length; i += step) c.At(places[i].X, places[i].Y, paint);
    }

    static void EachReel(Action<SKRect> paint)
    {
        // The windows start at -338, -106 and 126.
        for (var reel = -1; reel <= 1; reel++) paint(SKRect.Create(reel * ReelPitch - 106, -ReelHeight / 2, 212, ReelHeight));
    }
}

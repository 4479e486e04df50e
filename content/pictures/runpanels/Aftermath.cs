/*
 * Builds the scenes and small drawings that go with the end of a run. Sunrise and Camp add their
 * parts from back to front, so the order of the calls decides what covers what; what moves gets
 * its own name and keys, and what rests is gathered in Still. Both stand on the ground that Land
 * paints. CirclingStars works out its keys from a circle, and the remaining methods paint straight
 * onto a canvas and keep no state.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using Pip.Engine;
using SkiaSharp;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.RunPanels;

/// <summary>How a run ends. In the two scenes the hero's feet are at the origin.</summary>
static class Aftermath
{
    /// <summary>The morning after the last night: bunting, and the crown that the boss has lost.</summary>
    public static Diorama Sunrise()
    {
        var scene = new Diorama();
        // The clouds sway against each other: this one goes from -30 to 30 while the right one
        // goes from 24 to -24.
        scene.Moving("left cloud", -360, -330, c => c.Cloud(Tone.White.Fade(.85f)), Swing(1, new(0, X: -30), new(0, X: 30)));
        scene.Moving("right cloud", 380, -220, c => c.Cloud(Tone.White.Fade(.85f)), Swing(1, new(0, X: 24), new(0, X: -24)));
        scene.Still(c =>
        {
            Land(c, Hue.Grass.Mix(Hue.Lamp, .45f), Hue.Grass, Hue.Needle.Dark(.25f));
            c.At(-430, 130, c => c.Tree(Hue.Leaf, Tone.Red));
            c.At(440, 150, c => c.Tree(Hue.Moss), .9f);
            c.Flowers(Hue.Pink, -300, 190, -250, 236, 290, 200, 350, 240, -470, 250);
            c.At(0, 190, Crown);
            foreach (var (x, y) in ((int, int)[])[(-215, 170), (205, 184), (160, 204)])
                c.Picture("coin", SKRect.Create(x - 28, y - 28, 56, 56));
        });
        // The cord's ends lie at height 0, so the stretch leaves them where they are and only lets
        // the middle sag, from 90 to 94.5.
        scene.Moving("bunting", 0, -760, Bunting, Swing(4, new(0), new(0, ScaleY: 1.05f)));
        return scene;
    }

    /// <summary>The evening after a defeat: a fire, a tent, and tomorrow.</summary>
    public static Diorama Camp()
    {
        var scene = new Diorama();
        (int X, int Y)[] stars =
            [(-440, -560), (-250, -440), (-400, -330), (230, -380), (440, -290), (-120, -820), (330, -790), (-420, -800)];
        // The index gives each star its own name and a swing count of 3, 4 or 5 in turn, so that
        // neighbours in the list don't twinkle in step.
        foreach (var (index, (x, y)) in stars.Index())
        {
            scene.Moving($"star {index}", x, y, c => c.Shape(Brush.Spiky(0, 0, 20, 20, 4, .65f, 2), Hue.Lamp, 0, 0),
                Swing(3 + index % 3, Sized(0, 1), Sized(0, .5f, alpha: .5f)));
        }
        scene.Still(c =>
        {
            c.Glow(400, -500, 170, Hue.Lamp.Fade(.35f));
            c.Shape("M410 -570 A70 70 0 1 0 466 -470 A58 58 0 0 1 410 -570Z", Hue.Lamp, 0, 4);
            // Raised by 170, the near ground has its crest at 105 - 170 = -65 in the middle, so it
            // reaches up behind feet that stand at the origin.
            c.At(0, -170, c => Land(c, Hue.Navy.Light(.08f), Hue.Needle.Dark(.42f), Tone.Dusk));
            c.At(-450, -50, c => c.Pine(Hue.Needle.Dark(.35f)), 1.25f);
            c.At(-320, -70, c => c.Pine(Hue.Needle.Dark(.45f)), .85f);
            c.Picture("big-top", SKRect.Create(292, -172, 240, 216), 7);
            c.Glow(190, -50, 330, Hue.Lava.Fade(.5f));
        });
        scene.Moving("flame", 190, 0, c => c.At(0, 0, c => c.Flame(Hue.Lava, Hue.Lamp, 4.5f), 1.6f),
            Swing(20, Squash(0, .05f, turn: -4), Squash(0, -.09f, turn: 4)));
        // Comes after the flame, so the logs lie over its foot. That is why the resting parts are
        // split into two calls.
        scene.Still(c => c.At(190, 14, c => c.BothSides(() => c.At(0, 0, c => c.Box(new(-84, -15, 84, 15), 15, Hue.Bark, 6), turn: 14))));
        // The embers start a third of the way apart, at 0, 1/3 and 2/3, so they don't rise
        // together. Their places, 170, 190 and 210, lie evenly round the fire's 190.
        for (var i = 0; i < 3; i++)
            scene.Moving($"ember {i}", 170 + i * 20, -150, c => c.Dot(0, 0, 7, 7, Hue.Lamp), Diorama.Drift(6, i / 3f, i * 30 - 20, 190));
        return scene;
    }

    /// <summary>Three stars that circle round the origin, over a head.</summary>
    public static Diorama CirclingStars()
    {
        const int Laps = 8, StepsALap = 12;
        var scene = new Diorama();
        for (var star = 0; star < 3; star++)
        {
            var lead = star / 3f;
            // There is one key more than steps, 97 for 96. After whole laps the last key has the
            // place and size of the first, so the loop closes without a jump.
            PoseKey[] way = [.. Enumerable.Range(0, Laps * StepsALap + 1).Select(step =>
            {
                // Star 1 leads by a third of a lap and starts at 120 degrees: x = -75, y = 29 and
                // size .78. The size goes from .75 at the bottom of the flat ellipse to 1.25 at
                // its top.
                var (sin, cos) = MathF.SinCos((step / (float)StepsALap + lead) * MathF.Tau);
                return Sized(step / (float)(Laps * StepsALap), 1 - .25f * sin, x: cos * 150, y: sin * 34) with { Even = true };
            })];
            scene.Moving($"star {star}", 0, 0, c => c.Stars(-34, -34, 1, 68), way);
        }
        return scene;
    }

    /// <summary>A framed view of the place where the hero takes a breath, round its middle.</summary>
    public static void Hilltop(SKCanvas c) => c.Marked(Draw.Round(new(-360, -210, 360, 210), 36), Hue.Ice, () =>
    {
        c.Glow(0, 90, 400, Hue.Lamp.Fade(.8f));
        c.At(-250, -130, c => c.Cloud(Tone.White), .6f);
        // The hills run 10 to 20 past the frame's edges at 360 and 210, so their sides and
        // undersides don't show within it.
        c.Area("M-370 70 Q-240 -10 -90 70 T180 60 T370 40 V220 H-370Z", Hue.Grass.Mix(Hue.Lamp, .45f));
        c.Shape("M-380 140 Q0 80 380 140 V230 H-380Z", Hue.Grass, 5, 0);
        c.Flowers(Hue.Pink, -310, 180, 40, 186, 150, 160);
    }, 7, 0);

    public static void Plaster(SKCanvas c)
    {
        foreach (var turn in (int[])[32, -32]) c.At(0, 0, c => c.Box(new(-38, -12, 38, 12), 11, Hue.Cream, 4), turn: turn);
        // These strokes are only .1 long, so they show as specks instead of lines.
        c.Line("M-5 2 v.1 M5 -3 v.1", Hue.Rust, 5);
    }

    public static void Ring(SKCanvas c, SKColor colour, float ink)
    {
        // Two half circles, because an arc that ends where it starts draws nothing.
        const string Circle = "M-220 0 a220 220 0 1 0 440 0 a220 220 0 1 0 -440 0";
        c.Rod(Circle, colour, 44, ink);
        // At 1.05 the line runs at radius 231, outside the rod's middle at 220. It is lightened
        // only on a ring without ink.
        c.At(0, 0, c => c.Line(Circle, colour.Light(ink > 0 ? 0 : .55f), 8), 1.05f);
    }

    /// <summary>
    /// The colours are for the far hills, the top of the near ground and its foot; the near ground
    /// shades from one to the other between 130 and 620.
    /// </summary>
    static void Land(SKCanvas c, SKColor far, SKColor near, SKColor foot)
    {
        c.Area("M-550 40 Q-360 -70 -140 40 T250 20 T550 -10 V400 H-550Z", far);
        using var ground = Brush.Outline("M-560 150 Q0 60 560 150 V1300 H-560Z");
        using var light = Draw.Down(130, 620, near, foot);
        // Stroked before it is filled, so that the fill covers the inner half of the outline.
        c.StrokeShape(ground, Tone.Ink, 12);
        c.DrawPath(ground, light);
    }

    static void Crown(SKCanvas c)
    {
        c.GroundShadow(200);
        c.Shape("M-140 -60 Q-170 -196 0 -196 Q170 -196 140 -60Z", Tone.Red, 7, 10);
        c.Shape(Draw.Poly(10, -160, -20, -200, -176, -112, -100, -66, -150, 0, -92, 66, -150, 112, -100, 200, -176, 160, -20),
            Tone.Gold, 7, 9);
        c.BothSides(() =>
        {
            c.Ball(200, -180, 17, 17, Tone.White);
            c.Ball(66, -152, 13, 13, Tone.White);
        });
        // The band reaches from -52 to 4 and is drawn after the points, to cover their lower edge
        // at -20.
        c.Box(new(-170, -52, 170, 4), 20, Tone.Gold.Dark(.1f), 7);
        c.Ball(0, -24, 24, 17, Tone.Red, 4);
        c.BothSides(() => c.Ball(96, -24, 16, 14, Tone.Teal, 4));
    }

    static void Bunting(SKCanvas c)
    {
        SKColor[] colours = [Tone.Red, Tone.Gold, Tone.Teal, Tone.White, Tone.Purple];
        c.Line("M-560 0 Q0 180 560 0", Tone.Ink, 7);
        for (var i = 0; i < 11; i++)
        {
            // Eleven flags from -500 to 500, with the sixth in the middle.
            var x = (i - 5) * 100f;
            var colour = colours[i % colours.Length];
            // The height is the cord's own curve written as a function of x: 90 in the middle and
            // 90 - 71.7 = 18.3 at 500. The turn of -x / 31 degrees comes close to the cord's
            // slope, about 16 degrees for the outermost flags.
            c.At(x, 90 - 90 * x * x / (560 * 560), c => c.Shape(Draw.Poly(6, -38, 0, 38, 0, 0, 88), colour), turn: -x / 31);
        }
    }
}

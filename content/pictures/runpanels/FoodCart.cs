/*
 * Paints the cart as a stall behind the trader and a counter before him, together with a platter
 * and a price tag. The two layers have different origins: the stall's is the counter's top, which
 * lies 440 above the counter's own. Whoever joins them must shift one by that much, and the
 * stall's wall reaches 20 below its origin, behind the counter. Only the lanterns move.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.RunPanels;

/// <summary>The trader's cart, in two layers between which he stands.</summary>
static class FoodCart
{
    /// <summary>All behind him, from the counter's top at the origin upwards.</summary>
    public static Diorama Stall()
    {
        var scene = new Diorama();
        scene.Still(c =>
        {
            c.Marked(Draw.Round(new(-470, -480, 470, 20), 8), Tone.Hide, () =>
            {
                // Nine lines from -376 to 376, which part the wall into ten boards of 94.
                for (var x = -376; x < 470; x += 94) c.At(x, 0, c => c.Line("M0 20 V-480", Tone.Ink.Fade(.4f), 5));
                c.BothSides(() => c.Glow(380, -290, 330, Hue.Lamp.Fade(.6f)));
            }, 7, 0);
            c.BothSides(() => c.Box(new(452, -500, 492, 20), 8, Tone.Wood, 7));
        });
        // The side's sign mirrors both place and swing, so the lanterns always lean opposite ways.
        // The awning is added after them and lies in front.
        foreach (var side in (int[])[-1, 1]) scene.Moving($"lantern {side}", side * 396, -440, Lantern, Keys.Rock(4, -5 * side, 5 * side));
        scene.Still(Awning);
        return scene;
    }

    /// <summary>All in front of him; the counter's top begins 440 above the origin.</summary>
    public static void Counter(SKCanvas c)
    {
        c.Marked(Draw.Round(new(-496, -320, 496, 330), 26), Tone.Teal.Dark(.1f), () =>
        {
            // Lines at -190, -60, 70 and 200 part the front into five boards of 130.
            for (var y = -190; y < 330; y += 130) c.At(0, y, c => c.Line("M-500 0 H500", Tone.Ink.Fade(.3f), 5));
        }, 8);
        // The top widens from 484 to 518 towards the viewer. The edge drawn next, from -336 to
        // -296, hides the seam between it and the front.
        c.Marked(Draw.Poly(14, -484, -440, 484, -440, 518, -330, -518, -330), Tone.Wood.Light(.2f),
            () => c.Line("M-500 -404 H500 M-510 -368 H510", Tone.Leather.Fade(.4f), 4), 7, 0);
        c.Box(new(-520, -336, 520, -296), 14, Tone.Wood, 7);
        c.BothSides(() => c.At(340, 334, Wheel));
    }

    public static void Platter(SKCanvas c)
    {
        c.Dot(4, 12, 128, 30, Tone.Ink.Fade(.3f));
        c.Ball(0, 0, 126, 32, Tone.White);
        c.Dot(0, -1, 88, 19, Tone.Steel);
    }

    /// <summary>A sheet of paper on a string.</summary>
    public static void PriceTag(SKCanvas c)
    {
        c.Shape(Draw.Poly(22, -100, -262, 100, -262, 152, -206, 152, 298, -152, 298, -152, -206), Tone.Parchment, 6, 6);
        c.Ball(0, -236, 10, 10, Tone.Deep, 3);
        // Drawn after the hole, so that the string seems to come out of it.
        c.Rod("M0 -236 V-296", Tone.Sand, 6, 3.5f);
        c.Ball(0, -296, 9, 9, Tone.Gold, 4);
    }

    static void Awning(SKCanvas c)
    {
        const int Stripes = 9;
        for (var i = 0; i < Stripes; i++)
        {
            // Stripes are 96 wide at the top and 114 below, so the awning spreads from ±432 to
            // ±513. The odd number of them makes both outer ones red.
            var (top, low) = (-432 + i * 96f, -513 + i * 114f);
            var colour = i % 2 == 0 ? Tone.Red : Tone.White;
            c.Shape(Draw.Poly(3, top, -620, top + 96, -620, low + 114, -480, low, -480), colour, 6, 0);
            // The arc's radius of 57 is half the stripe's lower width, so each flap ends in one
            // full curve.
            c.At(low, -480, c => c.Shape("M0 0 H114 V20 A57 46 0 0 1 0 20Z", colour.Dark(.08f), 6, 6));
        }
        c.Box(new(-450, -640, 450, -608), 16, Tone.Wood, 7);
    }

    /// <summary>
    /// Hangs down from its hook at the origin, so that it rocks about it. The box sticks out 11
    /// above and below the globe, as its caps.
    /// </summary>
    static void Lantern(SKCanvas c)
    {
        c.Line("M0 0 V84", Tone.Ink, 6);
        c.Box(new(-22, 78, 22, 196), 6, Tone.Hide);
        c.Marked(Draw.Oval(0, 137, 50, 48), Hue.Lava, () =>
        {
            c.Glow(0, 137, 50, Hue.Lamp);
            c.Line("M0 86 Q-50 137 0 188 Q50 137 0 86", Tone.Red.Fade(.5f), 4);
        }, 5, 5);
    }

    static void Wheel(SKCanvas c)
    {
        // Turns of 10, 55, 100 and 145 degrees: each rod runs through the hub, so four of them
        // make eight spokes. The rim comes later and covers their ends.
        for (var turn = 10; turn < 180; turn += 45) c.At(0, 0, c => c.Rod("M-90 0 H90", Tone.Wood, 14), turn: turn);
        c.Rod("M-96 0 a96 96 0 1 0 192 0 a96 96 0 1 0 -192 0", Tone.Red, 26, 6);
        c.Ball(0, 0, 26, 26, Tone.Gold);
    }
}

/*
 * Adds painters for loose scenery to the canvas as extension methods, each in its own small
 * coordinates with up as negative y. Callers move, scale or mirror them, and pass colours where a
 * place has its own. Several draw one piece and repeat it through BothSides or a loop, so a change
 * to that piece shows in each copy.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>Things that lie about in more than one place. Each stands on the origin.</summary>
static class Props
{
    public static void Rock(this SKCanvas c, SKColor colour)
    {
        c.Shape(Draw.Poly(12, -46, 4, -40, -30, -8, -48, 30, -36, 48, 4), colour, 6, 9);
        c.Line("M-6 -30 L8 -18 L4 -6", colour.Dark(.35f), 4);
    }

    /// <summary>Two rails and some posts, running to the right.</summary>
    public static void Fence(this SKCanvas c, int posts, SKColor colour)
    {
        const float Apart = 40;
        // The rails pass the outer posts by 12: four posts stand at 0, 40, 80 and 120, and the
        // rails run from -12 to 132. They lie behind the posts.
        foreach (var y in new[] { -44, -22 }) c.Box(new(-12, y, (posts - 1) * Apart + 12, y + 9), 4, colour.Dark(.12f), 4);
        for (var i = 0; i < posts; i++)
            c.At(i * Apart, 0, c => c.Shape(Draw.Poly(4, -9, 0, -9, -50, 0, -62, 9, -50, 9, 0), colour, 4.5f, 3));
    }

    public static void Door(this SKCanvas c, SKColor colour)
    {
        c.Shape("M-28 0 V-58 A28 28 0 0 1 28 -58 V0Z", colour, 6, 5);
        // At 9 from the middle the arch reaches up to about -84, so grain from -80 stays inside
        // the door.
        c.Line("M-9 -80 V-4 M9 -80 V-4", colour.Dark(.25f), 3);
        c.Ball(16, -38, 4.5f, 4.5f, Tone.Gold, 2.5f);
    }

    /// <summary>A lit window, round the origin.</summary>
    public static void Window(this SKCanvas c)
    {
        c.Shape(Draw.Round(new(-19, -18, 19, 18), 14), Hue.Lamp, 6, 0);
        c.Line("M0 -18 V18 M-19 0 H19", Tone.Ink, 4);
    }

    public static void Campfire(this SKCanvas c)
    {
        c.At(0, -18, c => c.Flame(Hue.Lava, Hue.Lamp), .85f);
        // One log, tilted by 14 degrees, and its mirror image cross over the flame's foot.
        c.BothSides(() => c.At(0, -10, c => c.Box(new(-46, -9, 46, 9), 9, Hue.Bark), turn: 14));
    }

    /// <summary>A cloud far away, and so without ink.</summary>
    public static void Cloud(this SKCanvas c, SKColor colour) =>
        c.Area("M-103 10 A27 27 0 0 1 -103 -44 H-92 A52 52 0 0 1 6 -72 A42 42 0 0 1 80 -44 H103 A27 27 0 0 1 103 10Z", colour);

    public static void Smoke(this SKCanvas c, SKColor colour) =>
        c.Shape(Brush.Puffs(-16, 2, 16, 2, -10, 19, 18, 4, 15, 0, 8, 14), colour, 4, 4);

    public static void Butterfly(this SKCanvas c, SKColor colour)
    {
        c.BothSides(() => c.Shape("M0 0 Q6 -24 22 -18 Q28 -4 12 1 Q22 12 12 16 Q2 16 0 0Z", colour, 3.5f, 2));
        // The body covers the seam where the wings meet.
        c.Line("M0 -8 V10", Tone.Ink, 6);
    }
}

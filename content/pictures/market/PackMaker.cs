/*
 * Paints the object that rises from each pack's window, plus one stretchable cloth. Burst gives
 * these pictures a common size and a common foot at the origin, so heights are negative. Each
 * painter layers smaller helpers: Spray scatters goods behind, Piggy, Sack and SleepingSet are the
 * main subjects, and Cloudbank hides the foot of a scene. The order of calls is the order of
 * depth, so moving a call changes what is hidden.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>What bursts out of the top of each pack's window, and the cloth that its contents lie on.</summary>
sealed class PackMaker : MarketMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Burst("starter", Starter),
        Burst("pro", Pro),
        Burst("meteor", Meteor),
        Burst("thunder", Thunder),
        Burst("no-adverts", NoAdverts),
        Burst("quiet", Quiet),
        Burst("coins", c => Sack(c, Tone.Wood, "coin")),
        Burst("souls", c => Sack(c, Hue.Navy.Light(.15f), "soul")),
        Burst("golden", GoldenTicket),
        Sliced("pack-cloth", 780, 250, 50, Cloth),
    ];

    static Recipe Burst(string name, Action<SKCanvas> paint) => Standing($"pack-{name}", 800, 540, paint);

    static void Starter(SKCanvas c)
    {
        // The lid is drawn about its own middle and then shrunk and turned by -42 degrees as one
        // piece, so that it seems thrown off the box below.
        c.At(-236, -330, c =>
        {
            c.BothSides(() => c.Shape("M0 -34 Q30 -110 84 -86 Q96 -40 0 -30Z", Tone.Gold, 7, 7));
            c.Box(new(-130, -34, 130, 24), 12, Tone.Red, 8);
            c.Box(new(-24, -38, 24, 28), 8, Tone.Gold, 7);
        }, .9f, -42);
        Spray(c, "diamond", "coin");
        // The pig's feet end at 112 in its own space, or about -157 here after scaling. The box
        // starts at -186 and is drawn afterwards, so it hides them and the pig seems to sit
        // inside.
        c.At(14, -282, c => Piggy(c, Hue.Pink), 1.12f, -8);
        c.Shape(Draw.Poly(14, -186, -190, 186, -190, 170, 0, -170, 0), Tone.Red, 8, 12);
        c.Box(new(-36, -194, 36, 4), 8, Tone.Gold, 7);
    }

    static void Pro(SKCanvas c)
    {
        Spray(c, "diamond", "diamond");
        c.At(0, 0, RewardChest.Paint, 1.2f);
        // The crown shares the pig's space, so both tilt together.
        c.At(0, -340, c =>
        {
            Piggy(c, Tone.Gold);
            Thing(c, "crown", 44, -104, 84, 12, 6);
        }, 1, -6);
    }

    /// <summary>
    /// Draws a pig facing right, with the origin in the middle of its body, so that callers can
    /// place, scale and turn it. Tail, legs and far ear come before the body, which covers their
    /// roots; the near ear and the face come after it.
    /// </summary>
    static void Piggy(SKCanvas c, SKColor colour)
    {
        c.Rod("M-116 -14 q-34 -4 -28 -28 q12 -16 18 2", colour, 8, 6);
        foreach (var x in new[] { -76, 36 }) c.Box(new(x, 50, x + 42, 112), 14, colour.Dark(.12f), 7);
        c.Shape(Draw.Poly(10, 62, -70, 112, -106, 112, -36), colour.Dark(.12f), 7);
        c.Shape(Draw.Oval(0, 0, 126, 94), colour, 8, 12);
        c.Shape(Draw.Poly(10, 4, -66, 22, -118, 58, -68), colour.Dark(.08f), 7);
        c.Line("M-70 -58 Q-48 -72 -24 -72", Tone.Ink, 12);
        c.At(62, -14, c => c.Gaze(30, -6, 12));
        c.Dot(8, 16, 16, 10, Hue.Blush);
        c.Ball(72, 28, 38, 28, colour.Dark(.1f), 6);
        c.Line("M60 22 v10 M84 22 v10", Tone.Ink, 8);
    }

    /// <summary>The staff itself is laid over this by the template.</summary>
    static void Meteor(SKCanvas c)
    {
        foreach (var (x, y, size) in new[] { (-230, -300, 1.1f), (270, -190, .8f), (-96, -420, .6f) })
        {
            // The flame is drawn upright with its tip at -180, and the turn of -38 then leans the
            // tail to the upper left. The rock goes over the flame's round lower end.
            c.At(x, y, c =>
            {
                c.Shape("M-52 0 Q-58 -70 -34 -130 L-20 -92 L0 -180 L20 -100 L38 -140 Q58 -70 52 0 A52 52 0 0 1 -52 0Z", Hue.Lava, 7, 6);
                c.Area("M-36 0 Q-36 -50 -18 -76 L0 -112 L18 -70 Q36 -50 36 0Z", Hue.Lamp);
                c.Ball(0, 4, 38, 38, Hue.Basalt, 6);
                c.Dot(-10, -4, 9, 8, Hue.Basalt.Dark(.3f));
                c.Dot(14, 16, 7, 6, Hue.Basalt.Dark(.3f));
            }, size, -38);
        }
        Cloudbank(c, Hue.Lava.Light(.55f));
    }

    static void Thunder(SKCanvas c)
    {
        // The bolts come before the clouds, so the bank stays in front of them.
        foreach (var (x, y, size, turn) in new[] { (-220, -300, 1.2f, -24), (240, -270, 1, 30), (-96, -440, .6f, -8) })
            c.At(x, y, c => c.Shape("M-10 -90 H46 L14 -22 H50 L-30 96 L-8 12 H-46Z", Tone.Gold, 7, 6), size, turn);
        Cloudbank(c, Tone.Steel);
    }

    /// <summary>
    /// Two rows of puffs, each given as x, y and radius. The darker outer row is listed for one
    /// side and mirrored, and the lighter front row then covers its inner ends. Callers draw it
    /// last, to hide the lower part of their scene.
    /// </summary>
    static void Cloudbank(SKCanvas c, SKColor colour)
    {
        c.BothSides(() => c.Shape(Brush.Puffs(300, -50, 48, 236, -84, 62, 150, -90, 66), colour.Dark(.14f), 7, 9));
        c.Shape(Brush.Puffs(-190, -46, 50, -104, -66, 66, 0, -78, 76, 104, -66, 66, 190, -46, 50), colour, 7, 10);
    }

    static void NoAdverts(SKCanvas c)
    {
        Spray(c, "diamond", "soul");
        SleepingSet(c);
        Thing(c, "forbidden", 176, -130, 190, 0, 8);
    }

    static void Quiet(SKCanvas c)
    {
        Thing(c, "moon", -250, -360, 170, -10, 8);
        SleepingSet(c);
        Cloudbank(c, Hue.Snow);
    }

    /// <summary>
    /// A television asleep, shared by two packs. The aerial and its foot come first so that the
    /// cabinet covers their lower ends, and the face goes on last, over the screen.
    /// </summary>
    static void SleepingSet(SKCanvas c)
    {
        c.Rod("M0 -340 L-70 -440 M0 -340 Q70 -430 116 -410", Tone.Steel, 8, 6);
        foreach (var (x, y) in new[] { (-72, -444), (120, -408) }) c.Ball(x, y, 15, 15, Tone.Red, 6);
        c.Ball(0, -330, 50, 30, Tone.Gold, 7);
        Board(c, new(-200, -330, 200, -10), 50, Tone.Wood, 8);
        c.Shape(Draw.Round(new(-166, -298, 166, -70), 56), Hue.Ice, 7, 10);
        c.BothSides(() =>
        {
            // The curve sags by its middle, which reads as a closed eye; mirroring gives the
            // second.
            c.Line("M38 -204 q30 30 60 0", Tone.Ink, 10);
            c.Dot(108, -160, 22, 13, Hue.Blush);
        });
        c.Dot(0, -150, 14, 17, Tone.Ink);
    }

    /// <summary>
    /// The dark mouth comes first, then the heap, then the cloth and its rim, so the goods look
    /// sunk into the sack. Changing this order would leave them floating in front.
    /// </summary>
    static void Sack(SKCanvas c, SKColor cloth, string goods)
    {
        Spray(c, goods, goods);
        c.Ball(0, -272, 150, 46, cloth.Dark(.4f), 8);
        // Goods lean away from the middle by a quarter of their x: -104 gives -26 degrees and 60
        // gives 15. The last one listed lies in front.
        foreach (var (x, y) in new[] { (0, -380), (-58, -340), (60, -338), (-104, -292), (104, -290), (0, -300) })
            Thing(c, goods, x, y, 108, x / 4f);
        c.Shape("M-128 -240 Q-236 -130 -196 -30 Q-180 2 0 2 Q180 2 196 -30 Q236 -130 128 -240Z", cloth, 8, 14);
        c.Shape("M-158 -280 Q0 -226 158 -280 Q176 -240 140 -214 Q0 -172 -140 -214 Q-176 -240 -158 -280Z", cloth.Light(.25f), 8, 8);
        c.Line("M-132 -150 l26 14 M-112 -164 l-12 38 M120 -120 q16 24 10 50", cloth.Dark(.4f), 7);
    }

    static void GoldenTicket(SKCanvas c)
    {
        Spray(c, "diamond", "soul");
        c.At(0, -210, c =>
        {
            // The arcs bend inwards at both ends and cut half-round notches of radius 36.
            c.Shape("M-230 -130 H230 V-36 A36 36 0 0 0 230 36 V130 H-230 V36 A36 36 0 0 0 -230 -36Z", Tone.Gold, 8, 12);
            c.StrokeBox(new(-168, -98, 96, 98), 22, Tone.Gold.Dark(.28f), 7);
            // Six dashes, from -108 to 92, mark off the stub. The last ends at 110, still inside
            // the ticket's edge at 130.
            for (var y = -108; y < 110; y += 40) c.Line($"M132 {y} v18", Tone.Gold.Dark(.35f), 8);
            c.Shape(Brush.Spiky(-36, 6, 84, 84, 5, .5f, 12), Tone.White, 6, 6);
            Thing(c, "crown", -150, -170, 160, -16, 8);
        }, 1, -8);
    }

    /// <summary>Two kinds of goods in turn, flying out to both sides.</summary>
    static void Spray(SKCanvas c, string one, string other)
    {
        (int X, int Y, int Size)[] places = [(262, -330, 112), (180, -452, 74), (-300, -170, 104), (330, -190, 84), (-150, -474, 64)];
        // Even places take the first kind, so of the five it gets three and the second gets two.
        // The turn follows x, so 262 leans about 19 degrees right and -300 about 21 left.
        foreach (var (index, (x, y, size)) in places.Index()) Thing(c, index % 2 == 0 ? one : other, x, y, size, x / 14f, 6);
    }

    // White, for each pack to dye.
    static void Cloth(SKCanvas c, SKRect body)
    {
        using var shape = Draw.Round(body, 30);
        // The shading runs from light grey to white, so it still shows when a colour is multiplied
        // over it.
        using var light = Draw.Down(body.Top, body.Bottom, SKColors.LightGray, SKColors.White);
        // The fill that follows covers the inner half of this stroke, leaving 5 of its 10 outside
        // the cloth.
        c.StrokeShape(shape, Tone.Ink, 10);
        c.DrawPath(shape, light);
        c.Crescent(shape, 0, 8, Tone.Ink.Fade(.25f));
        c.StrokeBox(body.Grow(-12), 20, Tone.Ink.Fade(.22f), 3);
    }
}

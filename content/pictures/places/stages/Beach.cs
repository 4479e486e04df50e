/*
 * Gives the beach stage its colours, wayside objects, diorama, ground pattern, horizon and litter.
 * Build puts the scenery into one still layer and then adds the palm's crown, the boat and the
 * gull as moving parts. The private painters serve more than one picture: Lighthouse and Boat
 * return on the horizon, and Clam, Starfish and Sandcastle by the wayside. Pattern and Horizon
 * take tints from Ground and Trodden, so changing those colours changes them too.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>Shell bay.</summary>
sealed class Beach() : Place("beach")
{
    public override SKColor Ground => new(0xFFF6DE9E);

    public override SKColor Soil => new(0xFFD9A868);

    public override SKColor Trodden => new(0xFFE2BE7E);

    public override SKColor Distance => new(0xFF3DB4DC);

    /// <summary>
    /// The starfish is centred on its origin, where the others stand on theirs, so it is raised by
    /// 22.
    /// </summary>
    public override Action<SKCanvas>[] Wayside => [Clam, c => c.Rock(Hue.Stone), c => c.At(0, -22, Starfish, 1.5f), Sandcastle];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.OnTurf(() =>
            {
                const string Bay = "M-170 -170 Q-200 -110 -130 -84 Q-90 -50 -140 -20 Q-170 10 -130 70 H-400 V-170Z";
                // Strokes are centred on the shoreline, and the water then hides their inner
                // halves. That leaves 10 of white foam and 10 of darker sand beyond it.
                c.Line(Bay, Trodden, 40);
                c.Line(Bay, Tone.White, 20);
                c.Shape(Bay, Hue.Water, 0, 0);
                c.Line("M-320 -52 q10 8 20 0 q10 8 20 0 M-226 -4 q10 8 20 0 q10 8 20 0", Tone.White, 4);
            });
            c.Put(178, -92, 1, 116, Lighthouse);
            c.Put(-74, -116, 1.2f, 44, Trees.PalmTrunk);
            c.Put(60, -58, .7f, 60, Sandcastle);
            c.Put(304, -60, .76f, 50, Clam);
            c.At(56, 14, Starfish, .8f, 14);
        });
        // The crown belongs on the still trunk: (-74, -116) plus 1.2 times the trunk's end (30,
        // -230) gives (-38, -392). Move or scale one, and the other must follow.
        diorama.Moving("palm", -38, -392, c => c.At(0, 0, Trees.PalmCrown, 1.2f), Keys.Rock(3, -4, 4));
        diorama.Moving("boat", -244, -50, Boat, Keys.Swing(4, new(0, Turn: -4), new(0, Y: 4, Turn: 4)));
        diorama.Moving("gull", -270, -370, Gull, Keys.Swing(3, new(0, Turn: 8), new(0, X: 20, Y: 22, Turn: -6)));
    }

    public override void Pattern(SKCanvas c)
    {
        c.Clear(Ground.Mix(Trodden, .7f));
        // Ten waves go from 500 to 2750, every other one lighter. The pools come later, so that no
        // wave crosses them.
        for (var i = 0; i < 10; i++) c.Wave(500 + i * 250, 360, 0, Ground.Light(i % 2 == 0 ? .08f : .26f), Ground.Light(.55f));
        c.At(300, 700, c => c.Pool(Hue.Water.Light(.45f), Trodden), .48f);
        c.At(800, 1060, c => c.Pool(Hue.Water.Light(.45f), Trodden), .36f, mirror: true);
    }

    public override void Horizon(SKCanvas c)
    {
        // Ripples drop by 0, 46 and 92 in turn, which breaks up the straight row.
        c.Row(40, 190, -250, 1.3f, (c, i) => c.At(0, i % 3 * 46, c => c.Line("M0 0 q10 8 20 0 q10 8 20 0", Tone.White.Fade(.7f), 4)));
        c.At(380, -130, Boat, .8f);
        // Foam comes before the sand, which lies 26 lower and half a step of 120 along. The foam's
        // top is at -60 and the sand's at -28, so white shows above the beach.
        c.Row(0, 120, -20, 1, (c, _) => c.Dot(0, 0, 84, 40, Tone.White));
        c.Row(60, 120, 6, 1, (c, _) => c.Dot(0, 0, 90, 34, Trodden));
        c.Put(60, 24, 1, 44, Trees.Palm);
        // The mirror goes round the whole palm, so this one leans to the left.
        c.At(1030, 24, c => c.Put(0, 0, 1, 44, Trees.Palm), mirror: true);
        c.Put(820, 10, .62f, 116, Lighthouse);
    }

    public override void Litter(SKCanvas c, int index)
    {
        // Of five indices in a row, one gives a starfish, one a shell and three a ripple: 5, then
        // 7, then 6, 8 and 9.
        if (index % 5 == 0) c.Shape(Brush.Spiky(0, 0, 17, 15, 5, .55f, 4), Hue.Blush, 0, 0);
        else if (index % 5 == 2) c.Area("M-5 8 L-14 -4 Q0 -22 14 -4 L5 8Z", Tone.White);
        else c.Line("M-22 0 q11 -8 22 0 q11 8 22 0", Trodden, 5);
    }

    static void Lighthouse(SKCanvas c)
    {
        // The red bands run past the walls on both sides and rely on Marked to trim them to the
        // tower.
        c.Marked(Brush.Outline("M-78 -10 L-50 -280 H50 L78 -10 Q0 12 -78 -10Z"), Tone.White,
            () => c.Line("M-90 -40 Q0 -14 90 -40 M-80 -150 Q0 -128 80 -150 M-70 -256 Q0 -238 70 -256", Tone.Red, 54), 8, 11);
        c.At(0, 1, c => c.Door(Hue.Navy), .85f);
        c.At(0, -192, Props.Window, .8f);
        c.Glow(0, -326, 110, Hue.Lamp.Fade(.8f));
        c.Shape(Draw.Round(new(-38, -358, 38, -290), 4), Hue.Lamp, 7, 0);
        c.Dot(0, -324, 15, 19, SKColors.White);
        c.Line("M-20 -356 V-292 M20 -356 V-292", Tone.Ink, 4);
        // The gallery covers the foot of the lantern's glass, and the roof, painted last of these,
        // covers its top from -358 to -354.
        c.Box(new(-70, -298, 70, -274), 10, Hue.Navy, 7);
        c.Ball(0, -412, 9, 9, Tone.Gold);
        c.Shape("M-56 -354 Q-40 -398 0 -404 Q40 -398 56 -354Z", Tone.Red, 7, 7);
        c.At(-70, 8, c => c.Rock(Hue.Stone), .8f);
        c.At(74, 6, c => c.Rock(Hue.Stone), .66f);
    }

    static void Boat(SKCanvas c)
    {
        c.Rod("M0 -30 V-176", Tone.Wood, 6);
        c.Marked(Brush.Outline("M10 -164 Q66 -120 70 -52 H10Z"), Tone.White, () => c.Line("M0 -96 H80", Tone.Teal, 20), 5, 5);
        c.Shape("M-10 -140 Q-40 -100 -58 -52 H-10Z", Tone.Gold, 5, 4);
        // The hull comes after the mast and hides its foot at -30.
        c.Marked(Brush.Outline("M-74 -38 H78 Q66 2 44 4 H-42 Q-66 0 -74 -38Z"), Tone.Red,
            () => c.Line("M-80 -28 H80", Tone.White, 8), 6, 5);
    }

    static void Clam(SKCanvas c)
    {
        c.Shape(Brush.Puffs(0, -44, 34, -38, -44, 18, -28, -68, 19, 0, -78, 20, 28, -68, 19, 38, -44, 18), Hue.Pink, 5.5f, 5);
        c.Line("M-40 -52 L-12 -26 M-16 -76 L-4 -30 M16 -76 L4 -30 M40 -52 L12 -26", Hue.Pink.Dark(.22f), 4);
        c.Ball(0, -12, 50, 16, Hue.Pink.Light(.2f), 5.5f);
        c.Ball(0, -28, 17, 17, Tone.White, 4.5f);
    }

    static void Starfish(SKCanvas c)
    {
        c.Shape(Brush.Spiky(0, 0, 30, 24, 5, .55f, 6), Hue.Blush.Dark(.06f), 4, 3);
        c.Line("M0 0 v.1 M0 -9 v.1 M9 -2 v.1 M-9 -2 v.1", Hue.Cream, 4);
    }

    static void Sandcastle(SKCanvas c)
    {
        var sand = Tone.Gold.Mix(Tone.Sand, .6f);
        c.Line("M0 -90 V-132", Tone.Ink, 5);
        c.Shape(Draw.Poly(2, 2, -132, 30, -122, 2, -112), Tone.Teal, 3.5f, 0);
        c.Shape("M-26 0 V-96 H-15 V-86 H-6 V-96 H6 V-86 H15 V-96 H26 V0Z", sand);
        // One tower and its mirror image. It begins at 22, inside the keep's edge at 26, so no gap
        // shows.
        c.BothSides(() => c.Shape("M22 2 L25 -60 H34 V-51 H44 V-60 H53 L57 2Z", sand, 5, 4));
        c.Area("M-10 0 V-20 A10 10 0 0 1 10 -20 V0Z", Tone.Hide);
    }

    static void Gull(SKCanvas c) =>
        c.Shape("M0 6 Q-18 -12 -44 -4 Q-24 -32 0 -10 Q24 -32 44 -4 Q18 -12 0 6Z", Tone.White, 4, 0);
}

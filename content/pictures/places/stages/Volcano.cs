/*
 * Paints the furnace volcano on Skia canvases. Build's order sets the depth: smoke goes behind the
 * mountain, the still scene in the middle, and sparks in front. Mountain is used near and far, and
 * takes the lower course of its lava as path text so that each view can end it differently.
 * LavaStream paints the glowing flow for the mountains and for the river in Horizon.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The furnace volcano.</summary>
sealed class Volcano() : Place("volcano")
{
    static readonly SKColor Cone = new(0xFF75587A), Ash = new(0xFFCFC3D6);

    public override SKColor Ground => new(0xFF93809A);

    public override SKColor Soil => new(0xFF57405C);

    public override SKColor Trodden => new(0xFFB39CA6);

    public override SKColor Distance => new(0xFF7A3550);

    public override Action<SKCanvas>[] Wayside =>
        [c => c.Rock(Hue.Basalt), c => Cluster(c, Tone.Red.Light(.15f)), c => Cluster(c, Tone.Gold)];

    public override void Build(Diorama diorama)
    {
        for (var i = 0; i < 3; i++)
            diorama.Moving($"smoke {i}", 30, -440, c => c.At(0, 0, c => c.Smoke(Ash), 1.3f),
                Diorama.Drift(3, i / 3f, 70 - i * 60, 100, .6f));
        diorama.Still(c =>
        {
            c.At(-232, -98, c => c.Shape(Draw.Poly(12, -66, 0, -34, -130, -10, -110, 16, -186, 74, -10), Hue.Basalt, 7, 9));
            c.At(270, -90, c => c.Shape(Draw.Poly(12, -60, -10, -4, -160, 20, -96, 34, -106, 56, 6), Hue.Basalt, 7, 9));
            // This flow runs on past the mountain's foot to (-264, 74), out over the ground, where
            // the usual one stops at (-140, 10).
            c.At(30, -92, c => Mountain(c, flow: "Q-130 -80 -136 -20 Q-140 24 -200 34 Q-270 46 -264 74"));
            c.At(92, -78, Furnace);
            c.Put(-304, -48, .74f, 46, c => Cluster(c, Tone.Red.Light(.15f)));
            c.Put(312, -48, .6f, 46, c => Cluster(c, Tone.Gold));
            c.Put(-150, 12, .66f, 50, Anvil);
        });
        for (var i = 0; i < 3; i++)
            diorama.Moving($"spark {i}", 10 + i * 20, -430, c => c.Ball(0, 0, 10, 10, Hue.Lava, 4),
                Diorama.Drift(6, i / 3f, i * 110 - 120, 80, -.4f));
    }

    public override void Pattern(SKCanvas c)
    {
        c.Clear(Ground.Dark(.25f));
        // The glows must lie between the clear, which would wipe them, and the plates, which go
        // over them.
        foreach (var (x, y) in new[] { (200, 420), (880, 560), (420, 900), (1000, 1120), (60, 1200), (640, 1860) })
            c.Glow(x, y, 380, Hue.Lava);
        c.Plated(Ground.Dark(.06f));
    }

    public override void Horizon(SKCanvas c)
    {
        c.Row(0, 170, 0, 1,
            (c, i) => c.At(0, 0, c => c.Area("M-130 0 L-30 -200 L0 -170 L24 -240 L130 0Z", Cone.Dark(.4f)), 1 - i % 2 * .25f));
        c.At(270, -20, c => Mountain(c), .8f);
        // Mirrored, so that its lava runs down the other side from its neighbour's.
        c.At(850, -20, c => Mountain(c), .6f, mirror: true);
        LavaStream(c, "M-40 -10 Q130 -36 280 -12 T560 -10 T840 -12 T1120 -14", 50);
        // Only the first two Wayside entries appear here, and the list must hold at least those
        // two.
        c.Row(40, 200, 34, .9f, (c, i) => Wayside[i % 2](c));
    }

    public override void Litter(SKCanvas c, int index)
    {
        // Even indexes give dark specks, odd ones a crack. Of the cracks, 1, 7, 13 and so on glow
        // with lava; the others are dark.
        if (index % 2 == 0) c.Line("M-10 0 h4 M10 6 h1 M6 -8 h1", Ground.Dark(.16f), 8);
        else c.At(0, 0, c => c.Line("M-28 0 L-8 -6 L4 4 L26 -2 M4 4 L2 16", index % 6 == 1 ? Hue.Lava : Ground.Dark(.2f), 4),
            turn: index * 20);
    }

    /// <summary>
    /// Three strokes along one path, each narrower and drawn over the last: a width of 34 gives 34,
    /// then about 21, then about 6. The river and the mountain flows keep the same proportions.
    /// </summary>
    static void LavaStream(SKCanvas c, string way, float width)
    {
        c.Rod(way, Hue.Lava.Dark(.1f), width, 5);
        c.Line(way, Hue.Lava.Light(.15f), width * .62f);
        c.Line(way, Hue.Lamp, width * .18f);
    }

    /// <param name="flow">How the lava goes on from halfway down.</param>
    static void Mountain(SKCanvas c, string flow = "Q-130 -80 -140 10")
    {
        c.Marked(Brush.Outline("M-236 -6 Q-120 -130 -80 -320 H80 Q120 -130 236 -6 Q0 40 -236 -6Z"), Cone,
            () => c.Line("M-10 -190 Q-14 -130 -40 -80 M70 -200 Q84 -160 100 -136 M150 -70 l24 36", Cone.Dark(.3f), 6), 8, 12);
        // The flow is joined to the end of this path, so it must be path commands that carry on
        // from (-98, -130).
        LavaStream(c, "M-52 -290 Q-60 -190 -98 -130 " + flow, 34);
        c.Shape("M-80 -320 L-92 -270 Q-70 -240 -34 -268 Q-24 -222 -6 -230 Q6 -234 8 -266 Q24 -280 34 -254 Q46 -196 64 -222 " +
            "Q66 -270 91 -270 L80 -320Z", Hue.Lava, 6, 4);
        // Painted after the lip of lava to cover the lip's ink where the stream runs through it.
        // At 32 it stays just inside the stream's 34.
        c.Line("M-53 -280 Q-55 -260 -59 -240", Hue.Lava.Light(.1f), 32);
        c.Shape(Draw.Oval(0, -320, 82, 22), Hue.Lava, 7, 0);
        c.Dot(0, -319, 60, 12, Hue.Lamp);
    }

    static void Furnace(SKCanvas c)
    {
        c.Shape("M-62 0 V-62 A62 62 0 0 1 62 -62 V0Z", Hue.Stone.Dark(.1f), 6, 6);
        c.Line("M0 -124 V-100 M-44 -106 L-28 -90 M44 -106 L28 -90 M-62 -60 H-40 M62 -60 H40 M-62 -28 H-40 M62 -28 H40", Tone.Ink, 4);
        c.Shape("M-38 0 V-60 A38 38 0 0 1 38 -60 V0Z", Tone.Red.Dark(.35f), 5, 0);
        c.At(0, -6, c => c.Flame(Hue.Lava, Hue.Lamp, 0), .78f);
    }

    /// <summary>
    /// Two small crystals lean out at either side, and the full-sized one is drawn last to stand in
    /// front.
    /// </summary>
    static void Cluster(SKCanvas c, SKColor colour)
    {
        c.BothSides(() => c.At(20, 0, c => c.Crystal(colour), .68f, 26));
        c.Crystal(colour);
    }

    static void Anvil(SKCanvas c) =>
        c.Shape("M-34 0 Q-14 -16 -16 -34 Q-52 -36 -66 -62 H46 V-42 Q16 -40 18 -26 Q20 -12 36 0Z", Tone.Steel.Dark(.12f), 7, 6);
}

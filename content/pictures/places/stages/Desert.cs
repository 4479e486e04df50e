/*
 * Gives the desert stage its colours, wayside objects, diorama, ground pattern, horizon and
 * litter. Build adds its parts from back to front: the turning sun, the still scenery, then the
 * tumbleweed that passes before the arch. Horizon goes the same way, from dark rocks through dunes
 * to cacti. Arch and Skull are painted round their own origin and scaled as each use needs.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The cactus dunes.</summary>
sealed class Desert() : Place("desert")
{
    /// <summary>
    /// Shared by the arch and the wayside rocks, so that they look cut from the same stone.
    /// </summary>
    static readonly SKColor Sandstone = new(0xFFCE7B68);

    public override SKColor Ground => new(0xFFF2C777);

    public override SKColor Soil => new(0xFFC06B45);

    public override SKColor Trodden => new(0xFFDDA565);

    public override SKColor Distance => new(0xFFD98A5C);

    /// <summary>
    /// At .66 the usual ink of 6 would shrink to about 4, so the cactus gets 8, which comes out at
    /// about 5.3.
    /// </summary>
    public override Action<SKCanvas>[] Wayside =>
        [Plants.PricklyPear, c => c.Rock(Sandstone), Skull, c => c.At(0, 0, c => c.Saguaro(8), .66f)];

    public override void Build(Diorama diorama)
    {
        // The sun has 12 spikes, 30 degrees apart, so after 60 degrees it looks as it did at the
        // start and the loop shows no jump. Another count of spikes may need another turn.
        diorama.Moving("sun", -40, -420, Sun, [new(0, Even: true), new(1, Turn: -60)]);
        diorama.Still(c =>
        {
            c.Area("M-304 -104 Q-190 -214 -60 -181 Q0 -166 60 -154 Q-100 -110 -304 -104Z", Ground.Light(.2f));
            // Only the ridge is inked, so the foot of the dune runs into the ground without a
            // line.
            c.Line("M-312 -107 Q-190 -218 -60 -184 Q0 -169 60 -158", Tone.Ink, 7);
            c.Put(140, -104, 1, 150, Arch);
            c.Line("M-110 -172 Q-150 -140 -90 -112 M-10 -46 q20 -12 40 0 q20 12 40 0 M-190 0 q18 -10 36 0 q18 10 36 0", Trodden, 5);
            c.Put(-214, -72, 1.62f, 40, c => c.Saguaro(4.8f));
            // The flower sits on the big cactus, whose top is 210 high: 1.62 * 210 is about 340,
            // and that far above -72 is -412. It must be moved along with the cactus.
            c.At(-214, -414, c => c.Shape(Brush.Spiky(0, 0, 30, 24, 7, .4f), Hue.Pink, 5, 3));
            c.Ball(-214, -414, 7, 6, Tone.Gold, 3);
            c.Put(-304, -40, .74f, 40, Plants.PricklyPear);
            c.Put(-160, -10, .66f, 50, Skull);
            c.Put(306, -56, .7f, 36, c => c.Saguaro(8));
        });
        diorama.Moving("tumbleweed", 120, -124, Tumbleweed, Keys.Swing(2, new(0, X: -30, Turn: 100), new(0, X: 50, Turn: -100)));
    }

    public override void Pattern(SKCanvas c)
    {
        var dune = Ground.Mix(Hue.Rust, .22f);
        c.Clear(dune);
        for (var i = 0; i < 11; i++) c.Wave(220 + i * 260, 900, i % 2 == 0 ? 240 : 120, i % 2 == 0 ? Ground : dune, dune.Dark(.06f));
    }

    public override void Horizon(SKCanvas c)
    {
        c.Row(0, 270, -60, 1, (c, i) => c.Area("M-120 60 L-90 -120 H-40 L-30 -170 H60 L110 60Z", Distance.Dark(.2f + i % 2 * .08f)));
        c.At(760, -10, Arch, .8f);
        // Each dune is 520 wide but the step is 330, so neighbours overlap, and the two shades
        // tell them apart.
        c.Row(40, 330, 20, 1,
            (c, i) => c.Area("M-260 0 Q-60 -130 40 -84 Q140 -50 260 0 Q0 16 -260 0Z", Ground.Dark(i % 2 == 0 ? .05f : .1f)));
        c.Row(70, 236, 16, 1, (c, i) => c.Put(0, 0, i % 2 == 0 ? .95f : .8f, 40, i % 2 == 0 ? c => c.Saguaro() : Plants.PricklyPear));
    }

    public override void Litter(SKCanvas c, int index)
    {
        // Indices 0, 3 and 6 give pebbles, and those between them ripples.
        if (index % 3 == 0) c.Line("M-10 0 h4 M10 6 h1 M6 -8 h1", Trodden.Dark(.1f), 8);
        else c.Line("M-34 0 q17 -12 34 0 q17 12 34 0", Trodden, 5);
    }

    static void Arch(SKCanvas c)
    {
        // One line goes round the outside and back through the opening, so the gap stays clear and
        // shows what lies behind.
        using var sharp = Brush.Outline(
            "M-150 4 L-132 -130 L-140 -190 L-112 -268 L-30 -286 L-16 -318 L104 -322 L128 -250 L150 -226 L146 -120 L172 10 L64 14 " +
            "L56 -110 L22 -170 L-36 -166 L-62 -110 L-64 8Z");
        c.Marked(sharp.Rounded(18), Sandstone, () =>
        {
            c.Line("M-170 -226 Q0 -206 170 -236 M-170 -70 Q0 -44 190 -70", Hue.Cream.Mix(Sandstone, .4f), 20);
            c.Line("M-170 -140 Q0 -116 190 -146 M-30 -284 Q50 -270 130 -286", Sandstone.Dark(.16f), 12);
            c.Line("M96 -196 l10 20 l-8 16 M-104 -44 l10 14 l-6 16", Sandstone.Dark(.4f), 4);
        }, 8, 13);
    }

    static void Sun(SKCanvas c)
    {
        c.Shape(Brush.Spiky(0, 0, 88, 88, 12, .26f), Hue.Lava.Light(.25f), 6, 0);
        c.Shape(Draw.Oval(0, 0, 54, 54), Hue.Lamp, 5, 0);
    }

    static void Skull(SKCanvas c)
    {
        // The horns come first: their roots at 22 lie behind the skull, which reaches 30 to each
        // side.
        c.BothSides(() => c.Shape("M22 -56 Q56 -54 62 -86 Q78 -40 26 -36Z", Tone.Sand, 5, 3));
        c.Shape(Brush.Even(0, -66, 30, -58, 30, -28, 16, -2, 0, 2), Hue.Bone, 6, 5);
        c.BothSides(() => c.Dot(14, -38, 7, 9, Tone.Ink));
        c.Line("M-5 -14 v5 M5 -14 v5", Tone.Ink, 4);
    }

    static void Tumbleweed(SKCanvas c)
    {
        const string Loop = "M-36 -8 Q0 -32 30 -4 Q12 26 -28 8";
        // All the dark strokes come before the light ones, so no crossing cuts a light twig.
        // Widths of 8 and 2.5 leave 2.75 of dark on each side.
        for (var twig = 0; twig < 4; twig++) c.At(0, 0, c => c.Line(Loop, Tone.Hide, 8), turn: twig * 47);
        for (var twig = 0; twig < 4; twig++) c.At(0, 0, c => c.Line(Loop, Tone.Sand, 2.5f), turn: twig * 47);
    }
}

/*
 * Paints the clearing in layers that can be stacked with other things between them. Sky fills its
 * whole picture, whereas Wood leaves everything above its hills unpainted, so what lies behind
 * shows through. Spoil is a separate heap in the same Earth colour as the ground around the hole,
 * so the two match when laid together.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The clearing in which a chest is found. Its light lies between the sky and the wood.</summary>
sealed class ClearingMaker : RoomMaker
{
    const int SkyHeight = 1200, WoodHeight = 1500;

    static readonly SKColor Earth = Tone.Hide.Light(.06f), Turf = Hue.Needle.Dark(.3f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("clearing-sky", SkyHeight, Sky),
        Backdrop("clearing", WoodHeight, Wood),
        Standing("clearing-spoil", 900, 260, below: 130, Spoil),
    ];

    static void Sky(SKCanvas c)
    {
        Wash(c, 0, SkyHeight, Tone.Dusk, Hue.Navy.Dark(.3f), Hue.Navy);
        // The fixed seed gives the same sky on every run. Adding or reordering draws from it moves
        // the stars that follow.
        var random = new Random(3);
        for (var i = 0; i < 40; i++)
            Twinkle(c, random.Next(ScreenWidth), random.Next(80, 800), random.Next(6, 17), Tone.Sunlight.Fade(.3f + i % 3 * .25f));
    }

    static void Wood(SKCanvas c)
    {
        c.Area("M-10 520 Q200 410 440 500 T860 480 T1090 470 V800 H-10Z", Hue.Navy.Dark(.35f));
        // These trees stand at y 600 before the turf is laid, and its edge, at about 592 there,
        // hides their feet. The larger pines come after it and so stand in front.
        LeftAndRight(c, c => c.At(170, 600, c => c.Pine(Hue.Needle.Dark(.55f)), 1.3f));
        c.Marked(Brush.Outline($"M-20 620 Q540 520 1100 620 V{WoodHeight + 20} H-20Z"), Turf, () =>
        {
            Wash(c, 800, WoodHeight, Tone.Dusk.Fade(0), Tone.Dusk);
            c.Glow(540, 720, 520, Hue.Lamp.Fade(.4f));
        }, ink: 7, relief: 0);
        c.At(20, 680, c => c.Pine(Hue.Needle.Dark(.42f)), 2);
        c.At(1070, 690, c => c.Pine(Hue.Needle.Dark(.46f)), 1.8f);

        c.Shape(Draw.Blob(170, 730, 260, 660, 540, 630, 820, 660, 910, 730, 800, 800, 540, 820, 280, 800), Earth, 7, 9);
        // The hole spans x 240 to 840, and the shovel at 862 stands just beside it.
        c.Dot(540, 716, 300, 56, Tone.Ink);
        c.At(862, 700, Shovel, turn: 14);

        foreach (var (x, y) in ((int, int)[])[(70, 1010), (330, 930), (760, 950), (1000, 1040), (180, 1230), (920, 1260)])
            c.At(x, y, c => c.Tuft(Turf.Light(.12f)), 1.5f);
        c.At(110, 1130, c => c.Mushroom(Tone.Red.Dark(.15f), 14), .42f);
        c.At(970, 1160, c => c.Rock(Hue.Stone.Dark(.35f)), 1.1f);
    }

    static void Shovel(SKCanvas c)
    {
        c.Rod("M0 -60 V-290 M-30 -296 H30", Tone.Wood, 17, 6);
        c.Shape("M-44 -92 H44 V-20 Q40 20 0 36 Q-40 20 -44 -20Z", Tone.Steel, 6, 7);
    }

    /// <summary>The earth in front of the hole, which hides the foot of the chest.</summary>
    static void Spoil(SKCanvas c)
    {
        c.Shape(Draw.Blob(-380, 30, -320, -44, -220, -22, -90, -6, 70, -10, 210, -26, 320, -52, 384, 30, 220, 80, -220, 80), Earth, 7, 9);
        foreach (var (x, y, size) in ((int, int, int)[])[(-290, 10, 20), (-120, 44, 14), (150, 30, 17), (300, 4, 13), (-400, 84, 15)])
            c.Ball(x, y, size, size * .7f, Earth.Light(.18f), 4);
        foreach (var (x, y, turn) in ((int, int, int)[])[(-200, 30, -20), (40, 56, 10), (232, 60, 24)])
            c.Picture("coin", SKRect.Create(x - 30, y - 30, 60, 60), 4, turn);
        c.Picture("bone", SKRect.Create(330, 30, 90, 90), 5, 40);
    }
}

/*
 * Lists the pictures of the fight as recipes, each a path, a size and a painter that runs on the
 * canvas. Arena paints the full backdrops; the painters here make the torn halves, the banners and
 * the smaller parts. Those made through Centred draw round an origin in the middle of the picture,
 * so their coordinates run to half the width and height on either side. The two halves depend on
 * each other's geometry and have to be changed together.
 */
using System.Numerics;
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Fight;

/// <summary>The pictures of a server's fight, from the search for a rival to the result. Teal is the player's, red the rival's.</summary>
sealed class FightMaker : PictureMaker
{
    const int Width = 1080;

    /// <summary>
    /// Both folders count, because the painters use Brush and Hue from figures as well as Arena
    /// from fight.
    /// </summary>
    protected override IEnumerable<string> OwnInputs => ["pictures/figures", "pictures/fight"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        new("fight/table.png", Width, 1920, Arena.Table),
        new("fight/ring.png", Width, 500, Arena.Ring),
        new("fight/dusk.png", Width, 500, Arena.Dusk),
        new("fight/half-red.png", Width, 1080, c => c.At(Width, 1080, c => Half(c, Tone.Red, tear: -1), turn: 180)),
        new("fight/half-teal.png", Width, 1080, c => Half(c, Tone.Teal, tear: 1)),
        Centred("clash", 620, 420, Clash),
        Centred("lookout", 860, 560, Lookout),
        Centred("deck", Width, 190, Deck),
        Centred("reel", 80, 80, Reel),
        Centred("badge", 100, 100, c => c.Ball(0, 0, 42, 42, Tone.Parchment)),
        Centred("roller", 1040, 110, Roller),
        Centred("banner-won", 980, 260, c => Banner(c, Tone.Teal, Tone.Gold)),
        Centred("banner-lost", 980, 260, c => Banner(c, Tone.Red.Dark(.25f), Tone.Grey)),
        Centred("shelf", 980, 200, Shelf),
        Line("line-own", Tone.Teal),
        Line("line-other", Tone.Red),
    ];

    static Recipe Centred(string name, int width, int height, Action<SKCanvas> paint) =>
        Recipe.Centred($"fight/{name}.png", width, height, paint);

    /// <summary>
    /// The border of 20 on each side takes in the corners of radius 14 and the coloured bar of 12;
    /// if either grows past 20, the border has to grow with it.
    /// </summary>
    static Recipe Line(string name, SKColor side) => new($"fight/{name}.png", 120, 64, c =>
    {
        c.FillBox(new(0, 0, 120, 64), 14, side.Fade(.15f));
        c.FillBox(new(0, 0, 12, 64), 6, side);
    })
    { Border = new Vector4(20) };

    // The lower half. The upper one is the same turned round, with teeth that fit into these.
    static void Half(SKCanvas c, SKColor colour, int tear)
    {
        // Has to be even. Tooth k of the teal half lies at y = 190 - 10k, plus 20 for even k and
        // minus 20 for odd. The turn moves tooth k of the red half to place 14 - k, which is even
        // or odd like k, and with tear -1 the tooth at place k then lies at 1030 - 10k, plus or
        // minus the same 20. The edges therefore match all along, 840 apart.
        const int Teeth = 14;
        var edge = Enumerable.Range(0, Teeth + 1).SelectMany(tooth =>
            new[] { -40 + tooth * (Width + 80f) / Teeth, 190 - tooth * 140f / Teeth + (tooth % 2 == 0 ? 20 : -20) * tear });
        // The sheet runs 40 past the sides and the bottom, so that only its torn edge shows an
        // outline.
        using var sheet = Draw.Poly(4, [.. edge, Width + 40, 1120, -40, 1120]);
        // Comes before the sheet, which covers the inner half of the stroke and leaves a white rim
        // of about 13. Marked disposes of the sheet, so nothing may use it afterwards.
        c.StrokeShape(sheet, Tone.White, 26);
        c.Marked(sheet, colour, () =>
        {
            using var depth = Draw.Down(100, 1080, colour.Light(.12f), colour.Dark(.4f));
            c.DrawPaint(depth);
            c.Rays(540, 120, 1400, Tone.White, .3f, 22);
            // Odd rows shift by 30, half the spacing. The dots shrink from 17 in the bottom row to
            // 2.6 in the ninth; an eleventh row would get a negative radius.
            for (var row = 0; row < 9; row++)
                for (var x = row % 2 * 30; x <= Width; x += 60)
                    c.Dot(x, 1080 - row * 34, 17 - row * 1.8f, 17 - row * 1.8f, colour.Dark(.52f));
        }, 6, 0);
    }

    static void Clash(SKCanvas c)
    {
        // Both stars have 14 points, so their tips line up and the gold shows as a rim all round
        // the inner one.
        c.Shape(Brush.Spiky(0, 0, 296, 196, 14, .3f, 6), Tone.Gold, 8, 10);
        c.Shape(Brush.Spiky(0, 0, 228, 142, 14, .22f, 6), Tone.Press, 0, 0);
    }

    // A grassy knoll with a great stump to stand on, whose top is the picture's middle.
    static void Lookout(SKCanvas c)
    {
        // Painted from the back: knoll, flagpole, stump, then the sand-coloured top over the
        // stump's upper edge, and last the things beside it.
        c.Shape(Draw.Blob(-400, 220, -280, 140, 0, 112, 290, 140, 404, 220, 0, 262), Hue.Grass, 7, 10);
        c.Rod("M-270 170 V-230", Tone.Wood, 14, 6);
        c.Shape("M-262 -236 Q-190 -250 -110 -190 Q-190 -160 -262 -130Z", Tone.Teal, 6, 7);
        c.Ball(-270, -244, 16, 16, Tone.Gold);
        c.Shape("M-150 0 Q-146 120 -200 186 Q-130 190 -96 170 Q0 216 96 170 Q130 190 200 186 Q146 120 150 0Z", Hue.Bark, 7, 12);
        c.Line("M-96 60 Q-92 110 -108 146 M-10 76 V150 M84 66 Q82 110 100 144", Hue.Bark.Dark(.35f), 7);
        c.Shape(Draw.Oval(0, 0, 152, 44), Tone.Sand, 7, 5);
        foreach (var radius in new[] { 110, 64 }) c.StrokeShape(Draw.Oval(0, 0, radius, radius * .27f), Tone.Wood, 4);
        c.Picture("knapsack", SKRect.Create(190, 30, 170, 170), 7, 10);
        c.Picture("mushroom", SKRect.Create(-370, 130, 84, 84), 5, -8);
    }

    // A tape player; the reels and the counter go into its window.
    static void Deck(SKCanvas c)
    {
        // The case reaches down to 140, but the picture ends at 95, so its lower edge is cut off.
        c.Leather(new(-526, -82, 526, 140), 40, Tone.Leather);
        c.Box(new(-210, -52, 210, 74), 22, Tone.Parchment, 6);
        c.FillBox(new(-196, -40, 196, -30), 5, Tone.Red);
        c.Groove(new(-190, -24, 190, 62), 43);
    }

    static void Reel(SKCanvas c)
    {
        c.Ball(0, 0, 32, 32, Tone.White, 4);
        for (var spoke = 0; spoke < 3; spoke++) c.At(0, 0, c => c.Dot(0, -17, 7, 8, Tone.Deep), turn: spoke * 120);
        c.Dot(0, 0, 5, 5, Tone.Red);
    }

    static void Roller(SKCanvas c)
    {
        c.Box(new(-486, -16, 486, 16), 12, Tone.Hide, 6);
        // The knobs cover the ends of the rod at 486 and reach 512 without their ink, just inside
        // the half width of 520.
        c.BothSides(() => c.Ball(484, 0, 28, 32, Tone.Gold, 6));
        c.Box(new(-450, -42, 450, 42), 26, Tone.Sand, 7);
        c.Line("M-410 -20 H410", Tone.Parchment, 9);
    }

    static void Banner(SKCanvas c, SKColor cloth, SKColor trim)
    {
        // The tails go first, so that the cloth hides their inner ends. The dark triangle is the
        // fold that joins the cloth's lower corner at 380, 74 to the tail at 300, 112.
        c.BothSides(() =>
        {
            c.Shape("M300 -40 H474 L424 36 L474 112 H300Z", cloth.Dark(.25f), 7, 8);
            c.Shape("M300 70 H380 L300 112Z", cloth.Dark(.55f), 5, 0);
        });
        c.Shape("M-380 -84 Q0 -132 380 -84 V74 Q0 30 -380 74Z", cloth, 8, 12);
        c.Line("M-362 -66 Q0 -112 362 -66 M-362 52 Q0 10 362 52", trim, 6);
    }

    static void Shelf(SKCanvas c)
    {
        // The brackets start at 60, behind the board that ends at 70, so no gap shows between
        // them.
        c.BothSides(() => c.Shape("M340 60 H400 V66 Q392 92 340 92Z", Tone.Hide, 5, 3));
        c.Box(new(-476, 40, 476, 70), 10, Tone.Wood, 6);
    }
}

/*
 * Lists the pictures for the trader's shed and holds the painters that make them. Recipes pairs
 * each name and size with a painter, which mostly gets the rectangle to fill and draws from its
 * edges. OpenPack builds the backpack out of Lining and Bedroll, and the seams sewn in the lining
 * match the separate pocket picture in size. The pieces are therefore tied by numbers: a new size
 * in one place needs a check of the others.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The trader's shed: its wall of boards, the pegboard, and the open backpack in which weapons are strapped.</summary>
sealed class ArmouryMaker : RoomMaker
{
    static readonly SKColor Boards = Tone.Teal.Dark(.3f).Mix(Hue.Navy, .3f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("shed", 1920, Shed),
        Body("open-pack", 1000, 600, OpenPack),
        Body("pocket", 228, 320, Pocket),
        Body("strap", 228, 26, Strap),
        Body("peg", 60, 70, Peg),
        Body("plank", 1060, 36, (c, body) => Plank(c, body, Tone.Wood)),
        Sliced("pegboard", 120, 120, 48, Pegboard),
        new("rooms/peg-holes.png", 56, 56, c => c.Dot(28, 28, 5, 5, Tone.Leather.Fade(.55f))),
        Sliced("speech", 160, 120, 44, (c, body) => c.SolidBox(body, 36, Tone.White, ink: 5, relief: 4)),
        Body("speech-tail", 44, 44, SpeechTail),
    ];

    static void Shed(SKCanvas c)
    {
        // Eight boards of 135 span 1080. They start 10 above the picture and end 10 below it,
        // which keeps their end strokes out of sight.
        for (var i = 0; i < 8; i++)
        {
            var board = SKRect.Create(i * 135, -10, 135, 1940);
            // The remainders only look random: i * 5 % 3 gives shades 0, 2, 1 in turn, and i * 7 %
            // 4 below sets the knots at 300, 510, 440 and 370.
            c.FillBox(board, 0, Boards.Dark(i * 5 % 3 * .06f));
            c.StrokeBox(board, 0, Boards.Dark(.45f), 6);
            c.At(board.MidX, 300 + i * 7 % 4 * 70, c => c.Line("M0 -22 Q16 0 0 22 Q-16 0 0 -22 M26 -70 V60", Boards.Dark(.25f), 4));
        }
        c.Glow(800, 420, 520, Tone.Sunlight.Fade(.35f));
        Wash(c, 900, 1920, Tone.Dusk.Fade(0), Tone.Dusk.Fade(.45f));
        Plank(c, new(-10, -10, ScreenWidth + 10, 120), Tone.Leather.Dark(.1f));
    }

    /// <summary>
    /// The origin is the middle of the top edge, so x runs from -500 to 500 and both sides can be
    /// drawn as one.
    /// </summary>
    static void OpenPack(SKCanvas c, SKRect body) => c.At(body.MidX, body.Top, c =>
    {
        c.BothSides(() =>
        {
            c.Leather(new(400, 290, 496, 540), 34, Tone.Leather.Dark(.15f), seam: 0);
            c.Box(new(410, 280, 500, 360), 24, Tone.Leather);
            c.Ball(464, 350, 10, 10, Tone.Gold, 4);
        });
        c.Leather(new(-436, 120, 436, 596), 70, Tone.Leather);
        Lining(c, new(-402, 172, 402, 564));
        Bedroll(c);
    });

    static void Lining(SKCanvas c, SKRect box)
    {
        var cloth = Tone.Red.Dark(.22f);
        c.Marked(Draw.Round(box, 40), cloth, () =>
        {
            // Starts one box height to the left, so slanting lines also reach the lower left
            // corner. Drawn on both sides, they cross into diamonds.
            for (var x = box.Left - box.Height; x < box.Right; x += 84)
                c.BothSides(() => c.Line($"M{x} {box.Top} l{box.Height} {box.Height}", cloth.Dark(.22f), 4));
        }, ink: 5, relief: 0);
        // Three pockets with centres 256 apart, each 216 by 308. The pocket picture is 228 by 320,
        // so when centred it covers the seam by 6 all round.
        for (var pocket = -1; pocket <= 1; pocket++) c.Seam(Draw.Round(SKRect.Create(pocket * 256 - 108, 210, 216, 308), 24), cloth);
    }

    static void Bedroll(SKCanvas c)
    {
        c.Box(new(-410, 16, 410, 146), 60, Tone.Teal, 7);
        c.Ball(-368, 81, 42, 60, Tone.Teal.Light(.3f), 6);
        c.Line("M-368 81 q14 -6 12 12 q-8 24 -28 2 q-12 -40 20 -50", Tone.TealInk, 5);
        c.BothSides(() =>
        {
            c.Box(new(262, 8, 306, 166), 10, Tone.Leather.Dark(.1f));
            c.Box(new(252, 56, 316, 106), 10, Tone.Gold);
            c.Shape(Draw.Round(new(269, 71, 299, 91), 4), Tone.Hide, 3, 0);
        });
    }

    static void Pocket(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 28, Tone.Wood.Light(.25f), ink: 5, relief: 5);
        c.Seam(Draw.Round(body.Grow(-10), 20), Tone.Wood);
    }

    static void Strap(SKCanvas c, SKRect body)
    {
        c.Box(body, 8, Tone.Leather, 4);
        // The buckle is 38 high on a strap of 26, so it stands out by 6 above and below the body.
        c.Box(SKRect.Create(body.Right - 58, body.Top - 6, 36, 38), 7, Tone.Gold, 4);
        c.Shape(Draw.Round(SKRect.Create(body.Right - 47, body.Top + 5, 14, 16), 3), Tone.Hide, 2, 0);
        c.Ball(body.Left + 14, body.MidY, 5, 5, Tone.Gold, 3);
    }

    static void Peg(SKCanvas c, SKRect body) => c.At(body.MidX, body.Top + 14, c =>
    {
        c.Rod("M-28 54 L0 0 L28 54", Tone.Sand, 5, 3);
        c.Ball(0, 0, 13, 13, Tone.Gold, 4.5f);
    });

    static void Pegboard(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 32, Tone.Leather, ink: 7, relief: 8);
        c.Groove(body.Grow(-22), 16, Tone.Wood.Light(.2f));
    }

    // It points to the right, and covers the bubble's ink where it joins.
    static void SpeechTail(SKCanvas c, SKRect body) => c.At(body.Left, body.MidY, c =>
    {
        // The ink is 10 wide and centred on the edge. The white then covers its inner half and
        // leaves 5, the same as the bubble's ink. The path is left open on the side that joins.
        c.Line("M9 -20 L44 10 L9 18", Tone.Ink, 10);
        c.Area("M-6 -26 L9 -20 L44 10 L9 18 L-6 22Z", Tone.White.Dark(.05f));
    });
}

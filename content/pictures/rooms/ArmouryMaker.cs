using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The trader's shed: its wall of boards, the pegs, the rack, and the open backpack in which weapons are strapped.</summary>
sealed class ArmouryMaker : RoomMaker
{
    static readonly SKColor Boards = Tone.Teal.Dark(.3f).Mix(Hue.Navy, .3f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("shed", 1920, Shed),
        Body("open-pack", 1000, 600, OpenPack),
        Body("pocket", 228, 320, Pocket),
        Body("strap", 228, 26, Strap),
        Body("pegboard", 1000, 1220, Pegboard),
        Body("peg", 60, 70, Peg),
        Body("plank", 1060, 36, (c, body) => Plank(c, body, Tone.Wood)),
        Sliced("rack", 200, 200, 48, Rack),
        Sliced("speech", 160, 120, 44, (c, body) => c.SolidBox(body, 36, Tone.White, ink: 5, relief: 4)),
        Body("speech-tail", 44, 44, SpeechTail),
    ];

    static void Shed(SKCanvas c)
    {
        for (var i = 0; i < 8; i++)
        {
            var board = SKRect.Create(i * 135, -10, 135, 1940);
            c.FillBox(board, 0, Boards.Dark(i * 5 % 3 * .06f));
            c.StrokeBox(board, 0, Boards.Dark(.45f), 6);
            c.At(board.MidX, 300 + i * 7 % 4 * 70, c => c.Line("M0 -22 Q16 0 0 22 Q-16 0 0 -22 M26 -70 V60", Boards.Dark(.25f), 4));
        }
        c.Glow(800, 420, 520, Tone.Sunlight.Fade(.35f));
        Wash(c, 900, 1920, Tone.Dusk.Fade(0), Tone.Dusk.Fade(.45f));
        Plank(c, new(-10, -10, ScreenWidth + 10, 120), Tone.Leather.Dark(.1f));
    }

    static void OpenPack(SKCanvas c, SKRect body) => c.At(body.MidX, body.Top, c =>
    {
        c.BothSides(() =>
        {
            c.Leather(new(400, 290, 496, 540), 34, Tone.Leather.Dark(.15f), seam: 0);
            c.Box(new(410, 280, 500, 360), 24, Tone.Leather);
            c.Ball(464, 350, 10, 10, Tone.Gold, 4);
        });
        c.Leather(new(-380, 8, 380, 200), 70, Tone.Hide.Light(.12f));
        c.Leather(new(-436, 130, 436, 596), 70, Tone.Leather);
        c.Groove(new(-398, 168, 398, 560), 40);
        c.BothSides(() =>
        {
            c.Box(new(290, 0, 334, 146), 10, Tone.Leather.Dark(.1f));
            c.Box(new(280, 56, 344, 106), 10, Tone.Gold);
            c.Shape(Draw.Round(new(297, 71, 327, 91), 4), Tone.Hide, 3, 0);
        });
    });

    static void Pocket(SKCanvas c, SKRect body)
    {
        c.FillBox(body, 28, Tone.Hide);
        c.Seam(Draw.Round(body.Grow(-12), 18), Tone.Hide);
    }

    static void Strap(SKCanvas c, SKRect body)
    {
        c.Box(body, 8, Tone.Leather, 4);
        c.Box(SKRect.Create(body.Right - 58, body.Top - 6, 36, 38), 7, Tone.Gold, 4);
        c.Shape(Draw.Round(SKRect.Create(body.Right - 47, body.Top + 5, 14, 16), 3), Tone.Hide, 2, 0);
        c.Ball(body.Left + 14, body.MidY, 5, 5, Tone.Gold, 3);
    }

    static void Pegboard(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 32, Tone.Leather, ink: 7, relief: 8);
        c.Groove(body.Grow(-22), 16, Tone.Wood.Light(.2f));
        for (var y = body.Top + 60; y < body.Bottom - 40; y += 55)
            for (var x = body.Left + 60; x < body.Right - 40; x += 55)
                c.Dot(x, y, 5, 5, Tone.Leather.Fade(.55f));
    }

    static void Peg(SKCanvas c, SKRect body) => c.At(body.MidX, body.Top + 14, c =>
    {
        c.Rod("M-28 54 L0 0 L28 54", Tone.Sand, 5, 3);
        c.Ball(0, 0, 13, 13, Tone.Gold, 4.5f);
    });

    static void Rack(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 32, Tone.Wood, ink: 7, relief: 7);
        c.Groove(body.Grow(-22), 16, Tone.Hide);
    }

    // It points to the right, and covers the bubble's ink where it joins.
    static void SpeechTail(SKCanvas c, SKRect body) => c.At(body.Left, body.MidY, c =>
    {
        c.Line("M9 -20 L44 10 L9 18", Tone.Ink, 10);
        c.Area("M-6 -26 L9 -20 L44 10 L9 18 L-6 22Z", Tone.White.Dark(.05f));
    });
}

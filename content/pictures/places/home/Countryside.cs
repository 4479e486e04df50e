using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What lies behind the home and start screens. It has no ink, so that it stays behind.</summary>
static class Countryside
{
    public const int Width = 1080, SkyHeight = 1280, CloudsHeight = 720, HillsHeight = 1080;

    public static void Sky(SKCanvas c, Climate climate)
    {
        using var fill = Draw.Down(0, 1250, Colours(climate.Sky));
        c.DrawPaint(fill);
    }

    /// <summary>The sun's rays at half their size. They turn by three rays in each round, which is about once a minute.</summary>
    public static Diorama Sunshine()
    {
        const int Count = 14;
        var diorama = new Diorama();
        diorama.Moving("rays", 0, 0, c => c.Rays(0, 0, 550, SKColors.White, .24f, Count),
            [new(0, Even: true), new(1, Turn: -3 * 360f / Count)]);
        return diorama;
    }

    /// <summary>No cloud touches an edge, so tiles can follow each other in any direction.</summary>
    public static void Clouds(SKCanvas c)
    {
        (int X, int Y, float Size)[] clouds =
            [(250, 132, .8f), (850, 90, .7f), (700, 340, .9f), (330, 460, .8f), (940, 580, 1), (140, 690, 1)];
        foreach (var (x, y, size) in clouds)
            c.At(x, y, c => c.Cloud(SKColors.White.Fade(.58f)), size, mirror: x % 100 == 50);
    }

    public static void Hills(SKCanvas c, Climate climate)
    {
        var land = Colours(climate.Land);
        Hill(c, climate.Skyline, land[0], rounding: 60);
        Hill(c, "M-20 300 Q180 170 400 270 T820 240 T1100 220 V660 H-20Z", land[1]);
        Hill(c, "M-20 390 Q260 270 560 350 T1100 320 V1090 H-20Z", land[2], foot: land[3]);

        // They keep to the sides: the large button lies in the middle.
        var random = new Random(12);
        for (var i = 0; i < 36; i++)
        {
            var (x, y, size) = (Width / 2 + (i % 2 == 0 ? -1 : 1) * (300 + random.Next(230)), 430 + i * 16, 1 + i * .02f);
            if (i % 5 == 2) c.At(x, y, c => climate.Growth(c, i), size);
            else if (climate.HasGrass) c.At(x, y, c => c.Tuft(land[3].Dark(.04f).Fade(.47f)), size);
            else if (i % 3 == 0) c.At(x, y, c => c.Line("M-26 0 Q0 -10 26 0", land[3].Fade(.4f), 6), size);
        }
    }

    /// <summary>White, for the wind to carry in any colour.</summary>
    public static void Petal(SKCanvas c) => c.Area("M3 24 Q16 4 45 22 Q24 46 3 24Z", SKColors.White);

    static SKColor[] Colours(uint[] codes) => Array.ConvertAll(codes, code => new SKColor(0xFF000000 | code));

    static void Hill(SKCanvas c, string outline, SKColor colour, SKColor? foot = null, float rounding = 1)
    {
        using var sharp = Brush.Outline(outline);
        using var hill = sharp.Rounded(rounding);
        var end = foot ?? colour;
        using var fill =
            Draw.Down(hill.Bounds.Top, hill.Bounds.Bottom, colour.Light(.2f), colour, colour.Mix(end, .33f), colour.Mix(end, .67f), end);
        c.DrawPath(hill, fill);
    }
}

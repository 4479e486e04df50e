using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What lies behind the home and start screens. It has no ink, so that it stays behind.</summary>
static class Countryside
{
    public const int Width = 1080, SkyHeight = 1280, CloudsHeight = 720, HillsHeight = 1080;

    public static void Sky(SKCanvas c)
    {
        using var fill = Draw.Down(0, 1250, new SKColor(0xFF45B0C8), new SKColor(0xFF9ADFD6), new SKColor(0xFFFFF0C6));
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

    public static void Hills(SKCanvas c)
    {
        Hill(c, "M-80 280 L60 140 L150 220 L290 40 L420 200 L560 80 L690 210 L830 20 L960 180 L1140 50 V560 H-80Z", new(0xFF8FD3C4),
            rounding: 60);
        Hill(c, "M-20 300 Q180 170 400 270 T820 240 T1100 220 V660 H-20Z", new(0xFF79C9A0));
        Hill(c, "M-20 390 Q260 270 560 350 T1100 320 V1090 H-20Z", new(0xFF57B37E), foot: new(0xFF2E8F78));

        // They keep to the sides: the large button lies in the middle.
        var random = new Random(12);
        for (var i = 0; i < 36; i++)
        {
            var x = Width / 2 + (i % 2 == 0 ? -1 : 1) * (300 + random.Next(230));
            Action<SKCanvas> herb = i % 5 == 2
                ? c => c.Flower(i % 2 == 0 ? Tone.White : Hue.Pink.Light(.3f))
                : c => c.Tuft(new SKColor(0xFF2A8B6C).Fade(.47f));
            c.At(x, 430 + i * 16, herb, 1 + i * .02f);
        }
    }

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

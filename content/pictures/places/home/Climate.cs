using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The land around a place, as the home screen shows it behind that place's diorama.</summary>
/// <param name="Place">The name that stages give it.</param>
/// <param name="Sky">From the top to the horizon.</param>
/// <param name="Skyline">The outline of the farthest hills.</param>
/// <param name="Land">The far hills, the middle ones, and the near ground at its top and at its foot.</param>
/// <param name="Growth">What stands on the ground here and there; it is told how many came before.</param>
sealed record Climate(string Place, uint[] Sky, string Skyline, uint[] Land, Action<SKCanvas, int> Growth)
{
    const string Peaks = "M-80 280 L60 140 L150 220 L290 40 L420 200 L560 80 L690 210 L830 20 L960 180 L1140 50 V560 H-80Z";
    const string Downs = "M-80 200 Q80 40 260 150 T620 130 T940 90 T1160 160 V560 H-80Z";
    const string Sea = "M-80 90 H1160 V560 H-80Z";
    const string Mesas = "M-80 70 H130 L190 220 H330 L370 130 H600 L650 230 H850 L910 40 H1160 V560 H-80Z";
    const string Crags = "M-80 200 L30 10 L130 190 L210 90 L330 230 L520 60 L720 230 L880 90 L950 170 L1050 0 L1160 200 V560 H-80Z";

    public static Climate[] All =>
    [
        new("meadow", [0x45B0C8, 0x9ADFD6, 0xFFF0C6], Peaks, [0x8FD3C4, 0x79C9A0, 0x57B37E, 0x2E8F78],
            (c, i) => c.Flower(i % 2 == 0 ? Tone.White : Hue.Pink.Light(.3f))),
        new("orchard", [0x4FA3DC, 0xA9DCE6, 0xFFE3BE], Downs, [0xB5D9A6, 0x9CCB72, 0x7DB857, 0x3F9160],
            (c, i) => c.Flower(i % 2 == 0 ? Hue.Lamp : Tone.White)),
        new("mushroom", [0x1F7391, 0x54B5AC, 0xD9F2C0], Downs, [0x5DB3A6, 0x429E8E, 0x328C78, 0x1C6163],
            (c, i) => Toadstool(c, i % 2 == 0 ? Hue.Pink : Tone.Purple.Light(.35f))),
        new("beach", [0x2F9FE6, 0x8ADAF2, 0xF2FBEA], Sea, [0x6CCBEA, 0x4BBFDF, 0x35B5CE, 0x1E7FB0],
            (c, _) => c.Line("M-30 0 Q-15 14 0 0 Q15 14 30 0", Tone.White.Fade(.7f), 5)) { HasGrass = false },
        new("desert", [0x2FA5C4, 0x9BDDD2, 0xFFE6B0], Mesas, [0xE2B79F, 0xE3C08E, 0xD7B682, 0xA98469],
            (c, _) => Pebbles(c, Tone.Leather.Fade(.4f))),
        new("graveyard", [0x231F55, 0x4A3F8F, 0x9A7FC0], Downs, [0x5C549B, 0x474C88, 0x3A527A, 0x22304F],
            (c, _) => Toadstool(c, Hue.Ice.Fade(.75f))),
        new("snow", [0x4C86D0, 0x9CC8EE, 0xF0F0FF], Crags, [0xB4CDEE, 0xC3DDF4, 0xBBDBF3, 0x6E9FD2],
            (c, _) => Pebbles(c, Hue.Snow.Fade(.8f))) { HasGrass = false },
        new("volcano", [0x33214F, 0x7A3C6E, 0xE58A78], Crags, [0x7C4A72, 0x62406A, 0x51405F, 0x2E2542],
            (c, _) => c.Line("M-34 4 L-14 -6 L2 6 L18 -4 L36 2", Hue.Lava.Fade(.7f), 5)) { HasGrass = false },
    ];

    public bool HasGrass { get; init; } = true;

    static void Toadstool(SKCanvas c, SKColor cap)
    {
        c.Line("M0 0 V-14", Hue.Cream.Fade(.8f), 8);
        c.Area("M-17 -12 Q-15 -32 0 -32 Q15 -32 17 -12Z", cap);
        c.Dot(-5, -23, 3.5f, 3, Tone.White);
    }

    static void Pebbles(SKCanvas c, SKColor colour)
    {
        c.Dot(0, 0, 18, 9, colour);
        c.Dot(30, 6, 9, 5, colour);
    }
}

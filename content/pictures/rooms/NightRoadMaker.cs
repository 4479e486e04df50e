/*
 * Paints one standing picture from back to front, sky lights first, then trees, then the ground
 * that covers their feet, and last the road and plants on it.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The road by night, on which the hero walks between home and a run.</summary>
sealed class NightRoadMaker : RoomMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) => [Standing("night-road", 1000, 1000, 300, Road)];

    static void Road(SKCanvas c)
    {
        c.Glow(0, -200, 500, Hue.Navy.Light(.1f));
        foreach (var (x, y, radius) in ((int, int, int)[])[(-330, -420, 20), (-190, -560, 13), (330, -330, 15), (60, -610, 18)])
            Twinkle(c, x, y, radius, Hue.Lamp);
        c.Glow(230, -480, 150, Hue.Lamp.Fade(.35f));
        // Both arcs join the same two points and bulge the same way, which leaves a crescent. The
        // points are about 115 apart, so the inner radius of 58 only just spans them.
        c.Shape("M240 -550 A70 70 0 1 0 296 -450 A58 58 0 0 1 240 -550Z", Hue.Lamp, 0, 4);

        c.At(-270, 0, c => c.Pine(Hue.Needle.Dark(.4f)), 1.2f);
        c.At(300, 4, c => c.Pine(Hue.Needle.Dark(.5f)), .9f);
        c.Shape(Draw.Blob(-400, 24, -260, -24, 0, -44, 270, -22, 404, 26, 240, 84, 0, 100, -240, 84), Hue.Needle.Dark(.35f), 7, 9);
        c.Dot(0, 14, 230, 34, Tone.Sand.Mix(Hue.Navy, .5f));
        c.At(-290, 50, c => c.Tuft(Hue.Needle.Dark(.1f)), 1.2f);
        c.At(280, 56, c => c.Mushroom(Tone.Red.Dark(.2f), 14), .3f);
    }
}

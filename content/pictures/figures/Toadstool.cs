using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The cap that the wood's mushrooms and the caplings have in common.</summary>
static class Toadstool
{
    /// <summary>A spotted cap, 250 wide, with the middle of its lower edge at the origin.</summary>
    public static void ToadstoolCap(this SKCanvas c, SKColor colour, float ink = 6) =>
        c.Marked(Brush.Even(0, -120, 66, -104, 116, -52, 126, -6, 92, 10, 40, 2, 0, 0), colour, () =>
        {
            foreach (var (x, y, size) in new[] { (-10, -76, 24), (60, -48, 17), (-70, -34, 20), (96, -22, 10), (12, -26, 13),
                (-104, -18, 8) })
            {
                c.Dot(x + 2, y + 4, size, size * .86f, colour.Dark(.3f));
                c.Dot(x, y, size, size * .86f, Tone.White);
            }
        }, ink, 11);
}

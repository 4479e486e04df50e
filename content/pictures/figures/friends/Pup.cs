/*
 * Builds a puppy from a tail, a body, a head and eyes. The tail goes in first, behind the body,
 * and the eyes go in last, over the head.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A puppy with a patch over one eye.</summary>
sealed class Pup() : Figure("pup", Gait.Hop, shadow: 58)
{
    static readonly SKColor Pelt = new(0xFFF0BE7C);

    public override float Sharpness => 1.7f;

    public override Portrait Portrait => new(-104, 170, Tone.Blue);

    protected override void Build(Rig rig)
    {
        // The white dot is centred on the outline's far point (82, -72), so Marked leaves just the
        // tip of the tail white.
        rig.Add(Joint.Tail, 36, -26, c => c.Marked(Draw.Blob(32, -22, 66, -30, 82, -72, 60, -54, 36, -44), Pelt,
            () => c.Dot(82, -72, 20, 20, Tone.White), 5, 4));
        rig.Body(c =>
        {
            // Haunches go under the torso and front paws over it, hence two separate BothSides
            // calls.
            c.BothSides(() => c.Ball(40, -14, 17, 15, Pelt));
            c.Marked(Brush.Even(0, -84, 30, -76, 42, -30, 30, -6, 0, -4), Pelt, () => c.Dot(0, -44, 19, 30, Tone.White));
            c.BothSides(() => c.Ball(16, -8, 13, 11, Tone.White, 4.5f));
            c.Rod("M-30 -70 Q0 -54 30 -70", Tone.Red, 9, 4);
            c.Ball(0, -51, 8, 8, Tone.Gold, 3.5f);
        });
        rig.Head(-70, c =>
        {
            c.Marked(Brush.Even(0, -164, 40, -156, 56, -116, 44, -80, 0, -70), Pelt, () =>
            {
                // Drawn once and not through BothSides, so one eye gets a patch. Its centre (26,
                // -124) follows the eye at (24, -122).
                c.Dot(26, -124, 20, 22, Tone.Leather.Light(.12f));
                c.Area("M-5 -168 H5 Q4 -116 26 -100 Q34 -70 0 -66 Q-34 -70 -26 -100 Q-4 -116 -5 -168Z", Tone.White);
            }, 6, 6);
            c.BothSides(() => c.Shape(Draw.Blob(34, -160, 62, -156, 80, -112, 66, -92, 50, -116), Tone.Leather, 5, 5));
            c.Shape("M-7 -90 H7 Q10 -72 0 -72 Q-10 -72 -7 -90Z", Hue.Blush.Dark(.1f), 3, 0);
            c.Muzzle(-104, Tone.Ink);
        });
        rig.KindEyes(24, -122);
    }
}

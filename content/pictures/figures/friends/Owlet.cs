/*
 * Builds an owl from wings, one body part and eyes. It adds no head, so by the order in Carriers
 * the eyes hang on the body.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A young owl, all eyes.</summary>
sealed class Owlet() : Figure("owlet", Gait.Fly, shadow: 46)
{
    static readonly SKColor Feathers = new(0xFFB98758);

    public override float Sharpness => 1.7f;

    public override Portrait Portrait => new(-116, 156, Tone.Purple);

    protected override void Build(Rig rig)
    {
        rig.Wings(46, -100, c => c.Shape(
            "M44 -118 Q80 -132 114 -116 Q114 -100 98 -98 Q102 -82 84 -82 Q82 -66 64 -72 Q52 -68 44 -78Z", Feathers.Dark(.18f), 5, 5));
        rig.Body(c =>
        {
            // Feet and ear tufts are painted first, so that the body covers where they join it.
            c.BothSides(() =>
            {
                c.Shape(Brush.Puffs(13, -33, 6, 21, -31, 6, 29, -34, 6), Tone.Gold, 4, 2);
                c.Shape(Draw.Poly(6, 14, -162, 58, -188, 52, -134), Feathers.Dark(.18f), 5, 4);
            });
            // The cream belly reaches y -20, below the body's end at -38, and relies on Marked to
            // trim it.
            c.Marked(Brush.Even(0, -168, 44, -156, 60, -104, 46, -52, 0, -38), Feathers, () => c.Dot(0, -56, 38, 36, Hue.Cream));
            c.Line("M-20 -72 q6 8 12 0 M8 -72 q6 8 12 0 M-6 -58 q6 8 12 0", Feathers, 3.5f);
            // Each white disc crosses the middle by 5 (23 - 28 = -5), so the two overlap, and the
            // beak is painted over the join.
            c.Shape(Brush.Puffs(-23, -122, 28, 23, -122, 28), Tone.White, 3.5f, 0);
            c.Shape(Draw.Poly(4, 0, -116, 10, -104, 0, -86, -10, -104), Hue.Lava, 3.5f, 2);
        });
        rig.Eyes(-123, c =>
        {
            c.BothSides(() => c.Dot(25, -123, 17, 18, Tone.Gold));
            c.Gaze(24, -123, 15);
        }, shut: c => c.Lashes(24, -123, 15));
    }
}

/*
 * Builds a ghost from a flame, arms, a sheet and eyes. It has no head part, so flame and eyes hang
 * on the body.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A ghost with a cold flame on its head.</summary>
sealed class Wisp() : Figure("wisp", Gait.Fly, shadow: 50)
{
    static readonly SKColor Sheet = new(0xFFCDF5EE);

    public override Portrait Portrait => new(-128, 170, Hue.Navy);

    protected override void Build(Rig rig)
    {
        // The flame's foot at y -166 is below the sheet's top at -178, so the sheet, added later,
        // covers it.
        rig.Add(Joint.Flame, 0, -170, c => c.At(0, -166, c => c.Flame(Tone.Jade.Light(.15f), Tone.White), .62f));
        rig.Arms(50, -96, c => c.Shape(Draw.Blob(46, -110, 72, -118, 92, -112, 88, -94, 72, -90, 48, -78), Sheet, 5, 4));
        rig.Body(c =>
        {
            // The outline is written out in full, since its hem differs from side to side: it ends
            // at x 74 on the right and -80 on the left.
            c.Shape("M0 -178 Q62 -178 62 -110 Q62 -70 74 -44 Q56 -30 42 -48 Q30 -22 10 -44 Q-6 -20 -24 -44 Q-46 -22 -80 -34 " +
                "Q-62 -60 -62 -110 Q-62 -178 0 -178Z", Sheet, 6, 9);
            c.Dot(0, -82, 12, 15, Tone.Ink);
            c.Dot(0, -74, 7, 5, Tone.Purple);
            c.BothSides(() => c.Dot(40, -96, 8, 5, Tone.Purple.Light(.5f)));
        });
        rig.AngryEyes(24, -122, 16);
    }
}

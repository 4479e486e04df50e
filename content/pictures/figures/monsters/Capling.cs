/*
 * Builds a toadstool from feet, a stalk, eyes and a cap. It has no head part, so the cap on the
 * hat joint hangs on the body, as Carriers lays down.
 */
namespace Pip.Content.Figures;

/// <summary>A sulking toadstool that spits from afar.</summary>
sealed class Capling() : Figure("capling", Gait.Step, shadow: 70)
{
    public override Portrait Portrait => new(-94, 190, Tone.Teal);

    protected override void Build(Rig rig)
    {
        rig.Feet(24, c => c.Ball(24, -6, 20, 12, Tone.Hide));
        rig.Body(c =>
        {
            c.Shape(Brush.Even(0, -100, 42, -96, 54, -46, 44, -14, 0, -8), Hue.Cream, 6, 7);
            c.Line("M-12 -24 Q0 -33 12 -24", Tone.Ink, 5);
            c.Cheeks(36, -32);
        });
        rig.AngryEyes(21, -52, 14);
        rig.Hat(-84, c => c.At(0, -82, c => c.ToadstoolCap(Tone.Red), .9f));
    }
}

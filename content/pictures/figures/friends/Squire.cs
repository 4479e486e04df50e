/*
 * Builds a farm boy with a spear, a shield and a pot on his head. Pot and Spear are drawn about
 * their own origins and placed by the code that uses them.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A farm boy with a spear, and a cooking pot for a helmet.</summary>
sealed class Squire() : Adventurer("squire")
{
    public override Portrait Portrait => new(-164, 176, Hue.Ice);

    protected override void Build(Rig rig)
    {
        Boots(rig, Tone.Hide);
        rig.Body(c =>
        {
            // Two rectangles that meet at (0, -50) fill opposite quarters of the coat: upper right
            // and lower left.
            c.Marked(Coat(), Tone.Teal, () => c.Area("M0 -120 H70 V-50 H0Z M0 -50 H-70 V0 H0Z", Hue.Cream));
            Belt(c, Tone.Hide);
        });
        rig.Head(NeckY, c =>
        {
            c.BothSides(() => c.Ball(53, -144, 10, 11, Hue.Skin));
            c.Marked(Face(), Hue.Skin, () => c.Area("M-56 -150 V-200 H56 V-150 L38 -168 L26 -160 L12 -170 L-4 -161 L-20 -170 L-34 -161Z",
                Tone.Gold.Dark(.08f)), 5, 0);
            c.Cheeks(34, -129);
            c.Laugh(-130);
            // A single tooth, 8 wide and 5 high. It must follow Laugh to show over the open mouth.
            c.Area("M-4 -128.5 h8 v5 h-8Z", Tone.White);
        });
        rig.KindEyes(21, -145, 10);
        // Joint and drawing share the height -180, so the pot tilts and moves about its rim.
        rig.Hat(-180, c => c.At(0, -180, Pot, turn: -7));
        // The left arm is a shield and no sleeve. It is written at positive x, just like the right
        // arm.
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Hue.Cream, Hue.Skin, 6, Spear), left: c =>
        {
            c.Ball(62, -62, 32, 34, Tone.Wood, 6);
            c.Line("M50 -90 V-34 M74 -90 V-34", Tone.Wood.Dark(.3f), 3.5f);
            c.Ball(62, -62, 10, 10, Tone.Steel, 4);
        });
    }

    static void Pot(SKCanvas c)
    {
        c.Rod("M-52 -16 H-104", Tone.Hide, 11);
        c.Shape(Draw.Poly(18, -56, 8, -50, -54, 50, -54, 56, 8), Hue.Stone, 6, 8);
        c.Box(new(-64, -6, 64, 9), 7, Tone.Steel);
        c.Line("M18 -38 q8 2 10 12", Hue.Stone.Dark(.35f), 4);
    }

    static void Spear(SKCanvas c)
    {
        c.Rod("M0 60 V-140", Tone.Wood, 7);
        c.Shape(Draw.Poly(3, 4, -134, 44, -120, 4, -104), Tone.Red, 4, 3);
        // The blade starts at y -136 and the shaft ends at -140, so the blade hides the shaft's
        // tip.
        c.Shape(Draw.Poly(4, 0, -192, 16, -152, 0, -136, -16, -152), Tone.Steel, 5, 4);
    }
}

/*
 * Dresses the Bonehead in other colours, a helmet and its own weapon. Build sets the chest, lets
 * the base class build the figure, and then adds the hat.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A bonehead in uniform: a red coat, a plumed helmet and a sabre.</summary>
sealed class SergeantBones() : Bonehead("sergeant-bones", Tone.Red, Hue.Lava.Light(.2f))
{
    public override Portrait Portrait => new(-156, 200, Tone.Purple.Dark(.15f));

    protected override void Build(Rig rig)
    {
        rig.Chest(-46);
        base.Build(rig);
        rig.Hat(-170, c =>
        {
            c.Shape(Draw.Blob(-6, -206, -10, -234, 20, -246, 46, -228, 24, -224, 8, -206), Tone.Red, 4.5f, 4);
            c.Shape("M-66 -164 Q-60 -212 0 -212 Q60 -212 66 -164Z", Hue.Navy.Light(.1f), 5.5f);
            // The brim covers the dome's lower edge at y -164, as the dome covers the plume's
            // root.
            c.Box(new(-74, -172, 74, -157), 7, Tone.Gold, 4.5f);
            c.Shape(Brush.Spiky(0, -191, 14, 14, 5, .5f, 2), Tone.Gold, 3, 0);
        });
    }

    protected override void Weapon(SKCanvas c)
    {
        // The blade's foot at y -12 is hidden by the guard, which is drawn after it.
        c.Shape("M-8 -12 Q-14 -60 2 -100 Q18 -58 8 -12Z", Tone.Steel, 4.5f, 3);
        c.Rod("M-16 -13 H16 M0 -10 V16", Tone.Gold, 6, 3.5f);
    }
}

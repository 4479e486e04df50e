/*
 * Builds a crab from legs, claws, a body and eyes on stalks, in shades of one shell colour from
 * the constructor. Claw is public and static, so other figures can draw the same claw in their own
 * colour.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A crab with its eyes on stalks.</summary>
class Snapper(string name, SKColor shell) : Figure(name, Gait.Step, shadow: 92)
{
    public Snapper() : this("snapper", new(0xFFFF7562)) { }

    public override Portrait Portrait => new(-96, 180, Hue.Water);

    protected override void Build(Rig rig)
    {
        rig.Feet(50, c => c.Rod("M56 -46 Q90 -46 92 -14 M48 -34 Q72 -30 70 -4 M34 -26 Q48 -20 46 0", shell.Dark(.16f), 9));
        rig.Arms(58, -64, c =>
        {
            // The forearm ends at (96, -96) and the claw's wrist is put at (98, -94), so the claw
            // covers the end of the arm.
            c.Rod("M56 -62 Q90 -66 96 -96", shell.Dark(.1f), 12);
            c.At(98, -94, c => Claw(c, shell), turn: 8);
        });
        rig.Body(c =>
        {
            // The stalks belong to the body and end at y -128. The eyes at (28, -138) are a
            // separate part, so move both together.
            c.BothSides(() => c.Rod("M22 -90 L28 -128", shell, 12));
            c.Marked(Brush.Even(0, -102, 48, -94, 74, -60, 54, -24, 0, -16), shell, () => c.Dot(0, -14, 56, 22, Hue.Cream));
            c.Dot(-46, -74, 6, 5, shell.Light(.5f));
            c.Dot(-34, -84, 4, 3.5f, shell.Light(.5f));
            c.Fangs(-70);
        });
        rig.Eyes(-138, c => c.Glare(28, -138, 19, .4f), shut: c =>
        {
            // The lid is a shell-coloured ball that takes the place of the eye, and the wince must
            // be painted after it.
            c.BothSides(() => c.Ball(28, -136, 18, 18, shell, 4));
            c.Wince(28, -136, 13);
        });
    }

    /// <summary>An open claw, upright, with its wrist at the origin.</summary>
    public static void Claw(SKCanvas c, SKColor shell, float ink = 5.5f) =>
        c.Shape("M0 4 Q-32 0 -30 -30 Q-28 -52 -14 -60 Q-14 -38 -2 -28 Q10 -46 4 -74 Q36 -62 36 -30 Q34 2 0 4Z", shell, ink);
}

/*
 * Draws a lava toad boss. Build sends the rig hind feet, body, front legs, eyes and crown. Body
 * paints in figure coordinates, from the eye bumps through the glowing belly to the mouth, and
 * Crown paints around its own origin, which At sets on the head. Crust is the base colour shared
 * by limbs and body.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The last boss: a toad of cooling lava, under a crown that is far too small.</summary>
sealed class Magmaw() : Figure("magmaw", Gait.Hop, shadow: 200)
{
    static readonly SKColor Crust = new(0xFF80506E);

    public override Portrait Portrait => new(-190, 340, Tone.Gold);

    protected override void Build(Rig rig)
    {
        rig.Chest(-46);
        rig.Feet(150, c =>
        {
            c.Marked(Draw.Blob(110, -130, 176, -136, 202, -76, 170, -16, 110, -24), Crust.Dark(.12f),
                () => c.Line("M196 -112 L172 -92 L180 -64 M172 -92 L154 -98", Hue.Lava, 6), 8);
            c.Shape(Brush.Puffs(152, -12, 17, 178, -10, 17, 204, -14, 16), Crust, 6, 5);
        });
        rig.Body(Body);
        // The front legs follow the body because they lie largely within its outline, and would
        // vanish if it were painted over them.
        rig.Arms(104, -84, c =>
        {
            c.Shape(Draw.Blob(84, -86, 120, -92, 122, -50, 110, -14, 80, -14, 84, -50), Crust, 7, 7);
            c.Shape(Brush.Puffs(68, -9, 15, 92, -6, 16, 116, -9, 15), Crust, 6, 5);
        });
        rig.AngryEyes(80, -246, 30, .45f, Hue.Lamp);
        rig.Hat(-256, c => c.At(0, -254, Crown, turn: 7));
    }

    static void Body(SKCanvas c)
    {
        c.BothSides(() => c.Ball(82, -248, 48, 48, Crust, 8));
        c.Marked(Brush.Even(0, -258, 96, -244, 158, -170, 150, -72, 96, -18, 0, -8), Crust, () =>
        {
            c.Shape(Draw.Oval(0, -30, 96, 68), Hue.Lava, 0, 0);
            c.Line("M-70 -62 Q0 -46 70 -62 M-70 -36 Q0 -22 70 -36", Hue.Lamp, 6);
            c.BothSides(() => c.Line("M150 -206 L128 -196 L122 -206 M160 -116 L136 -122 L126 -104", Hue.Lava, 6));
        }, 8, 13);
        c.BothSides(() => c.Dot(16, -208, 5, 7, Tone.Ink));
        c.Marked(Brush.Outline("M-124 -180 Q0 -194 124 -180 Q110 -106 0 -104 Q-110 -106 -124 -180Z"), Tone.Red.Dark(.3f), () =>
        {
            // Both glows are centred at or near the lower lip's y of -104, so little more than
            // their upper halves lies inside the mouth.
            c.Dot(0, -104, 96, 48, Hue.Lava);
            c.Dot(0, -100, 60, 30, Hue.Lamp);
            c.BothSides(() => c.Shape("M8 -192 H40 L24 -162Z M50 -192 H80 L66 -164Z M88 -188 H114 L98 -162Z", Hue.Cream, 3, 0));
        }, 7, 0);
    }

    static void Crown(SKCanvas c)
    {
        c.Ball(0, -40, 32, 28, Tone.Red);
        c.Shape(Draw.Poly(4, -36, 0, -48, -62, -20, -34, 0, -76, 20, -34, 48, -62, 36, 0), Tone.Gold, 6, 5);
        // The pearls sit two units above the crown's three middle points, such as (0, -78) over
        // (0, -76), so move each with its point.
        foreach (var (x, y) in new[] { (-48, -64), (0, -78), (48, -64) }) c.Ball(x, y, 7, 7, Tone.White, 4);
        c.Box(new(-42, -10, 42, 8), 9, Tone.White);
        c.Ball(0, -28, 7, 9, Tone.Jade, 3.5f);
    }
}

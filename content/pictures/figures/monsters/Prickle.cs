/*
 * Builds a potted cactus with arms, teeth and a flower. The needles are painted before the green
 * shapes, both on the arms and on the body, so their roots are hidden and just the points stick
 * out.
 */
namespace Pip.Content.Figures;

/// <summary>A cactus in flower that shoots its needles.</summary>
sealed class Prickle() : Figure("prickle", Gait.Hop, shadow: 64)
{
    public override Portrait Portrait => new(-122, 186, Hue.Lamp);

    protected override void Build(Rig rig)
    {
        rig.Arms(44, -74, c =>
        {
            c.Line("M96 -108 l13 -4 M90 -76 l11 8 M84 -132 l3 -13", Tone.Ink, 4);
            c.Shape("M40 -86 H62 Q68 -86 68 -94 V-116 A15 15 0 0 1 98 -116 V-90 Q98 -58 66 -58 H40Z", Hue.Cactus, 5.5f, 5);
        });
        rig.Body(c =>
        {
            c.BothSides(() => c.Line("M48 -138 l14 -7 M34 -162 l10 -12", Tone.Ink, 4));
            c.Marked(Brush.Even(0, -174, 38, -158, 54, -104, 48, -44, 0, -30), Hue.Cactus,
                () => c.Line("M0 -176 V-134 M-20 -170 Q-30 -150 -30 -136 M20 -170 Q30 -150 30 -136", Hue.Cactus.Dark(.25f), 4));
            // The pot starts at y -36, above the cactus's foot at -30, and the rim from -48 to -27
            // then covers the join.
            c.Shape(Draw.Poly(8, -48, -36, 48, -36, 38, 2, -38, 2), Hue.Rust.Dark(.08f), 6);
            c.Box(new(-56, -48, 56, -27), 8, Hue.Rust, 5.5f);
            // Six relative steps of 10 take the zigzag from x -30 to 30, back at its starting
            // height.
            c.Line("M-30 -9 l10 -8 l10 8 l10 -8 l10 8 l10 -8 l10 8", Hue.Cream, 4);
            c.Shape(Draw.Round(new(-19, -80, 19, -64), 7), Tone.White, 4, 0);
            c.Line("M-7 -80 V-64 M7 -80 V-64", Tone.Ink, 3);
        });
        rig.AngryEyes(22, -106, 15, .45f);
        // The flower uses the hat joint and, with no head here, rides on the body.
        rig.Hat(-170, c =>
        {
            c.Shape(Brush.Puffs(0, -184, 12, -4, -198, 12, 22, -194, 12, 26, -178, 12, 6, -170, 12, -12, -180, 12, 10, -202, 11), Hue.Pink,
                4.5f, 3);
            c.Ball(7, -186, 7, 7, Tone.Gold, 3);
        });
    }
}

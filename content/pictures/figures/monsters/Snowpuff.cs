/*
 * Builds a snowball with twig arms, ear muffs and a carrot nose.
 */
namespace Pip.Content.Figures;

/// <summary>A snowball in ear muffs that still feels the cold.</summary>
sealed class Snowpuff() : Figure("snowpuff", Gait.Hop, shadow: 78)
{
    public override Portrait Portrait => new(-88, 190, Tone.Blue);

    protected override void Build(Rig rig)
    {
        rig.Arms(62, -54, c => c.Rod("M60 -52 L104 -62 M88 -58 L98 -78 M90 -58 L104 -44", Hue.Bark, 6, 4));
        rig.Body(c =>
        {
            // The headband goes under the ball, and the muffs at x ±70 later hide its ends at ±66.
            c.Rod("M-66 -100 Q-60 -158 0 -158 Q60 -158 66 -100", Tone.Purple.Dark(.2f), 9);
            var ball = Brush.Puffs(
                0, -74, 62, 0, -124, 28, -36, -112, 28, 36, -112, 28, -52, -76, 27, 52, -76, 27, -44, -36, 29, 44, -36, 29, -16, -24, 27,
                16, -24, 27);
            // The shade is centred at y 6, below the ball, and reaches up 30, so inside the
            // outline it colours just the part below y -24.
            c.Marked(ball, Hue.Snow, () => c.Dot(8, 6, 84, 30, Hue.Ice.Fade(.6f)));
            c.BothSides(() => c.Ball(70, -100, 16, 23, Tone.Purple));
            c.Cheeks(44, -58);
            c.Line("M-18 -34 l9 -7 l9 7 l9 -7 l9 7", Tone.Ink, 4.5f);
            c.Shape("M-4 -70 Q14 -68 34 -52 Q12 -50 -4 -53 Q-12 -62 -4 -70Z", Hue.Lava, 3.5f, 2);
        });
        rig.AngryEyes(25, -90, 16, .4f);
    }
}

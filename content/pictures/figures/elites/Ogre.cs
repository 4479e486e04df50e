/*
 * Draws a one-horned brute from painters for its feet, body, arms and head. Its two arms differ:
 * one holds the club, which Club paints around its grip, and the other hangs empty. The flesh is
 * Skin or a lighter or darker shade of it, so a change there carries through the whole figure.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>An elite: one horn, one club, one idea.</summary>
sealed class Ogre() : Figure("ogre", Gait.Stomp, shadow: 112)
{
    static readonly SKColor Skin = new(0xFF58B89A);

    public override Portrait Portrait => new(-184, 200, Hue.Rust);

    protected override void Build(Rig rig)
    {
        rig.Chest(-70);
        rig.Feet(42, c => c.Box(new(14, -44, 74, 2), 19, Skin.Dark(.12f), 6));
        rig.Body(c =>
        {
            c.Marked(Brush.Even(0, -186, 64, -172, 90, -100, 74, -42, 0, -28), Skin, () => c.Dot(0, -84, 54, 46, Skin.Light(.45f)));
            c.Line("M-5 -82 q5 6 10 0", Skin.Dark(.35f), 4);
            c.Shape("M-84 -66 Q0 -46 84 -66 L80 -30 L58 -38 L44 -20 L22 -32 L0 -14 L-22 -32 L-44 -20 L-58 -38 L-80 -30Z",
                Tone.Leather, 5.5f);
            foreach (var (x, y) in new[] { (-50, -44), (-8, -36), (38, -42), (66, -50) }) c.Dot(x, y, 7, 5, Tone.Hide);
        });
        rig.Arms(74, -150, c =>
        {
            c.Shape(Draw.Blob(64, -168, 102, -156, 128, -112, 108, -90, 74, -122), Skin, 6);
            // The club's origin and the fist share the point (124, -100), so turning the club
            // swings it about the fist. The fist must come after the club to close over the
            // handle.
            c.At(124, -100, Club, turn: 14);
            c.Ball(124, -100, 23, 22, Skin, 6);
        }, left: c =>
        {
            c.Shape(Draw.Blob(64, -168, 100, -152, 118, -90, 90, -80, 74, -122), Skin, 6);
            c.Ball(106, -72, 24, 23, Skin, 6);
        });
        rig.Head(-140, c =>
        {
            c.BothSides(() => c.Shape(Draw.Poly(8, 46, -204, 88, -218, 56, -174), Skin, 5, 4));
            // The horn is drawn once, not on both sides. Its root at y -230 lies below the skull's
            // top at -238, and the skull then covers it, as it does the inner ends of the ears.
            c.Shape("M-15 -230 Q-12 -262 6 -278 Q8 -254 16 -230Z", Hue.Cream, 5, 4);
            c.Shape(Brush.Even(0, -238, 40, -228, 56, -190, 64, -152, 42, -128, 0, -124), Skin, 6, 7);
            c.Line("M-38 -148 Q0 -160 38 -148", Tone.Ink, 6);
            c.BothSides(() => c.Shape(Draw.Poly(3, 22, -151, 34, -176, 40, -147), Tone.White, 3.5f, 0));
            c.Ball(0, -174, 14, 9, Skin.Dark(.14f), 3.5f);
        });
        rig.AngryEyes(23, -198, 14, .5f);
    }

    static void Club(SKCanvas c)
    {
        // The spikes start at about x 20, inside the wood, which is drawn over their roots.
        c.BothSides(() => c.Shape("M22 -126 L46 -120 L26 -106Z M20 -88 L40 -78 L17 -70Z", Tone.Steel, 4, 2));
        c.Shape(Brush.Even(0, -152, 26, -138, 26, -96, 11, -20, 10, 32, 0, 38), Hue.Bark, 6, 7);
        c.Line("M-6 -128 V-100 M7 -92 V-62", Hue.Bark.Dark(.35f), 4);
    }
}

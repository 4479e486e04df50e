/*
 * Draws a tree stump boss from painters that Build gives to the rig. Trunk paints everything that
 * belongs to the wood, the mouth included, while the eyes and the crown are parts of their own.
 * Each part uses the figure's coordinates, so the crown and eyes must be moved by hand if the
 * trunk changes height.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the meadow: a tree stump with a stolen crown.</summary>
sealed class Stump() : Figure("stump", Gait.Stomp, shadow: 170)
{
    public override Portrait Portrait => new(-190, 310, Tone.Purple);

    protected override void Build(Rig rig)
    {
        rig.Chest(-30);
        rig.Arms(100, -128, c =>
        {
            c.Shape("M90 -150 Q150 -150 168 -196 Q176 -214 192 -206 Q206 -196 196 -176 Q214 -184 222 -168 Q228 -152 206 -146 " +
                "Q218 -134 206 -124 Q194 -116 180 -128 Q150 -96 90 -104Z", Hue.Bark, 7, 8);
            c.Shape(Draw.Blob(176, -206, 190, -240, 216, -244, 208, -216), Hue.Moss);
            c.Shape(Draw.Blob(206, -176, 234, -196, 250, -182, 230, -164), Hue.Moss);
        });
        rig.Body(Trunk);
        // The open eyes are painted by hand, with the heavy brow last so that it cuts across their
        // tops. The shut painter needs its own numbers, which must stay near these.
        rig.Eyes(-164, c => c.BothSides(() =>
        {
            c.Area("M14 -160 Q30 -196 66 -190 Q84 -160 62 -144 Q34 -138 14 -160Z", Tone.Ink);
            c.Area("M22 -160 Q36 -182 62 -180 Q74 -160 58 -150 Q38 -146 22 -160Z", Tone.Gold);
            c.Dot(44, -164, 8, 12, Tone.Ink);
            c.Line("M10 -172 Q40 -206 78 -196", Tone.Ink, 12);
        }), shut: c => c.Wince(46, -166, 30));
        // The crown fills x -66 to 66 and y -354 to -248, so its foot reaches 10 below the centre
        // of the cut top at -258.
        rig.Hat(-256, c => c.Picture("queen-crown gold gold / red red red", SKRect.Create(-66, -354, 132, 106), 6, angle: -6));
    }

    static void Trunk(SKCanvas c)
    {
        c.Shape(Brush.Even(0, -262, 100, -262, 112, -200, 108, -110, 120, -52, 156, -14, 130, 4, 84, -8, 44, 6, 0, -4), Hue.Bark, 8, 14);
        c.Line("M-84 -222 Q-90 -170 -82 -128 M88 -220 Q92 -190 86 -160 M-66 -40 Q-74 -24 -92 -16 M70 -44 Q80 -26 98 -18 " +
            "M20 -24 Q22 -14 30 -8 M-18 -34 Q-20 -20 -30 -10", Hue.Bark.Dark(.35f), 6);
        c.Shape(Draw.Oval(0, -258, 102, 32), Tone.Sand, 7, 0);
        // Each ring is two half ellipses, since an arc that ends where it starts draws nothing:
        // the outer goes from x -74 to 74 and back.
        c.Line("M-74 -258 a74 21 0 1 0 148 0 a74 21 0 1 0 -148 0 M-44 -258 a44 11 0 1 0 88 0 a44 11 0 1 0 -88 0", Tone.Wood, 4);
        c.Shape(Draw.Blob(-112, -244, -84, -262, -60, -240, -50, -212, -72, -222, -84, -196, -100, -216), Hue.Moss, 6);
        c.Shape(Draw.Blob(110, -236, 82, -240, 70, -216, 92, -222, 106, -204), Hue.Moss, 6);
        c.Area("M-66 -110 Q0 -132 66 -110 Q74 -62 40 -52 Q0 -44 -40 -52 Q-74 -62 -66 -110Z", Tone.Ink);
        c.BothSides(() => c.Area("M8 -118 L30 -115 L18 -90Z M40 -112 L58 -107 L46 -86Z M24 -54 L44 -57 L36 -76Z", Hue.Cream));
        c.Area("M-10 -52 H10 L0 -74Z", Hue.Cream);
    }
}

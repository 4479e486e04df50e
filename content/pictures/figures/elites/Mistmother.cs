/*
 * Draws a floating figure of fog with a tail of mist where others have feet. Build gives each part
 * its painter, and the two arms differ because only one carries the lantern. Lantern hangs
 * downwards from its own origin, so Build has only to name the point where it is held. Mist and
 * Wool keep the separately painted parts in matching colours.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>An old lady of fog, in nightcap and shawl, who looks for her wisps with a cold lantern.</summary>
sealed class Mistmother() : Figure("mistmother", Gait.Fly, shadow: 58)
{
    static readonly SKColor Mist = new(0xFFDCCDF7), Wool = new(0xFF7B55C4);

    public override Portrait Portrait => new(-134, 170, Hue.Navy);

    protected override void Build(Rig rig)
    {
        rig.Chest(-66);
        rig.Add(Joint.Tail, 0, -70, c => c.Marked(
            Brush.Puffs(0, -66, 42, -44, -42, 22, -14, -32, 22, 20, -34, 22, 48, -42, 18, -68, -34, 13, 68, -48, 11), Mist,
            () => c.Line("M-52 -40 q4 -12 16 -6 q4 10 -6 10 M14 -34 q4 -12 16 -6 q4 10 -6 10", Wool.Light(.35f), 3), 4.5f, 6));
        rig.Arms(38, -92, c =>
        {
            // The lantern hangs from (80, -96), which lies within the sleeve drawn next, so the
            // end of its cord is hidden.
            c.At(80, -96, Lantern);
            c.Shape(Draw.Blob(36, -104, 62, -104, 86, -106, 84, -92, 60, -84, 38, -78), Mist, 4, 3);
        }, left: c => c.Shape(Draw.Blob(36, -104, 60, -98, 76, -76, 64, -70, 54, -80, 38, -78), Mist, 4, 3));
        rig.Body(c =>
        {
            c.Marked(Draw.Poly(8, -38, -116, 38, -116, 54, -88, 0, -52, -54, -88), Wool,
                () => c.Line("M-48 -92 L0 -61 L48 -92", Hue.Lamp, 3.5f), 4.5f, 5);
            c.Ball(0, -86, 7, 8, Tone.Jade, 3);
        });
        rig.Head(-104, c =>
        {
            c.BothSides(() => c.Shape(Brush.Puffs(42, -142, 13, 46, -124, 12, 40, -110, 10), Tone.White, 4, 3));
            c.Ball(0, -132, 41, 35, Mist, 4.5f);
            // The middle of the mouth is higher than its ends, at y -111 against -107, which turns
            // it down.
            c.Line("M-9 -107 Q0 -115 9 -107", Tone.Ink, 4);
        });
        rig.AngryEyes(17, -131, 11, .45f, new(0xFFB8FFE6));
        rig.Hat(-156, c =>
        {
            c.Shape("M-40 -158 Q-34 -200 10 -200 Q50 -198 64 -168 Q46 -180 34 -178 L40 -158Z", Wool, 4.5f, 5);
            c.Ball(66, -164, 9, 9, Hue.Lamp, 3.5f);
            // The trim comes last to cover the cap's lower edge at y -158.
            c.Shape(Brush.Puffs(-38, -153, 9, -23, -159, 9, -8, -162, 9, 8, -162, 9, 23, -159, 9, 38, -153, 9), Tone.White, 3.5f, 2);
        });
    }

    static void Lantern(SKCanvas c)
    {
        c.Line("M0 0 V16", Tone.Ink, 4);
        c.Box(new(-13, 20, 13, 52), 6, Tone.Jade.Light(.4f), 4);
        c.At(0, 47, c => c.Flame(Tone.White, Tone.White, 0), .22f);
        // The roof is drawn last, from y 10 to 22, to hide both the cord's end at 16 and the top
        // of the glass at 20.
        c.Shape(Draw.Poly(3, -17, 22, 0, 10, 17, 22), Hue.Navy, 3.5f, 0);
    }
}

using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Eyes, cheeks and mouths that several figures share.</summary>
static class Faces
{
    /// <summary>A monster's big white eyes, squinting inwards; the steeper the brow, the angrier.</summary>
    public static void AngryEyes(this Rig rig, float apart, float y, float size, float brow = .35f, SKColor? white = null) =>
        rig.Eyes(y, c => c.Glare(apart, y, size, brow, white), c => c.Wince(apart, y, size));

    public static void KindEyes(this Rig rig, float apart, float y, float size = 11) =>
        rig.Eyes(y, c => c.Gaze(apart, y, size), c => c.Lashes(apart, y, size));

    public static void Glare(this SKCanvas c, float apart, float y, float size, float brow, SKColor? white = null)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var x = side * apart;
            c.Shape(Draw.Oval(x, y, size, size * 1.15f), white ?? Tone.White, size * .16f, 0);
            c.Dot(x - side * size * .12f, y + size * .15f, size * .55f, size * .68f, Tone.Ink);
            c.Dot(x - size * .25f, y - size * .2f, size * .22f, size * .24f, SKColors.White);
            using var pen = Draw.Pen(Tone.Ink, size * .38f);
            c.DrawLine(side * (apart - size * .95f), y - size * .72f, side * (apart + size * .85f), y - size * (.8f + brow), pen);
        }
    }

    /// <summary>Eyes that are screwed shut.</summary>
    public static void Wince(this SKCanvas c, float apart, float y, float size) => c.BothSides(() => c.At(apart, y, WincingEye, size / 10));

    /// <summary>The right one of them, 10 to each side.</summary>
    public static void WincingEye(SKCanvas c) => c.Line("M8 -7 L-7 1 L8 5", Tone.Ink, 3.8f);

    /// <summary>Eyes that are gently shut.</summary>
    public static void Lashes(this SKCanvas c, float apart, float y, float size) =>
        c.BothSides(() => c.At(apart, y, c => c.Line("M-8 1 Q0 8 8 1", Tone.Ink, 4), size / 10));

    /// <summary>A friend's dark, shining eyes.</summary>
    public static void Gaze(this SKCanvas c, float apart, float y, float size = 11)
    {
        foreach (var x in new[] { -apart, apart })
        {
            c.Dot(x, y, size * .68f, size, Tone.Ink);
            c.Dot(x - size * .18f, y - size * .36f, size * .26f, size * .33f, SKColors.White);
        }
    }

    public static void Cheeks(this SKCanvas c, float apart, float y) => c.BothSides(() => c.Dot(apart, y, 8, 5, Hue.Blush));

    public static void Smile(this SKCanvas c, float y) => c.At(0, y, c => c.Line("M-9 0 Q0 9 9 0", Tone.Ink, 4.5f));

    /// <summary>An open, happy mouth.</summary>
    public static void Laugh(this SKCanvas c, float y) => c.At(0, y, c =>
    {
        c.Area("M-11 0 Q0 2 11 0 Q10 14 0 14 Q-10 14 -11 0Z", Tone.Ink);
        c.Dot(0, 10, 5.5f, 3, Tone.Red);
    });

    /// <summary>An animal's nose with the two curves of its mouth.</summary>
    public static void Muzzle(this SKCanvas c, float y, SKColor nose, float scale = 1) => c.At(0, y, c =>
    {
        c.Line("M0 4 V13 M-13 12 Q-6 21 0 13 Q6 21 13 12", Tone.Ink, 4);
        c.Shape(Draw.Blob(-10, -4, 0, -6, 10, -4, 0, 7), nose, 2, 0);
    }, scale);

    /// <summary>An open mouth with a tongue and two fangs, 44 wide before it is scaled.</summary>
    public static void Fangs(this SKCanvas c, float y, float scale = 1) => c.At(0, y, c =>
    {
        c.Area("M-22 0 Q0 8 22 0 Q18 26 0 26 Q-18 26 -22 0Z", Tone.Ink);
        c.Area("M-10 20 Q0 12 10 20 Q6 24 0 24 Q-6 24 -10 20Z", Tone.Red);
        c.BothSides(() => c.Area("M16 3.5 l-9 2 l5 9Z", Tone.White));
    }, scale);
}

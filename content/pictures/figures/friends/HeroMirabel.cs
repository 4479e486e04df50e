/*
 * Builds a witch with a staff, seen from the front in Build and from behind in BuildBack. Gown,
 * Hair, Hat and Staff serve both views, while the face, eyes and collar are drawn only in Build.
 * The order of the calls decides what covers what: in Build the hair goes in before the body, and
 * the arm with the staff goes in last.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Mirabel the witch, under a hat that she will grow into.</summary>
sealed class HeroMirabel() : Hero("mirabel")
{
    static readonly SKColor Robe = Tone.Purple.Dark(.12f);

    public override Portrait Portrait => new(-170, 190, Hue.Lamp);

    protected override void Build(Rig rig)
    {
        // Here the hair takes the pack joint, which Carriers hangs on the body, so it follows the
        // body and not the head. In BuildBack the same drawing is the head.
        rig.Add(Joint.Pack, 0, -150, Hair);
        Boots(rig, Hue.Fur);
        rig.Body(c =>
        {
            Gown(c);
            c.Shape(Draw.Poly(6, -38, -112, 38, -112, 26, -84, 0, -96, -26, -84), Tone.White, 4, 3);
            c.Ball(0, -90, 8, 8, Tone.Jade, 4);
            c.Shape(Brush.Spiky(-18, -54, 10, 10, 4, .55f, 1), Hue.Lamp, 0, 0);
            c.Shape(Brush.Spiky(20, -62, 7, 7, 4, .55f, 1), Hue.Lamp, 0, 0);
        });
        rig.Head(NeckY, c =>
        {
            c.Marked(Face(), Hue.Skin,
                () => c.Shape("M-60 -140 V-204 H60 V-140 Q30 -156 16 -178 Q-14 -160 -60 -156Z", Hue.Pink, 3, 0), 5, 0);
            c.Cheeks(34, -129);
            c.Smile(-127);
        });
        // The open and shut drawings share the centre (21, -145), so a blink stays in place. Move
        // them together.
        rig.Eyes(-145, c =>
        {
            c.Gaze(21, -145);
            c.BothSides(() => c.Line("M25 -151 L33 -155", Tone.Ink, 3.5f));
        }, shut: c => c.Lashes(21, -145, 11));
        rig.Hat(-190, Hat);
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Robe, Hue.Skin, 15, Staff), left: c => Arm(c, Robe, Hue.Skin));
    }

    protected override void BuildBack(Rig rig)
    {
        Boots(rig, Hue.Fur);
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Robe, Hue.Skin, 15, Staff), left: c => Arm(c, Robe, Hue.Skin));
        rig.Body(Gown);
        rig.Head(NeckY, Hair);
        rig.Hat(-190, Hat);
        Knapsack(rig, Tone.Jade);
    }

    /// <summary>
    /// Each puff is a triple of x, y and radius, so add or remove values in threes.
    /// </summary>
    static void Hair(SKCanvas c) => c.Shape(
        Brush.Puffs(0, -150, 60, -52, -156, 26, 52, -156, 26, -58, -122, 24, 58, -122, 24, -50, -98, 18, 50, -98, 18), Hue.Pink, 6);

    static void Gown(SKCanvas c) => c.Marked(
        Brush.Even(0, -112, 32, -108, 48, -60, 66, -24, 40, -15, 0, -13), Robe, () => c.Line("M-70 -32 Q0 -14 70 -32", Tone.Gold, 8));

    static void Hat(SKCanvas c)
    {
        c.Shape(Draw.Blob(-98, -182, -54, -208, 0, -214, 54, -212, 94, -196, 58, -180, 0, -182, -56, -174), Robe, 6, 5);
        // The teal band runs to x ±56, wider than the crown's foot at ±50, and is left for Marked
        // to trim.
        c.Marked(Brush.Outline("M-50 -202 Q-40 -240 -28 -264 Q-46 -268 -66 -254 Q-56 -304 -6 -300 Q30 -290 50 -204 Q0 -188 -50 -202Z"),
            Robe, () => c.Rod("M-56 -212 Q0 -196 56 -214", Tone.Teal, 18, 4));
        c.Shape(Brush.Spiky(4, -208, 19, 19, 5, .48f, 3), Tone.Gold, 4, 2);
        c.Ball(-68, -248, 8, 8, Tone.Gold, 4);
    }

    static void Staff(SKCanvas c)
    {
        c.Rod("M0 58 V-70 M0 -66 Q-24 -74 -20 -96 M0 -66 Q24 -74 20 -96", Hue.Bark, 8);
        // With a radius of 18 the orb spans x -18 to 18, which fits between the prong tips at ±20.
        c.Ball(0, -98, 18, 18, Tone.Jade.Light(.2f));
        c.Dot(-6, -104, 5, 5, SKColors.White);
    }
}

/*
 * Draws three states of supplies: a wooden crate that falls and waits, the same crate burst open,
 * and a golden one seen from above. Falling builds a rig with two animations, Burst a layered
 * scene whose straw moves, and Golden a single still picture. Side paints the wooden walls of the
 * first two, and the straw of the last two shares one colour. Paths are painted in the coordinates
 * of the whole picture, with the ground at zero for the wooden crate.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using Pip.Engine;
using SkiaSharp;
using static Pip.Content.Figures.Keys;

namespace Pip.Content.RunPanels;

/// <summary>The crates that supplies come in. The wooden one stands on the origin.</summary>
static class SupplyCrate
{
    /// <summary>
    /// A fraction of the fall, so the crate lands after about 1.09 of its 1.6 seconds. The tracks
    /// meet at this moment: the shadow is full, the swaying ends, the dust starts and the crate
    /// begins to squash.
    /// </summary>
    const float Landing = .68f;

    static readonly SKColor Straw = Hue.Lamp.Dark(.06f);

    /// <summary>It swings down on its parachute, thumps into the dust and strains at its nails.</summary>
    public static PackedRig Falling(string path)
    {
        var rig = new Rig();
        rig.Add(Joint.Shadow, 0, 0, c => c.GroundShadow(170));
        // Root and Body paint nothing. They carry the motion, Root the fall and Body the sway,
        // while the parachute and the crate have only their own extra movements.
        rig.Add(Joint.Root, 0, -620, null);
        rig.Add(Joint.Body, 0, 0, null);
        rig.Add(Joint.Hat, 0, -230, Parachute);
        rig.Add(Joint.Head, 0, 0, c => Side(c, new(-130, -240, 130, 0)));
        rig.Add("left dust", -140, -10, c => c.At(-140, -20, c => c.Smoke(Tone.Sand), 2.2f));
        rig.Add("right dust", 140, -10, c => c.At(140, -20, c => c.Smoke(Tone.Sand), 2.2f));
        // Without size until the landing, then the puff grows, drifts outwards and fades. These
        // keys are for the right side; the left one mirrors them.
        PoseKey[] dust = [Sized(0, 0), Sized(Landing, 0), Sized(.8f, 1.1f, x: 70, y: 10), Sized(1, 1.3f, alpha: 0, x: 130, y: 40)];
        SkeletonAnimation fall = new("xialuo", 1.6f, new()
        {
            [Joint.Shadow] = [Sized(0, .2f, alpha: 0), Sized(Landing, 1)],
            [Joint.Root] = [new(0, Y: 1300, Even: true), new(Landing), new(1)],
            [Joint.Body] = [new(0, X: -70), new(.24f, X: 60), new(.48f, X: -30), new(Landing)],
            [Joint.Hat] =
            [
                new(0, Turn: -9), new(.24f, Turn: 8), new(.48f, Turn: -5), new(Landing),
                new(1, X: 150, Y: -170, Turn: -38, ScaleY: .35f, Alpha: 0),
            ],
            [Joint.Head] = [new(Landing), Squash(.74f, .22f), Squash(.83f, -.1f, y: 24), Squash(.91f, .05f), Sized(1, 1.15f)],
            ["left dust"] = dust.Mirrored(),
            ["right dust"] = dust,
        });
        // Size zero from start to end hides the parachute and both puffs while the crate waits,
        // for at rest they would show.
        PoseKey[] gone = [Sized(0, 0), Sized(1, 0)];
        SkeletonAnimation idle = new("idle", 1.8f, new()
        {
            [Joint.Head] = Swing(1, Squash(0, 0), Squash(0, .04f)),
            [Joint.Hat] = gone,
            ["left dust"] = gone,
            ["right dust"] = gone,
        });
        return new(path, rig, sharpness: 1, [fall, idle]);
    }

    /// <summary>Its sides have fallen open, and its parachute lies behind it.</summary>
    public static Diorama Burst()
    {
        var scene = new Diorama();
        // What is painted here lies behind the straw, and the front wall comes after it, so the
        // heap seems to sit inside the crate.
        scene.Still(c =>
        {
            c.Dot(0, 10, 440, 60, Tone.Ink.Fade(.3f));
            c.At(-290, -10, c => c.Marked(Draw.Blob(-170, 10, -130, -60, -60, -70, 0, -120, 90, -90, 160, 0, 0, 26), Tone.White,
                () => c.Line("M-140 30 Q-120 -30 -84 -90 M-30 40 Q-30 -60 10 -140 M90 40 Q70 -40 104 -110", Tone.Red, 48)));
            Side(c, new(-150, -250, 150, -10), Tone.Leather);
            c.Glow(0, -110, 240, Hue.Lamp);
            c.BothSides(() => c.At(150, 0, c => Side(c, new(0, -54, 230, 0)), turn: -16));
        });
        scene.Moving("straw", 0, -20, c => Heap(c, 190, 105), Swing(6, Squash(0, 0), Squash(0, -.05f)));
        // The front wall lies towards the viewer, hence wider at its near edge: 205 against 160 to
        // each side.
        scene.Still(c => c.Marked(Draw.Poly(10, -160, -22, 160, -22, 205, 84, -205, 84), Tone.Wood,
            () => c.Line("M-80 -22 L-102 84 M0 -22 V84 M80 -22 L102 84", Tone.Ink.Fade(.35f), 5), 7));
        return scene;
    }

    /// <summary>Seen from above round the origin, with room for three things on its straw, and its lid thrown back.</summary>
    public static void Golden(SKCanvas c)
    {
        // The lid goes first and reaches to -400, so the crate's upper edge at -410 covers the
        // seam.
        c.Marked(Draw.Poly(24, -410, -630, 410, -630, 480, -400, -480, -400), Tone.Gold.Dark(.12f),
            () => c.Line("M-440 -552 H440 M-470 -476 H470", Tone.Ink.Fade(.3f), 5), 8);
        c.Box(new(-496, -410, 496, 620), 36, Tone.Gold, 8);
        c.Groove(new(-450, -364, 450, 574), 20, Tone.Hide);
        // The burst of straw is centred in the groove but larger than it, so it is cut to a box
        // that stays 4 units inside the groove's edge.
        c.Shape(Brush.Spiky(0, 105, 500, 530, 46, .1f, 3).Within(new(-446, -360, 446, 570)), Straw, 4, 0);
        // Two corners on the right, mirrored, make four.
        c.BothSides(() =>
        {
            c.At(496, -410, Corner);
            c.At(496, 620, Corner, turn: 90);
        });
    }

    /// <summary>
    /// Takes over the shape and disposes of it, so a caller may use only the path that comes back.
    /// </summary>
    static SKPath Within(this SKPath shape, SKRect box)
    {
        using var frame = Draw.Round(box, 20);
        using (shape) return shape.Op(frame, SKPathOp.Intersect);
    }

    /// <summary>
    /// Its origin is the outer corner at the top right, with an overhang of 6. A quarter turn makes
    /// it fit the bottom right.
    /// </summary>
    static void Corner(SKCanvas c)
    {
        c.Shape(Draw.Poly(16, 6, -6, -130, -6, -130, 50, -50, 50, -50, 130, 6, 130), Tone.Red, 7, 6);
        c.Line("M-22 22 v.1 M-100 22 v.1 M-22 100 v.1", Hue.Lamp, 16);
    }

    /// <summary>
    /// Only the outline follows the two sizes. The loose stalks have fixed places that suit a half
    /// width of 190.
    /// </summary>
    static void Heap(SKCanvas c, float halfWidth, float height)
    {
        c.Shape(Brush.Spiky(0, -height / 3, halfWidth, height * .8f, 15, .3f, 4), Straw, 5, 7);
        c.Line("M-90 -30 l-24 -30 M-30 -40 l-8 -38 M40 -36 l14 -36 M100 -24 l28 -24", Straw.Dark(.3f), 5);
    }

    /// <summary>
    /// A box lower than 100 is a wall seen on edge and stays plain, as the 54 high flaps do. With
    /// boards given, a tall wall gets planks but no badge or nails. The nails are placed for the
    /// falling crate's box of 260 by 240, 17 in from its edges, so another tall box without boards
    /// would need other places.
    /// </summary>
    static void Side(SKCanvas c, SKRect box, SKColor? boards = null)
    {
        c.Box(box, 12, boards ?? Tone.Wood, 7);
        if (box.Height < 100) return;
        var inner = box.Grow(-32);
        c.Marked(Draw.Round(inner, 4), (boards ?? Tone.Wood).Dark(.16f), () =>
        {
            // For the falling crate the inner panel runs from -98 to 98, which gives lines at -49,
            // 0 and 49; the one at 98 would be its edge and is left out.
            for (var x = inner.Left + 49; x < inner.Right; x += 49) c.At(x, inner.Top, c => c.Line("M0 0 v300", Tone.Ink.Fade(.35f), 4));
        }, 5, 0);
        if (boards != null) return;
        c.Ball(box.MidX, box.MidY, 62, 62, Tone.Teal);
        c.Picture("backpack", SKRect.Create(box.MidX - 42, box.MidY - 44, 84, 84), 4);
        c.BothSides(() => c.Line("M113 -223 v.1 M113 -17 v.1", Tone.Ink, 11));
    }

    /// <summary>
    /// The cords come first, so that the canopy covers their upper ends. Their lower ends gather
    /// just above the crate, near the joint on which the parachute turns.
    /// </summary>
    static void Parachute(SKCanvas c)
    {
        c.Line("M-250 -520 L-110 -236 M-90 -520 L-40 -236 M90 -520 L40 -236 M250 -520 L110 -236", Tone.Ink, 6);
        c.Marked(
            Brush.Outline("M-260 -510 Q-250 -740 0 -750 Q250 -740 260 -510 Q175 -570 88 -515 Q0 -575 -88 -515 Q-175 -570 -260 -510Z"),
            Tone.Red, () => c.Area("M0 -756 Q-90 -700 -88 -500 H88 Q90 -700 0 -756Z", Tone.White), 7, 12);
    }
}

/*
 * Draws hero, monsters, trader, buildings and scenery in code, each by a static method that paints
 * from back to front on the canvas it is given. Toy places one of them: it sets position, shadow,
 * height, turn and flash, then calls the painter, which works in its own coordinates with the
 * ground near y = 0 and height as negative y. The painters share a few helpers: Part for inked,
 * lit shapes, Even for symmetrical outlines, Dot, Area and Line for flat marks, BothSides for
 * mirrored pairs. Part disposes of the path it gets, so a painter that needs an outline again as a
 * clip holds it in a using and calls Solid itself. The class keeps no state but its fixed colours.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Hero, monsters and scenery, built from a few soft shapes each. Every toy stands with its feet at 0, 0 and looks at the player.</summary>
public static class Toys
{
    /// <summary>
    /// The values are alpha, red, green, blue; without the leading FF a colour would be fully
    /// transparent.
    /// </summary>
    static readonly SKColor Skin = new(0xFFFFD3A6), Hair = new(0xFF9A4F2A), Bark = new(0xFFA9693F), Moss = new(0xFF8FCB4E), Stem = new(0xFFFFE7BF),
    Fur = new(0xFF5B4A55), Stone = new(0xFFB9BFCB),
        Eyeshine = new(0xFFFFE487);

    /// <summary>Puts a toy into the world, with its shadow on the ground; lift is the height at which it flies.</summary>
    public static void Toy(this SKCanvas c, Action<SKCanvas> toy, float x, float y, float scale = 1, bool hit = false, bool mirror = false,
        float shadow = 70, float lift = 0, float angle = 0)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(scale);
        // The shadow is drawn before the lift, turn, mirroring and flash, so it stays flat on the
        // ground and keeps its colour. A shadow of 0 draws none.
        if (shadow > 0)
        {
            // Shrinks as the toy rises: a shadow of 70 is 52.5 at a lift of 100 and nothing at
            // 400, so lift has to stay below 400 while there is a shadow.
            float size = shadow * (1 - lift / 400);
            using var dark = Draw.Fill(Tone.Ink.Fade(.28f));
            c.DrawOval(4, 2, size, size * .26f, dark);
        }
        // The canvas applies the last of these steps to the toy first: it is mirrored, then turned
        // about its feet, then raised. A positive angle therefore turns clockwise whether or not
        // the toy is mirrored.
        c.Translate(0, -lift);
        c.RotateDegrees(angle);
        if (mirror)
            c.Scale(-1, 1);
        // The layer gathers the whole toy, and its Restore below puts the colour filter on the
        // finished result. It is a second save level, so both tests of hit have to agree or the
        // canvas state gets out of step.
        if (hit)
        { using var flash = new SKPaint { ColorFilter = Draw.Hit }; c.SaveLayer(flash); }
        toy(c);
        if (hit)
            c.Restore();
        c.Restore();
    }

    // ---- a lit part with ink, a soft shape given by its right half from top to bottom, flat marks ----

    static void Part(SKCanvas c, SKPath shape, SKColor colour, float ink = 5,
        float relief = 6)
    { c.Solid(shape, colour, ink, relief); shape.Dispose(); }

    /// <summary>
    /// Goes down the given right half, then back up with x negated, so the points run once round
    /// the shape. Points with x = 0 lie on the axis and are not repeated: 0, -10, 5, -5, 0, 0 gains
    /// only -5, -5. The values have to come in whole pairs.
    /// </summary>
    static SKPath Even(params float[] right)
    {
        var all = new List<float>(right);
        for (int i = right.Length - 2; i >= 0; i -= 2)
        if (right[i] != 0)
        { all.Add(-right[i]); all.Add(right[i + 1]); }
        return Draw.Blob([.. all]);
    }

    static void Dot(SKCanvas c, float x, float y, float rx, float ry,
        SKColor colour)
    { using var fill = Draw.Fill(colour); c.DrawOval(x, y, rx, ry, fill); }
    static void Area(SKCanvas c, string shape,
        SKColor colour)
    { using var path = SKPath.ParseSvgPathData(shape); using var fill = Draw.Fill(colour); c.DrawPath(path, fill); }
    static void Line(SKCanvas c, string shape, SKColor colour,
        float width)
    { using var path = SKPath.ParseSvgPathData(shape); using var pen = Draw.Pen(colour, width); c.DrawPath(path, pen); }
    /// <summary>
    /// Runs draw twice, mirrored first, so the unmirrored side lies on top where the two meet. The
    /// callback must not change anything that the second run relies on.
    /// </summary>
    static void BothSides(SKCanvas c, Action draw) { foreach (var side in new[] { -1, 1 }) { c.Save(); c.Scale(side, 1); draw(); c.Restore(); } }

    /// <summary>Big white eyes that squint a little inwards; the brow makes them angry.</summary>
    static void Eyes(SKCanvas c, float apart, float y, float size, float brow)
    {
        // The pupils move by side towards the nose, while the glints sit to the left in both eyes,
        // as from one light. The brow's inner end is fixed and its outer end rises with brow: at
        // size 19 and brow .28 they lie about 13.7 and 19 above the eye's middle, and brow 0 is
        // level.
        foreach (var side in new[] { -1, 1 })
        {
            float x = side * apart;
            Part(c, Draw.Oval(x, y, size, size * 1.15f), Tone.White, size * .16f, 0);
            Dot(c, x - side * size * .12f, y + size * .15f, size * .55f, size * .68f, Tone.Ink);
            Dot(c, x - size * .25f, y - size * .2f, size * .22f, size * .24f, SKColors.White);
            using var pen = Draw.Pen(Tone.Ink, size * .36f);
            c.DrawLine(side * (apart - size * .95f), y - size * .72f, side * (apart + size * .8f), y - size * (.72f + brow), pen);
        }
    }

    static void Spots(SKCanvas c, SKPath cap, SKColor colour, params (float x, float y, float size)[] spots)
    {
        // Expects the cap to be painted already and leaves it to the caller to dispose of. The
        // clip cuts off spots that run over the edge; the darker dot, shifted by 2 and 4, leaves a
        // thin shade below each white one.
        c.Save();
        c.ClipPath(cap, antialias: true);
        foreach (var (x, y, size) in spots)
        {
            Dot(c, x + 2, y + 4, size, size * .86f, colour.Dark(.3f));
            Dot(c, x, y, size, size * .86f, Tone.White);
        }
        c.Restore();
    }

    // ---- hero ----

    /// <summary>The hero from the front, or from behind with the whole backpack in view.</summary>
    public static void Hero(SKCanvas c, bool back = false)
    {
        // Drawn twice, 17 wide in ink and 9 in leather, which leaves 4 of ink on each side.
        const string straps = "M-26 -104 Q-32 -70 -28 -40 M26 -104 Q32 -70 28 -40";
        // From the front the pack has to come first, so that the body covers it and only its edges
        // show; from behind it is painted last, over everything.
        if (!back)
            Pack(c, -150, 1.05f, false);
        BothSides(c, () => Part(c, Draw.Round(new(3, -30, 37, 2), 12), Tone.Hide, 5, 5));
        Part(c, Even(0, -112, 36, -108, 56, -30, 40, -18, 0, -16), Tone.Gold, 6, 8);
        // Multiplies the coordinates by s and leaves the canvas unmirrored, so that any shading
        // Part adds falls the same way on both arms.
        foreach (var s in new[] { -1, 1 })
        {
            Part(c, Draw.Blob(s * 34, -98, s * 58, -84, s * 66, -54, s * 48, -48, s * 36, -70), Tone.Gold);
            Part(c, Draw.Oval(s * 58, -48, 11, 11), Skin, 5, 3);
        }
        if (!back)
        { Line(c, straps, Tone.Ink, 17); Line(c, straps, Tone.Leather, 9); }
        Part(c, Even(0, -124, 42, -116, 50, -98, 0, -86), Tone.Teal, 5, 5);
        Part(c, Draw.Blob(-10, -262, 26, -250, 52, -214, 70, -166, 56, -118, 0, -102, -56, -118, -70, -166, -56, -206, -34, -236), Tone.Gold, 6, 9);
        // The back view ends here. What both views show belongs above this line, and the face
        // below it.
        if (back)
        { Line(c, "M-8 -252 Q10 -190 4 -110", Tone.Gold.Dark(.25f), 5); Pack(c, -92, 1, true); return; }

        Part(c, Even(0, -196, 38, -188, 52, -154, 38, -120, 0, -110), Skin, 5, 0);
        Area(c, "M-46 -166 Q-34 -200 0 -197 Q34 -200 46 -166 Q30 -186 14 -178 Q4 -172 -8 -184 Q-24 -168 -46 -166Z", Hair);
        // The glints shift left in both eyes, while the cheeks scale with x and land at 34 on
        // either side.
        foreach (var x in new[] { -21, 21 })
        {
            Dot(c, x, -148, 7.5f, 11, Tone.Ink);
            Dot(c, x - 2, -152, 2.8f, 3.6f, SKColors.White);
            Dot(c, x * 1.62f, -131, 8, 5, new(0xFFFF9C86));
        }
        Line(c, "M-9 -128 Q0 -119 9 -128", Tone.Ink, 4.5f);
    }

    static void Pack(SKCanvas c, float y, float scale, bool flap)
    {
        // Moves the origin to the middle of the pack, so y and scale place all its parts together.
        c.Save();
        c.Translate(0, y);
        c.Scale(scale);
        // The side pockets start at 50, under the main bag that reaches 62 and is painted next.
        BothSides(c, () => Part(c, Draw.Round(new(50, -26, 86, 40), 14), Tone.Leather.Dark(.1f), 6, 5));
        Part(c, Draw.Round(new(-62, -62, 62, 62), 30), Tone.Leather, 6, 9);
        Part(c, Draw.Round(new(-80, -92, 80, -54), 19), Tone.Teal, 6, 7);
        Line(c, "M-44 -92 V-54 M44 -92 V-54", Tone.Ink, 14);
        // Ends 2 short of the ink at top and bottom, so the straps have a dark edge there too.
        Line(c, "M-44 -90 V-56 M44 -90 V-56", Tone.Wood, 7);
        if (flap)
        {
            // Flap, front pocket, strap and buckle lie in this order: the strap bridges the gap
            // between the flap, which ends at 12, and the pocket, which starts at 20, and the
            // buckle holds it there.
            Part(c, Draw.Blob(-60, -48, 0, -56, 60, -48, 58, -8, 30, 8, 0, 12, -30, 8, -58, -8), Tone.Wood, 5, 7);
            Part(c, Draw.Round(new(-40, 20, 40, 54), 10), Tone.Wood, 5, 5);
            Part(c, Draw.Round(new(-9, -8, 9, 30), 5), Tone.Red, 4, 3);
            Part(c, Draw.Round(new(-13, 6, 13, 24), 5), Tone.Gold, 4, 3);
        }
        c.Restore();
    }

    // ---- monsters ----

    public static void Jelly(SKCanvas c, SKColor colour)
    {
        Part(c, Even(0, -148, 50, -136, 82, -92, 94, -40, 88, -6, 58, 3, 28, -4, 0, 3), colour, 6, 10);
        // The white shine is painted on the left only and the paler bubbles on the right, outside
        // BothSides, so the body looks lit from the upper left.
        Dot(c, -38, -112, 17, 10, SKColors.White.Fade(.74f));
        Dot(c, -58, -88, 6, 7, SKColors.White.Fade(.66f));
        Dot(c, 52, -30, 9, 9, colour.Light(.45f));
        Dot(c, 66, -50, 5, 5, colour.Light(.45f));
        Eyes(c, 30, -72, 19, .28f);
        // Mouth, tongue and fangs have to keep this order, each lying on the one before.
        Area(c, "M-22 -42 Q0 -34 22 -42 Q18 -16 0 -16 Q-18 -16 -22 -42Z", Tone.Ink);
        Area(c, "M-10 -22 Q0 -30 10 -22 Q6 -17 0 -17 Q-6 -17 -10 -22Z", Tone.Red);
        BothSides(c, () => Area(c, "M16 -40 l-9 2 l5 9Z", Tone.White));
    }

    public static void Capling(SKCanvas c, SKColor cap)
    {
        BothSides(c, () => Part(c, Draw.Oval(24, -6, 20, 12), Tone.Hide, 5, 4));
        Part(c, Even(0, -92, 42, -88, 54, -44, 44, -14, 0, -8), Stem, 6, 7);
        // Kept in a using because Spots needs the same outline as its clip after Solid has painted
        // it. The cap comes after the stem and hides the stem's top.
        using var top = Even(0, -186, 58, -174, 104, -126, 114, -84, 84, -68, 40, -74, 0, -76);
        c.Solid(top, cap, 6, 10);
        Spots(c, top, cap, (-8, -148, 21), (52, -122, 15), (-62, -112, 18), (96, -90, 14), (14, -98, 12), (-104, -84, 10));
        Eyes(c, 20, -52, 13, .35f);
        Line(c, "M-12 -26 Q0 -34 12 -26", Tone.Ink, 5);
    }

    public static void Flitter(SKCanvas c, SKColor colour)
    {
        // Wings and ears come before the body, which covers their roots.
        BothSides(c, () =>
        {
            Part(c, SKPath.ParseSvgPathData("M34 -96 Q70 -150 132 -158 Q122 -136 148 -104 Q122 -106 116 -78 Q96 -94 80 -64 Q64 -78 40 -60 Z"),
                colour.Dark(.22f), 6);
            Line(c, "M60 -102 Q90 -122 118 -140 M62 -92 Q88 -98 112 -100", colour.Dark(.45f), 4);
            Part(c, Draw.Poly(8, 14, -142, 46, -184, 54, -120), colour, 6, 5);
        });
        Part(c, Even(0, -156, 44, -146, 62, -102, 48, -58, 0, -46), colour, 6, 9);
        Part(c, Even(0, -92, 26, -86, 32, -66, 0, -52), colour.Light(.45f), 0, 0);
        Eyes(c, 24, -108, 17, .3f);
        Line(c, "M-16 -78 Q0 -70 16 -78", Tone.Ink, 5);
        BothSides(c, () => Area(c, "M12 -76 l-8 2 l4 11Z", Tone.White));
    }

    /// <summary>The boss of the wood: a tree stump with a stolen crown.</summary>
    public static void Stump(SKCanvas c)
    {
        // The arms start at about 96, within the trunk's half width, so the trunk painted next
        // hides where they join.
        BothSides(c, () =>
        {
            Part(c, SKPath.ParseSvgPathData("M96 -150 Q150 -150 168 -196 Q176 -214 192 -206 Q206 -196 196 -176 Q214 -184 222 -168 Q228 -152 206 -146 Q218 -134 206 -124 Q194 -116 180 -128 Q150 -96 98 -104 Z"), Bark, 7, 8);
            Part(c, Draw.Blob(176, -206, 190, -240, 216, -244, 208, -216), Moss);
            Part(c, Draw.Blob(206, -176, 234, -196, 250, -182, 230, -164), Moss);
        });
        Part(c, Even(0, -262, 100, -262, 112, -200, 108, -110, 120, -52, 156, -14, 130, 4, 84, -8, 44, 6, 0, -4), Bark, 8, 14);
        Line(c, "M-84 -222 Q-90 -170 -82 -128 M88 -220 Q92 -190 86 -160 M-66 -40 Q-74 -24 -92 -16 M70 -44 Q80 -26 98 -18 M20 -24 Q22 -14 30 -8 M-18 -34 Q-20 -20 -30 -10", Bark.Dark(.35f), 6);
        // This oval spans -290 to -226 and covers the trunk's upper edge at -262, which turns the
        // flat outline into a cut top.
        Part(c, Draw.Oval(0, -258, 102, 32), new(0xFFF3CF93), 7, 0);
        using (var ring = Draw.Pen(Tone.Wood, 4))
        { c.DrawOval(0, -258, 74, 21, ring); c.DrawOval(0, -258, 44, 11, ring); }
        Part(c, Draw.Blob(-112, -244, -84, -262, -60, -240, -50, -212, -72, -222, -84, -196, -100, -216), Moss, 6);
        Part(c, Draw.Blob(110, -236, 82, -240, 70, -216, 92, -222, 106, -204), Moss, 6);
        BothSides(c, () =>
        {
            // Each eye is a dark shape with a smaller golden one inside it, so the ink rim is the
            // difference between the two paths.
            Area(c, "M14 -160 Q30 -196 66 -190 Q84 -160 62 -144 Q34 -138 14 -160Z", Tone.Ink);
            Area(c, "M22 -160 Q36 -182 62 -180 Q74 -160 58 -150 Q38 -146 22 -160Z", Tone.Gold);
            Dot(c, 44, -164, 8, 12, Tone.Ink);
            Line(c, "M10 -172 Q40 -206 78 -196", Tone.Ink, 12);
        });
        Area(c, "M-66 -110 Q0 -132 66 -110 Q74 -62 40 -52 Q0 -44 -40 -52 Q-74 -62 -66 -110Z", Tone.Ink);
        // One path with seven closed triangles, four hanging from the upper lip and three standing
        // on the lower.
        Area(c, "M-58 -108 L-40 -114 L-46 -86Z M-30 -117 L-8 -120 L-18 -90Z M8 -120 L30 -117 L18 -90Z M40 -114 L58 -108 L46 -86Z M-44 -56 L-24 -54 L-34 -76Z M-8 -50 L12 -50 L2 -72Z M24 -54 L44 -56 L36 -76Z", Stem);
        // Comes last and ends at -248 before its tilt, so that it sits on the cut top.
        c.Picture("queen-crown gold gold / red red red", SKRect.Create(-66, -354, 132, 106), 6, angle: -6);
    }

    // ---- own side ----

    /// <summary>The badger who sells skills and food on the road.</summary>
    public static void Trader(SKCanvas c)
    {
        // Each roll turns about a point at its own x and y = -100, so the outer two fan out to the
        // left and right. Their lower ends vanish behind the pack, and the middle roll, last in
        // the list, lies in front.
        foreach (var (x, top, turn, colour) in new[] { (-58f, -250f, -16f, Tone.Red), (62, -236, 18, Tone.Teal), (0, -262, 2, Tone.Gold) })
        // rolled carpets
        {
            c.Save();
            c.RotateDegrees(turn, x, -100);
            Part(c, Draw.Round(new(x - 22, top, x + 22, -60), 12), colour, 6, 7);
            Part(c, Draw.Oval(x, top + 8, 22, 13), colour.Light(.35f), 5, 0);
            // Path data need a decimal point and a plain minus sign whatever the culture of the
            // machine. The first roll gives M-66 -242 q8 -8 16 0.
            Line(c, FormattableString.Invariant($"M{x - 8} {top + 8} q8 -8 16 0"), colour.Dark(.35f), 4);
            c.Restore();
        }
        Part(c, Even(0, -150, 62, -142, 96, -70, 84, -14, 0, -6), Tone.Leather.Dark(.1f), 6, 9);
        BothSides(c, () => Part(c, Draw.Oval(30, -8, 24, 13), Tone.Hide, 5, 4));
        Part(c, Even(0, -128, 50, -120, 74, -52, 62, -14, 0, -8), Tone.Purple, 6, 9);
        Line(c, "M0 -96 V-14", Tone.Purple.Dark(.35f), 5);
        foreach (var y in new[] { -74, -44 })
            Part(c, Draw.Oval(13, y, 6, 6), Tone.Gold, 3.5f, 2);
        Part(c, Draw.Blob(40, -108, 68, -112, 104, -142, 118, -128, 86, -84, 52, -74), Tone.Purple, 6, 6);
        Part(c, Draw.Oval(116, -142, 17, 16), Fur, 5, 4);
        Part(c, Draw.Blob(-46, -106, -66, -92, -84, -54, -66, -46, -42, -66), Tone.Purple, 6, 6);
        Part(c, Draw.Oval(-76, -46, 15, 15), Fur, 5, 4);
        Part(c, Even(0, -132, 46, -126, 56, -106, 0, -92), Tone.Gold, 5, 5);
        BothSides(c, () => Part(c, Draw.Oval(56, -216, 17, 17), Fur, 6, 4));
        // The head is needed twice, as a shape and as the clip for the dark stripes, which start
        // at -250, above its top at -244. The clip is set before BothSides flips the canvas, and
        // the flip does not move it.
        using (var head = Even(0, -244, 40, -238, 72, -196, 74, -162, 44, -122, 0, -112))
        {
            c.Solid(head, Stem, 6, 8);
            c.Save();
            c.ClipPath(head, antialias: true);
            BothSides(c, () => Area(c, "M14 -250 L52 -250 Q74 -196 60 -150 Q50 -128 34 -140 Q20 -190 14 -250Z", Fur));
            c.Restore();
        }
        BothSides(c, () => Line(c, "M28 -176 Q40 -192 52 -176", Tone.White, 7)); // smiling eyes
        Part(c, Draw.Oval(0, -150, 14, 10), Tone.Ink, 2, 0);
        Line(c, "M0 -140 V-132 M-14 -134 Q-6 -124 0 -132 Q6 -124 14 -134", Tone.Ink, 4.5f);
        // Brim, crown, band: the crown stands on the brim, and the band hides the seam between
        // them.
        Part(c, Draw.Oval(0, -232, 78, 15), Tone.Teal.Dark(.12f), 6, 4);
        Part(c, Even(0, -300, 34, -294, 44, -236, 0, -228), Tone.Teal, 6, 8);
        Part(c, Draw.Poly(3, -43, -250, 43, -250, 45, -234, -45, -234), Tone.Gold, 4, 3);
    }

    /// <summary>One of the buildings that can stand beside the hero.</summary>
    public static void Tower(SKCanvas c, SKColor roof)
    {
        Part(c, Draw.Poly(10, -50, 3, -38, -124, 38, -124, 50, 3), Stone, 6, 9);
        Line(c, "M-44 -40 H-16 M10 -40 H44 M-40 -82 H-6 M18 -82 H40 M-16 -40 V-4 M14 -82 V-42", Stone.Dark(.35f), 4);
        Part(c, SKPath.ParseSvgPathData("M-13 -52 V-84 A13 13 0 0 1 13 -84 V-52Z"), Tone.Hide, 4.5f, 0);
        // The posts run from -206 to -140. The roof and the parapet are painted later and cover
        // both ends, as they do the edges of the bow between them.
        foreach (var x in new[] { -44, 34 })
            Part(c, Draw.Round(new(x, -206, x + 10, -140), 3), Tone.Wood.Dark(.15f), 4.5f, 3);
        c.Picture("bow", SKRect.Create(-36, -212, 72, 72), 4, -45);
        Part(c, Draw.Round(new(-58, -152, 58, -116), 9), Tone.Wood, 6, 6);
        Line(c, "M-22 -146 V-122 M20 -146 V-122", Tone.Wood.Dark(.4f), 4);
        Part(c, Draw.Poly(12, 0, -276, 72, -194, -72, -194), roof, 6, 10);
    }

    /// <summary>The barracks: a striped tent with a flag.</summary>
    public static void Tent(SKCanvas c, SKColor cloth)
    {
        // The pole is ink 13 wide with wood 5 wide on top, and the wood stops 2 lower so that the
        // tip stays dark. The tent covers its foot.
        Line(c, "M0 -196 V-250", Tone.Ink, 13);
        Line(c, "M0 -196 V-248", Tone.Wood, 5);
        Part(c, Draw.Poly(3, 2, -248, 48, -234, 2, -218), Tone.Gold, 4.5f, 3);
        using var tent = Draw.Poly(12, 0, -206, 132, -60, 120, 4, -120, 4, -132, -60);
        c.Solid(tent, cloth, 7, 12);
        c.Save();
        c.ClipPath(tent, antialias: true);
        // The stripes reach down to 10, past the tent's edge at 4, and the clip trims them to its
        // rounded corners.
        BothSides(c, () => Area(c, "M0 -206 L60 -60 L54 10 L92 10 L100 -60Z", Tone.White.Mix(cloth, .12f)));
        Area(c, "M-140 -62 H140 V-50 H-140Z", cloth.Dark(.35f).Fade(.5f));
        c.Restore();
        Part(c, SKPath.ParseSvgPathData("M0 -128 Q34 -60 34 4 H-34 Q-34 -60 0 -128Z"), Tone.Hide, 6, 0);
        // Painted over the entrance on the left side only, as a flap that is drawn back.
        Part(c, SKPath.ParseSvgPathData("M0 -128 Q6 -60 -34 4 H-46 Q-34 -70 0 -128Z"), Tone.White.Mix(cloth, .2f), 4.5f, 3);
    }

    // ---- things ----

    /// <summary>An open chest for rewards; the lid swings up first, then the light comes on.</summary>
    public static void Chest(SKCanvas c)
    {
        // Built from the back: lid, its dark inside, light, gold, gems, and then the front. New
        // contents have to go before the front panel, whose top at -150 hides the lower part of
        // the heap.
        Part(c, SKPath.ParseSvgPathData("M-158 -150 L-172 -226 Q-168 -292 -104 -292 H104 Q168 -292 172 -226 L158 -150Z"), Tone.Wood, 8, 10);
        Part(c, SKPath.ParseSvgPathData("M-136 -150 L-146 -220 Q-142 -264 -96 -264 H96 Q142 -264 146 -220 L136 -150Z"), Tone.Hide, 6, 0);
        c.Save();
        // Keeps the light within the lid's inside and ends it at the rim.
        c.ClipRect(new(-140, -262, 140, -150));
        c.Glow(0, -150, 150, new(0xFFFFF2A8));
        c.Restore();
        Part(c, Even(0, -232, 50, -218, 96, -186, 140, -150, 120, -120, 0, -110), Tone.Gold, 6, 9);
        foreach (var (x, y, turn) in new[] { (-92f, -172f, -20f), (-40, -204, 10), (26, -214, -12), (84, -182, 24), (-6, -170, 0), (50, -160, 16),
            (-56, -156, -8) })
        {
            c.Save();
            // Moves the origin to the coin's middle, so coin and inner ring turn together and both
            // can be drawn round 0, 0.
            c.Translate(x, y);
            c.RotateDegrees(turn);
            Part(c, Draw.Oval(0, 0, 26, 20), Tone.Gold, 4.5f, 3);
            using var ring = Draw.Pen(Tone.Gold.Dark(.25f), 4);
            c.DrawOval(0, 0, 15, 11, ring);
            c.Restore();
        }
        c.Picture("diamond", SKRect.Create(-128, -208, 76, 70), 5, -18);
        c.Picture("heart", SKRect.Create(52, -214, 66, 62), 5, 14);
        Part(c, Draw.Poly(16, -160, -150, 160, -150, 148, 0, -148, 0), Tone.Wood, 8, 11);
        Line(c, "M-150 -98 H150 M-146 -50 H146", Tone.Ink.Fade(.35f), 5);
        BothSides(c, () => Part(c, Draw.Poly(6, 92, -154, 132, -154, 127, 2, 91, 2), Tone.Gold, 6, 5));
        Part(c, Draw.Round(new(-36, -162, 36, -84), 16), Tone.Gold, 7);
        Dot(c, 0, -128, 10, 10, Tone.Ink);
        Area(c, "M-6 -126 h12 l5 24 h-22Z", Tone.Ink);
    }

    // ---- scenery ----

    public static void Tree(SKCanvas c, SKColor leaf)
    {
        Part(c, Draw.Poly(6, -16, 2, -11, -60, 11, -60, 16, 2), Bark, 6);
        using var puffs = Draw.Path(b => { foreach (var (x, y, r) in new[] { (-42f, -84f, 36f), (42, -84, 36), (-26, -124, 36), (28, -126, 36), (0, -150, 34), (0, -90, 44) }) b.AddCircle(x, y, r, SKPathDirection.Clockwise); });
        // Simplify merges the circles into one outline; otherwise Part would ink their edges
        // inside the crown too. Part disposes of the merged path, and the using of the raw one.
        Part(c, puffs.Simplify(), leaf, 6, 11);
        Line(c, "M-44 -92 q10 11 24 4 M14 -74 q11 10 24 3 M-4 -134 q10 10 22 4", leaf.Dark(.3f), 5);
    }

    public static void Pine(SKCanvas c, SKColor leaf)
    {
        Part(c, Draw.Poly(5, -12, 2, -10, -34, 10, -34, 12, 2), Bark, 6, 5);
        // Three tiers from the bottom up, each 78 high before rounding. The second starts at -76
        // while the first reaches -104, so each tier covers the tip of the one below and no gap
        // opens.
        foreach (var (y, half) in new[] { (-26f, 62f), (-76, 50), (-122, 36) })
            Part(c, Draw.Poly(14, 0, y - 78, half, y, -half, y), leaf, 6, 8);
    }

    public static void Shroom(SKCanvas c, SKColor cap, bool house = false)
    {
        Part(c, Even(0, -110, 34, -104, 40, -50, 54, -6, 30, 3, 0, 4), Stem, 6, 9);
        using var top = Even(0, -214, 66, -198, 116, -146, 126, -100, 92, -84, 40, -92, 0, -94);
        c.Solid(top, cap, 6, 12);
        // The spot at -116 with size 11 reaches -127, just past the cap's widest point at 126, and
        // is trimmed by the clip.
        Spots(c, top, cap, (-10, -170, 24), (60, -142, 17), (-70, -128, 20), (110, -104, 15), (12, -116, 13), (-116, -98, 11));
        if (!house)
            return;
        // The arc's radius of 17 is half the door's width, which makes the top a half circle up to
        // -53. The two have to change together, and the window above starts at -63.
        Part(c, SKPath.ParseSvgPathData("M-17 1 V-36 A17 17 0 0 1 17 -36 V1Z"), Tone.Leather, 4.5f, 4);
        Dot(c, 9, -24, 3.5f, 3.5f, Tone.Gold);
        Part(c, Draw.Round(new(-13, -84, 13, -63), 7), Eyeshine, 4.5f, 0);
        Line(c, "M0 -83 V-64", Tone.Ink, 3.5f);
    }

    public static void Bush(SKCanvas c, SKColor leaf)
    {
        Part(c,
        Draw.Blob(-60, 0, -66, -28, -36, -44, -10, -62, 26, -52, 44, -34, 66, -22, 60, 0, 0, 6), leaf, 6, 9);
        Line(c,
        "M-28 -24 q8 8 18 3 M14 -30 q8 8 18 3", leaf.Dark(.3f), 5);
    }
    public static void Rock(SKCanvas c)
    {
        Part(c, Draw.Poly(12, -46, 4, -40, -30, -8, -48, 30, -36, 48, 4), new(0xFFB9BFCB), 6, 9);
        Line(c,
        "M-6 -30 L8 -18 L4 -6", new(0xFF7F889B), 4);
    }
    public static void Tuft(SKCanvas c, SKColor colour)
        => Area(c, "M-16 2 Q-18 -12 -22 -20 Q-8 -14 -6 -2 Q-4 -20 2 -30 Q8 -16 6 -2 Q12 -14 22 -18 Q16 -8 16 2Z", colour);
    public static void Flower(SKCanvas c, SKColor colour)
    {
        // Five petals a fifth of a turn apart, the first at the top. The last angle is about 5.03
        // and the next would be 6.28, so the limit of 6 leaves room for rounding and no sixth
        // petal is drawn over the first.
        for (float a = 0; a < 6; a += MathF.Tau / 5)
            Dot(c, MathF.Sin(a) * 8, -MathF.Cos(a) * 7,
        6, 6, colour);
        Dot(c, 0, 0, 4.5f, 4.5f, Tone.Gold);
    }

    /// <summary>A cloud far away has no ink; with ink it is the puff of a monster that is gone.</summary>
    public static void Cloud(SKCanvas c, SKColor colour, float ink = 0)
    {
        // A pill, whose corner radius of 27 is half its height of 54, with two circles on top,
        // merged below so that ink runs only round the outside.
        using var puffs = Draw.Path(b =>
        {
            b.AddRoundRect(new SKRect(-130, -44, 130, 10), 27, 27, SKPathDirection.Clockwise);
            b.AddCircle(-40, -50,
            52, SKPathDirection.Clockwise);
            b.AddCircle(38, -42, 42, SKPathDirection.Clockwise);
        });
        using var cloud = puffs.Simplify();
        // An ink of 0 takes the flat fill below, with neither outline nor relief.
        if (ink > 0)
        { c.Solid(cloud, colour, ink); return; }
        using var fill = Draw.Fill(colour);
        c.DrawPath(cloud, fill);
    }
}

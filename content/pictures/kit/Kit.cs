/*
 * Draws the widgets as extension methods on a canvas, with nothing kept between calls. Larger
 * widgets are built from smaller ones: Button and RoundButton start from Block, Panel joins
 * Leather, Paper, Ribbon and RoundButton, and Tile joins Plate, Stars and Gem. Later shapes cover
 * earlier ones, so the order of the calls makes the picture. Block and Panel return the rectangle
 * that is left for content.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>The widgets.</summary>
public static class Kit
{
    public enum Kind { Primary, Secondary, Danger }
    /// <summary>
    /// Fits and Blocked differ by a plus or a cross as well as by colour; Open has no mark.
    /// </summary>
    public enum CellState { Open, Fits, Blocked }

    /// <summary>A thick toy block that can be pressed: ground shadow, ink, lip and lit face. Returns the face.</summary>
    public static SKRect Block(this SKCanvas c, SKRect r, float radius, SKColor colour, float lip = 12, bool pressed = false, float ink = 6,
        SKColor? bezel = null)
    {
        void Slab(SKRect box, float round, SKColor fill)
        { using var paint = Draw.Fill(fill); c.DrawRoundRect(box, round, round, paint); }
        // Slabs go from back to front, each covering the middle of the one before. The shadow is
        // the ink slab moved down by ink + 2, so 8 by default.
        Slab(r.Grow(ink).Shift(0, ink + 2), radius + ink, Tone.Ink.Fade(.25f));
        Slab(r.Grow(ink), radius + ink, Tone.Ink);
        if (bezel is { } metal)
        {
            using var ring = Draw.Round(r, radius);
            c.Solid(ring, metal, 0, 4);
            // The ink starts 7 inside the bezel's edge and the button 10 inside, which leaves a
            // dark gap of 3. From here r and radius mean the smaller button, and so does the
            // returned face.
            Slab(r.Grow(-7), radius - 6, Tone.Ink);
            r = r.Grow(-10);
            radius -= 8;
        }
        if (pressed)
            colour = colour.Dark(.1f);
        // Fills the whole block with the dark lip colour; whatever the face leaves uncovered is
        // seen as the lip.
        Slab(r, radius, colour.Dark(.36f));
        // With a height of 100 and a lip of 12 the face runs from 0 to 88. Pressed, it runs from 9
        // to 100: the lower lip is gone and a dark strip shows above.
        var face = pressed ? new SKRect(r.Left, r.Top + lip * .75f, r.Right, r.Bottom) : new SKRect(r.Left, r.Top, r.Right, r.Bottom - lip);
        using var shape = Draw.Round(face, radius);
        using var lit = Draw.Down(face.Top, face.Bottom, colour.Light(pressed ? .1f : .36f), colour, colour.Dark(.05f));
        c.DrawPath(shape, lit);
        if (!pressed)
            c.Crescent(shape, 2, 5, Tone.White.Fade(.65f));
        c.Crescent(shape, 0, -4, colour.Dark(.2f).Fade(.5f));
        return face;
    }

    /// <summary>Icon, label and price in a row, made smaller when they need more room. Only one button on a screen is Primary: the next thing to press.</summary>
    public static void Button(this SKCanvas c, SKRect r, string label, Kind kind = Kind.Primary, bool pressed = false, bool grey = false,
        float size = 44, string? icon = null, string? price = null, string coin = "coins")
    {
        // A null line means lettering without an outline, which is how Secondary is drawn. The
        // typed default makes the third part of the tuple nullable.
        var (colour, text, line) = kind switch
        {
            Kind.Primary => (Tone.Press, Tone.White, Tone.Press.Dark(.62f)),
            Kind.Secondary => (Tone.Sand.Light(.25f), Tone.Ink, default(SKColor?)),
            _ => (Tone.Red, Tone.White, Tone.Red.Dark(.62f)),
        };
        // The block goes into a layer of its own, so the filter greys it as a whole on Restore.
        // Icon, words and coin are drawn afterwards and keep their colours.
        using (var dull = new SKPaint { ColorFilter = grey ? Draw.Grey : null })
        {
            c.SaveLayer(dull);
            c.Block(r, Math.Min(34, r.Height * .34f), colour, Lip(r), pressed, bezel: kind == Kind.Primary ? Tone.Gold : null);
            c.Restore();
        }
        // A tinted outline would still show the button's colour on the grey block. Secondary has
        // no outline and stays without.
        if (grey && line != null)
            line = Tone.Ink;

        // Must add up the same steps as the drawing below: an icon takes 1.3 + .25 = 1.55 sizes,
        // and a coin .5 + 1.3 + .1 = 1.9, or 1.4 when there is no label before it. If the two
        // drift apart, the row is no longer centred.
        float Needed() => Lettering.Width(label, size) + (icon != null ? size * 1.55f : 0)
            + (price != null ? size * (label == "" ? 1.4f : 1.9f) + Lettering.Width(price, size) : 0);
        float room = r.Width - 64, needed = Needed();
        // A row that needs 400 in a room of 300 goes from size 44 to 33. The width is measured
        // again because the start of the row depends on it.
        if (needed > room)
        { size *= room / needed; needed = Needed(); }
        // Follows the middle of the face. Unpressed, the lip takes its height from below, so the
        // middle is half a lip higher; pressed, the top drops by .75 of a lip, which moves the
        // middle down by about .4.
        float x = r.MidX - needed / 2, y = r.MidY + Lip(r) * (pressed ? .4f : -.5f);
        // Icon and Word draw at x and then move it on, so the order of the calls is the order from
        // left to right.
        void Icon(string name)
        { c.Picture(name, SKRect.Create(x, y - size * .65f, size * 1.3f, size * 1.3f)); x += size * 1.3f; }
        void Word(string word)
        { c.Text(word, x, y, size, text, line, 0); x += Lettering.Width(word, size); }
        if (icon != null)
        { Icon(icon); x += size * .25f; }
        Word(label);
        if (price != null)
        { x += label == "" ? 0 : size * .5f; Icon(coin); x += size * .1f; Word(price); }
    }

    /// <summary>
    /// Button gives this to Block and also uses it to place its row, so both must take it from
    /// here. The cap of 14 is reached at a height of about 117.
    /// </summary>
    static float Lip(SKRect r) => Math.Min(14, r.Height * .12f);

    public static void RoundButton(this SKCanvas c, float x, float y, float radius, string icon, SKColor colour, bool pressed = false,
        bool dot = false)
    {
        var face = c.Block(new(x - radius, y - radius, x + radius, y + radius), radius, colour, radius * .16f, pressed);
        float half = radius * .64f;
        // Centred on the returned face, not on y, so the icon sinks with the button when pressed.
        c.Picture(icon, new(x - half, face.MidY - half, x + half, face.MidY + half));
        // .72 of the radius both across and up is about 1.02 radii from the middle, so the dot
        // sits on the rim.
        if (dot)
            c.Dot(x + radius * .72f, y - radius * .72f);
    }

    /// <summary>The red dot: something waits here. It carries no number.</summary>
    public static void Dot(this SKCanvas c, float x, float y, float radius = 15)
    {
        using var p = Draw.Oval(x, y, radius, radius);
        c.Solid(p, Tone.Red, 5, 4);
        using var glint = Draw.Fill(Tone.White.Fade(.8f));
        c.DrawOval(x - radius * .32f, y - radius * .38f, radius * .28f, radius * .2f, glint);
    }

    /// <summary>A short word on a small label, such as a discount.</summary>
    public static void Tag(this SKCanvas c, float x, float y, string text, float size = 26, SKColor? colour = null, float angle = 0)
    {
        float high = size * .8f, half = Lettering.Width(text, size) / 2 + size * .5f;
        c.Save();
        // Turns about the tag's own middle, so x and y stay its centre at any angle. Restore keeps
        // the turn from later drawing.
        c.RotateDegrees(angle, x, y);
        using var p = Draw.Round(new(x - half, y - high, x + half, y + high), size * .4f);
        c.Solid(p, colour ?? Tone.Red, 5, 3);
        c.Text(text, x, y, size, Tone.White);
        c.Restore();
    }

    /// <summary>Leather with a stitched seam.</summary>
    public static void Leather(this SKCanvas c, SKRect r, float radius, SKColor colour, float seam = 17)
    {
        using var p = Draw.Round(r, radius);
        c.Solid(p, colour, 7, 9);
        c.Grain(p, .02f, .03f, colour.Dark(.35f), .55f);
        // The radius shrinks with the inset to keep the seam parallel to the edge, but not below
        // 4. Seam disposes the path made here.
        if (seam > 0)
            c.Seam(Draw.Round(r.Grow(-seam), Math.Max(4, radius - seam)), colour);
    }

    /// <summary>Stitches along a line, pressed into leather or cloth of a colour. Takes the line over.</summary>
    public static void Seam(this SKCanvas c, SKPath line, SKColor ground)
    {
        using var dash = SKPathEffect.CreateDash([15, 11], 0);
        using var thread = Draw.Pen(Tone.Sand, 4);
        using var dent = Draw.Pen(ground.Dark(.5f), 4);
        // Both pens share one dash pattern, so each dent lies exactly 2.5 below its stitch.
        thread.PathEffect = dent.PathEffect = dash;
        using (line)
        using (var below = line.Moved(0, 2.5f))
        { c.DrawPath(below, dent); c.DrawPath(line, thread); }
    }

    /// <summary>A sunk dark field for numbers, bars and open boxes.</summary>
    public static void Groove(this SKCanvas c, SKRect r, float radius, SKColor? colour = null)
    {
        using var p = Draw.Round(r, radius);
        using var line = Draw.Pen(Tone.Ink, 9);
        using var fill = Draw.Fill(colour ?? Tone.Deep);
        // The pen is centred on the edge and the fill then covers its inner half, leaving 4.5 of
        // ink outside the rectangle.
        c.DrawPath(p, line);
        c.DrawPath(p, fill);
        c.Crescent(p, 0, 5, Tone.Ink.Fade(.5f));
    }

    public static void Paper(this SKCanvas c, SKRect r, float radius = 24, bool framed = true)
    {
        using var p = Draw.Round(r, radius);
        using var edge = Draw.Pen(Tone.Ink, 8);
        using var line = Draw.Pen(Tone.Wood.Fade(.6f), 3);
        // The corners of a square are about .71 of a side from its middle, so a reach of .72 just
        // takes them in.
        using var fill = Draw.Spot(r.MidX, r.MidY, Math.Max(r.Width, r.Height) * .72f, Tone.White, Tone.Parchment, Tone.Sand);
        c.DrawPath(p, edge);
        c.DrawPath(p, fill);
        c.Grain(p, .012f, .05f, Tone.Wood, .35f);
        c.Crescent(p, 5, 8, Tone.Wood.Fade(.55f));
        if (framed)
            c.DrawRoundRect(r.Grow(-14), radius - 10, radius - 10, line);
    }

    /// <summary>A window: leather, parchment, ribbon and a close button. Returns the parchment.</summary>
    public static SKRect Panel(this SKCanvas c, SKRect r, string title, bool close = true)
    {
        using var shade = Draw.Fill(Tone.Ink.Fade(.45f));
        shade.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18);
        c.DrawRoundRect(r.Shift(0, 22), 50, 50, shade);
        c.Leather(r, 48, Tone.Leather);
        // Leaves a leather border 34 wide, with the default seam of 17 along its middle.
        var paper = r.Grow(-34);
        c.Paper(paper, 28);
        // The ribbon grows with its title: 300 of lettering gives a width of 420, of which Ribbon
        // allows 360 for text. Short titles get 340.
        if (title != "")
            c.Ribbon(r.MidX, r.Top + 6, Math.Max(340, Lettering.Width(title, 56) + 120), title);
        if (close)
            c.RoundButton(r.Right - 22, r.Top + 20, 38, "x white", Tone.Red);
        return paper;
    }

    public static void Ribbon(this SKCanvas c, float x, float y, float width, string text, float size = 56, SKColor? cloth = null)
    {
        var colour = cloth ?? Tone.Teal;
        // The tail ends stick out by 1.1 sizes beyond the given width on each side, about 62 at
        // size 56, so leave room for them.
        float half = width / 2, high = size * .86f, tail = half + size * 1.1f, top = y - high, bottom = y + high;
        using var gold = Draw.Pen(Tone.Gold, 4);
        foreach (var s in new[] { -1, 1 }) // the ends hang 24 lower and are folded behind the front
        {
            float root = x + s * (half - 30);
            // The middle point is drawn in by 26, which cuts the notch. The inner edge lies 30
            // behind the front, and the front, drawn after the loop, hides it.
            using var end = Draw.Poly(4, root, top + 24, x + s * tail, top + 24, x + s * (tail - 26), y + 24, x + s * tail, bottom + 24, root,
                bottom + 24);
            // The dark triangle joins the front's lower edge to the lowered end, as the back of
            // the folded cloth.
            using var fold = Draw.Poly(1, x + s * half, bottom - 2, root, bottom - 2, root, bottom + 24);
            c.Solid(end, colour.Dark(.18f), 6, 5);
            c.Solid(fold, colour.Dark(.55f), 3, 0);
        }
        using var front = Draw.Round(new(x - half, top, x + half, bottom), 12);
        c.Solid(front, colour, 6, 7);
        foreach (var line in new[] { top + 13, bottom - 13 })
            c.DrawLine(x - half + 14, line, x + half - 14, line, gold);
        c.Text(text, x, y - 1, size, Tone.White, colour.Dark(.65f), max: width - 60);
    }

    /// <summary>A bar from 0 to 1; what was just lost stays white for a moment.</summary>
    public static void Bar(this SKCanvas c, SKRect r, float value, SKColor colour, string label = "", float before = 0)
    {
        float half = r.Height / 2;
        c.Groove(r, half);
        using var clip = Draw.Round(r, half);
        void Fill(float part, SKColor tint, float relief)
        {
            // A fill is at least as wide as it is high, so its ends stay round: 5% of a bar of 400
            // by 40 would be 20 wide and is drawn as 40. The clip holds it inside the groove, even
            // for a part above 1.
            using var p = Draw.Round(new(r.Left, r.Top, r.Left + Math.Max(r.Height, r.Width * part), r.Bottom), half);
            c.Save();
            c.ClipPath(clip, antialias: true);
            c.Solid(p, tint, 0, relief);
            c.Restore();
        }
        // White goes first, so the coloured fill covers all but the part just lost.
        if (before > value)
            Fill(before, Tone.White, 0);
        if (value > 0)
            Fill(value, colour, r.Height * .14f);
        if (label != "")
            c.Text(label, r.MidX, r.MidY, Math.Min(r.Height * .8f, 34), Tone.White, Tone.Ink, max: r.Width - r.Height);
    }

    /// <summary>The outline of some cells of a grid, drawn in by inset and rounded at every corner.</summary>
    public static SKPath Cells(IReadOnlyCollection<(int x, int y)> cells, float size, float inset, float radius)
    {
        using var all = Draw.Path(b =>
        {
            foreach (var (x, y) in cells)
            {
                // Looking right and below is enough, because a left or upper neighbour adds the
                // joining rectangle itself.
                bool right = cells.Contains((x + 1, y)), below = cells.Contains((x, y + 1));
                // With size 100 and inset 5, one is 90 and two is 190, which reaches to the far
                // edge of the neighbour and bridges the gap of 10.
                float one = size - 2 * inset, two = size + one;
                void Add(float w, float h) => b.AddRect(SKRect.Create(x * size + inset, y * size + inset, w, h), SKPathDirection.Clockwise);
                Add(right ? two : one, one);
                if (below)
                    Add(one, two);
                // Where four cells meet, the joined pairs leave a square hole of twice the inset;
                // this rectangle closes it.
                if (right && below && cells.Contains((x + 1, y + 1)))
                    Add(two, two);
            }
        });
        // Merges the overlapping rectangles first, so that rounding meets just the corners of the
        // common outline. The caller owns the path that is returned.
        using var outline = all.Simplify();
        return outline.Rounded(radius);
    }

    public static void Cell(this SKCanvas c, SKRect r, CellState state, float radius = 20)
    {
        SKColor colour = state switch { CellState.Open => Tone.Parchment, CellState.Fits => new(0xFF8BE04E), _ => new(0xFFFF7A70) };
        using var p = Draw.Round(r, radius);
        using var fill = Draw.Fill(colour);
        using var line = Draw.Pen(Tone.White, r.Width * .045f);
        c.DrawPath(p, fill);
        c.Crescent(p, 3, 5, colour.Dark(.3f).Fade(.55f));
        if (state == CellState.Open)
            return;
        // All measures are shares of the width: in a cell of 100 the mark is 34 wide with ink of
        // 3.
        c.DrawRoundRect(r.Grow(-r.Width * .04f), radius * .8f, radius * .8f, line);
        c.Picture(state == CellState.Fits ? "plus white" : "x white", r.Grow(-r.Width * .33f), r.Width * .03f);
    }

    /// <summary>The plate an item stands on. Its colour tells the quality, and so does the gem in its upper left corner.</summary>
    public static void Plate(this SKCanvas c, SKPath shape, SKColor q, float ink = 5)
    {
        var b = shape.Bounds;
        using var edge = Draw.Pen(q, ink * 2.6f);
        using var light = Draw.Spot(b.MidX, b.MidY, Math.Max(b.Width, b.Height) * .6f, q.Light(.85f), q.Light(.5f), q.Light(.1f));
        c.Solid(shape, q, ink, 0);
        c.Save();
        // The edge pen is centred on the outline, and the clip cuts its outer half: 2.6 times an
        // ink of 5 shows as a band of 6.5 inside the ink.
        c.ClipPath(shape, antialias: true);
        c.DrawPath(shape, light);
        c.DrawPath(shape, edge);
        c.Restore();
        c.Crescent(shape, ink * .5f, ink * .7f, Tone.White.Fade(.6f));
        c.Crescent(shape, -ink * .5f, -ink * .8f, q.Dark(.35f).Fade(.7f));
    }

    /// <summary>Common has no gem; the others have a bead, a rhomb, a crown, a flame and a clover leaf.</summary>
    public static void Gem(this SKCanvas c, float x, float y, float size, int quality)
    {
        // Qualities 0 and 1 draw nothing, so callers need no check of their own.
        if (quality < 2)
            return;
        string shape = quality switch { 2 => "bead", 3 => "rhomb", 4 => "coronet", 5 => "blaze", _ => "leaves" };
        var q = Tone.Quality(quality);
        // The lightened colour is part of the picture's name. Ink is 11% of the size, but at least
        // 2.6 so that small gems keep their outline.
        c.Picture($"{shape} {q.Light(.72f)}", SKRect.Create(x - size / 2, y - size / 2, size, size), Math.Max(2.6f, size * .11f));
    }

    /// <summary>One thing on a square plate: picture, level stars, quality gem, amount. Money and the like have no quality and stand on sand.</summary>
    public static void Tile(this SKCanvas c, SKRect r, string picture, int quality = 0, int stars = 0, string amount = "", float angle = 0)
    {
        using var shape = Draw.Round(r, r.Width * .17f);
        // Ink is 3% of the width, held between 4 and 7; a tile of 200 gets 6.
        c.Plate(shape, quality == 0 ? Tone.Sand : Tone.Quality(quality), Math.Clamp(r.Width * .03f, 4, 7));
        // An amount needs room at the bottom, so the picture shrinks from 76% to 66% of the width
        // and moves up a little.
        c.Picture(picture, amount == "" ? r.Grow(-r.Width * .12f) : r.Grow(-r.Width * .17f).Shift(0, -r.Width * .04f), angle: angle);
        c.Stars(r.Left + r.Width * .05f, r.Bottom - r.Width * .31f, stars, r.Width * .27f);
        c.Gem(r.Left + r.Width * .15f, r.Top + r.Width * .15f, Math.Min(r.Width * .23f, 50), quality);
        if (amount != "")
            c.Text(amount, r.Right - r.Width * .07f, r.Bottom - r.Width * .14f, r.Width * .23f, Tone.White, Tone.Ink, 1, r.Width * .86f);
    }
}

using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pip.Content;

/// <summary>What windows are filled with: longer text, tabs, switches, fields, hints and rows.</summary>
public static class Controls
{
    /// <summary>Wrapped text from the top down; *words between stars* take the mark colour. Returns the height.</summary>
    public static float Paragraph(this SKCanvas c, string text, float x, float top, float width, float size, SKColor colour, SKColor mark,
        float align = 0)
    {
        static string Bare(string s) => s.Replace("*", "").TrimEnd();
        var lines = new List<string> { "" };
        foreach (Match word in Regex.Matches(text, @"[!-~]+ ?|.")) // English breaks at blanks, Chinese anywhere but before a stop
            if (Lettering.Width(Bare(lines[^1] + word.Value), size, true) > width && !"，。！、；：".Contains(word.Value))
                lines.Add(word.Value);
            else
                lines[^1] += word.Value;
        bool marked = false;
        float y = top;
        foreach (var line in lines)
        {
            float at = x + (width - Lettering.Width(Bare(line), size, true)) * align;
            foreach (var (piece, i) in line.Split('*').Select((p, i) => (p, i)))
            {
                if (i > 0)
                    marked = !marked;
                c.Text(piece, at, y + size * .7f, size, marked ? mark : colour, null, 0, reading: true);
                at += Lettering.Width(piece, size, true);
            }
            y += size * 1.5f;
        }
        return y - top;
    }

    public static void Tabs(this SKCanvas c, SKRect r, int selected, params string[] labels)
    {
        float w = r.Width / labels.Length;
        for (int i = 0; i < labels.Length; i++)
        {
            var face = c.Block(new(r.Left + i * w + 6, i == selected ? r.Top : r.Top + 12, r.Left + (i + 1) * w - 6, r.Bottom), 22,
                i == selected ? Tone.Gold : Tone.Leather, 8);
            c.Text(labels[i], face.MidX, face.MidY, 36, i == selected ? Tone.Ink : Tone.Sand, null, max: face.Width - 24);
        }
    }

    public static void Toggle(this SKCanvas c, float x, float y, bool on)
    {
        c.Groove(SKRect.Create(x, y, 124, 60), 30, on ? Tone.Green.Dark(.12f) : Tone.Grey.Dark(.25f));
        c.Block(SKRect.Create(on ? x + 62 : x - 2, y - 3, 64, 64), 32, Tone.Parchment, 7, ink: 5);
    }

    /// <summary>A place to type in; with an arrow it is a drop-down.</summary>
    public static void Field(this SKCanvas c, SKRect r, string text, bool hint = false, bool focus = false, bool arrow = false)
    {
        c.Groove(r, 20, focus ? Tone.White : Tone.Sand.Light(.35f));
        if (focus)
        { using var line = Draw.Pen(Tone.Teal, 5); c.DrawRoundRect(r.Grow(-5), 16, 16, line); }
        c.Text(text, r.Left + 28, r.MidY, 34, hint ? Tone.Wood.Dark(.15f) : Tone.Ink, null, 0, r.Width - 110, true);
        if (arrow)
            c.Picture("play-button leather", SKRect.Create(r.Right - 62, r.MidY - 18, 38, 38), 3, 90);
    }

    /// <summary>A dark note; its upper left corner lies on what was pressed.</summary>
    public static void Tip(this SKCanvas c, SKRect r)
    {
        using var box = Draw.Round(r, 26);
        c.Solid(box, Tone.Deep, 6, 4);
        using var line = Draw.Pen(Tone.Gold.Fade(.7f), 3);
        c.DrawRoundRect(r.Grow(-10), 18, 18, line);
    }

    /// <summary>What somebody to the left of it says.</summary>
    public static void Speech(this SKCanvas c, SKRect r, string text, float size)
    {
        using var box = Draw.Round(r, size);
        using var tip = Draw.Poly(5, r.Left + 10, r.MidY - 10, r.Left + 32, r.MidY + size * .8f, r.Left - size, r.MidY + size);
        using var both = box.Op(tip, SKPathOp.Union)!;
        c.Solid(both, Tone.White, 6, 5);
        c.Text(text, r.MidX, r.MidY, size, Tone.Ink, max: r.Width - 48);
    }

    /// <summary>A short message on one line that goes away by itself: white, or red when something can't be done.</summary>
    public static void Hint(this SKCanvas c, float x, float y, string text, bool bad = false, float size = 40)
    {
        float half = Lettering.Width(text, size) / 2 + size * 1.2f;
        c.Groove(new(x - half, y - size, x + half, y + size), size, Tone.Deep.Fade(.94f));
        c.Text(text, x, y, size, bad ? new(0xFFFF8A80) : Tone.White);
    }

    /// <summary>One row of a list on parchment.</summary>
    public static void Row(this SKCanvas c, SKRect r, bool marked = false)
    {
        using var p = Draw.Round(r, 22);
        using (var fill = Draw.Fill(marked ? new(0xFFFFE6A0) : new(0xFFF3DFB4)))
            c.DrawPath(p, fill);
        c.Crescent(p, 0, -4, Tone.Wood.Fade(.4f));
        if (marked)
        { using var line = Draw.Pen(Tone.Gold.Dark(.1f), 5); c.DrawPath(p, line); }
    }

    /// <summary>An amount with its picture. The picture is what the player presses; a plus on it says that more can be had there.</summary>
    public static void Pill(this SKCanvas c, SKRect r, string icon, string text, bool plus = false)
    {
        float half = r.Height / 2, left = r.Left + half * 1.7f, right = r.Right - half * .6f;
        c.Groove(r, half);
        c.Text(text, (left + right) / 2, r.MidY, r.Height * .58f, Tone.White, max: right - left);
        c.Picture(icon, SKRect.Create(r.Left - half * .7f, r.MidY - half * 1.25f, half * 2.5f, half * 2.5f));
        if (plus)
        {
            var key = SKRect.Create(r.Left + half * .75f, r.MidY + half * .1f, half * 1.05f, half * 1.05f);
            c.Picture("plus white", c.Block(key, half * .34f, Tone.Teal, 3, ink: 3).Grow(-half * .16f), 2);
        }
    }

    /// <summary>The dark part of an item that is not ready yet; it shrinks clockwise.</summary>
    public static void Cover(this SKCanvas c, SKPath shape, float wait)
    {
        if (wait <= 0)
            return;
        var b = shape.Bounds;
        float far = b.Width + b.Height;
        var round = new SKRect(b.MidX - far, b.MidY - far, b.MidX + far, b.MidY + far);
        using var dark = Draw.Fill(Tone.Ink.Fade(.55f));
        using var wedge = Draw.Path(p => { p.MoveTo(b.MidX, b.MidY); p.ArcTo(round, 270 - 360 * wait, 359.9f * wait, false); p.Close(); });
        c.Save();
        c.ClipPath(shape, antialias: true);
        c.DrawPath(wedge, dark);
        c.Restore();
    }
}

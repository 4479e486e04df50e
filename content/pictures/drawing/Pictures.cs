/*
 * Keeps a book of one-line recipes and draws them as glyphs with inked, shaded parts. Load fills
 * the book from text files and has to run before a picture is drawn by name. Picture looks the
 * recipe up, parses it afresh, fits the glyph to a box and draws in two passes: a dark silhouette,
 * then the colours over it.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Coloured comic pictures made from glyphs.</summary>
public static class Pictures
{
    /// <summary>
    /// Recipes by name: "glyph part-colours / hole-colours", both from the largest to the smallest. The last part colour serves for
    /// all further parts. A hole without a colour is ink, one with "-" stays open. Colours are the names in Tone or #RRGGBB.
    /// </summary>
    public static readonly Dictionary<string, string> Book = [];

    /// <summary>
    /// Where each recipe stands, as "file(line)", for the messages about duplicates and faulty
    /// recipes.
    /// </summary>
    static readonly Dictionary<string, string> Places = [];

    /// <summary>
    /// Keys are lower case and matched exactly, so a recipe says "gold". Every public field of Tone
    /// must be a colour, or the cast fails when this class is first used.
    /// </summary>
    static readonly Dictionary<string, SKColor> Palette =
        typeof(Tone).GetFields().ToDictionary(tone => tone.Name.ToLowerInvariant(), tone => (SKColor)tone.GetValue(null)!);

    /// <summary>Reads lines "name: recipe" and "shape name: path data"; # starts a remark.</summary>
    public static void Load(string file)
    {
        const string ShapePrefix = "shape ";
        // Lines are numbered before remarks are dropped, so the places match the file.
        foreach (var (index, line) in File.ReadLines(file).Index().Where(line => !line.Item.StartsWith('#')))
        {
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var name, var value]) continue;
            var place = $"{Path.GetFileName(file)}({index + 1})";
            if (name.StartsWith(ShapePrefix, StringComparison.Ordinal)) Glyph.Add(name[ShapePrefix.Length..], value);
            else if (Places.TryGetValue(name, out var first) && first != place)
                throw new ContentException($"{place}: {name} already stands at {first}");
            else (Book[name], Places[name]) = (value, place);
        }
    }

    /// <summary>Draws a picture of the book, or a recipe, as large as fits the box. Without an ink width, that follows the size.</summary>
    public static void Picture(this SKCanvas canvas, string recipe, SKRect box, float ink = 0, float angle = 0)
    {
        var picture = Read(recipe);
        var size = Math.Min(box.Width, box.Height);
        // The ink grows with boxes of about 69 to 194 units: a size of 100 gives 3.6.
        if (ink == 0) ink = Math.Clamp(size * .036f, 2.5f, 7);
        var seen = picture.Glyph.Bounds(angle);
        // Room for the ink is taken off both sides, so the outline stays inside the box.
        var scale = Math.Min((box.Width - 2 * ink) / seen.Width, (box.Height - 2 * ink) / seen.Height);

        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(box.MidX, box.MidY);
        canvas.Scale(scale);
        // Canvas steps act on the glyph from last to first: it is turned, its turned bounds are
        // centred, then it is scaled and moved to the box. Ink and relief are divided by the scale
        // to keep their width.
        canvas.Translate(-seen.MidX, -seen.MidY);
        canvas.RotateDegrees(angle);
        picture.DrawSilhouette(canvas, ink / scale);
        picture.DrawColours(canvas, ink / scale, relief: Math.Clamp(size * .022f, 1.5f, 6) / scale);
    }

    /// <summary>
    /// A text that is no name in the book is parsed as a recipe itself.
    /// </summary>
    static ColouredGlyph Read(string recipe)
    {
        try
        {
            return ColouredGlyph.Parse(Book.GetValueOrDefault(recipe, recipe));
        }
        catch (ContentException fault) when (Places.TryGetValue(recipe, out var place))
        {
            throw new ContentException($"{place}: {fault.Message}");
        }
    }

    sealed record ColouredGlyph(Glyph Glyph, SKColor[] PartColours, SKColor[] HoleColours)
    {
        public static ColouredGlyph Parse(string recipe)
        {
            var sides = recipe.Split('/').Select(side => side.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
            // At least one part colour is required, and DrawColours relies on that. A misspelt
            // name is a single word and ends here too.
            if (sides[0] is not [var glyph, _, ..]) throw new ContentException($"picture \"{recipe}\": not in the book");
            return new(Glyph.Get(glyph), [.. sides[0].Skip(1).Select(Colour)], sides.Length > 1 ? [.. sides[1].Select(Colour)] : []);

            // "-" becomes a colour with no alpha, which both drawing passes take as a hole to
            // leave open.
            SKColor Colour(string word) =>
                word == "-" ? SKColors.Transparent
                : Palette.TryGetValue(word, out var colour) || SKColor.TryParse(word, out colour) ? colour
                : throw new ContentException($"picture \"{recipe}\": \"{word}\" is no colour");
        }

        /// <summary>
        /// Half of a stroke falls outside the edge, so twice the ink gives its full width there.
        /// </summary>
        public void DrawSilhouette(SKCanvas canvas, float ink)
        {
            foreach (var part in Glyph.Parts)
            {
                canvas.StrokeShape(part, Tone.Ink, ink * 2);
                canvas.FillShape(part, Tone.Ink);
            }
            foreach (var hole in Glyph.Holes.Where((_, index) => index >= HoleColours.Length || HoleColours[index].Alpha > 0))
                canvas.FillShape(hole, Tone.Ink);
        }

        public void DrawColours(SKCanvas canvas, float ink, float relief)
        {
            var whole = Glyph.Bounds(angle: 0);
            // Zip stops at the shorter list; holes without a colour keep the ink of the
            // silhouette.
            foreach (var (hole, colour) in Glyph.Holes.Zip(HoleColours))
                if (colour.Alpha > 0) canvas.Solid(hole, colour, 0, 0, whole);
            foreach (var (index, part) in Glyph.Parts.Index())
            {
                canvas.StrokeShape(part, Tone.Ink, ink * .9f);
                // With two colours and four parts the indices run 0, 1, 1, 1.
                canvas.Solid(part, PartColours[Math.Min(index, PartColours.Length - 1)], 0, relief, whole);
            }
        }
    }
}

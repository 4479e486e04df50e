/*
 * Makes one picture for each item, plus the socket. The level is not read from an item but counted
 * by following the upgrade links backwards, and it then decides trim, shine and stars, while
 * quality decides colour, halo and gem. The footprint gives the picture's size and the plate's
 * outline.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>
/// Every backpack item on a plate of its quality, in the shape of its cells. Level 2 has a silver trim, level 3 a golden one and shines.
/// </summary>
sealed class BackpackItemMaker : ItemPictureMaker
{
    const float PlateInset = 14;
    const float Ink = 6.5f;

    public static string PathOf(BackpackItemConf item) => $"backpackitems/sprite/{item.Template}.png";

    protected override IEnumerable<Recipe> Recipes(IReadOnlyList<BackpackItemConf> items, Collages poses)
    {
        // Maps a key to the items that upgrade into it. A key that nobody leads to gives an empty
        // group, not an error.
        var earlier = items.ToLookup(item => item.NextHighLevelItem);
        foreach (var item in items)
        {
            var footprint = new Footprint(item);
            var level = LevelOf(item, earlier);
            yield return new Recipe(PathOf(item), footprint.Width, footprint.Height,
                canvas => DrawItem(canvas, item, level, footprint, poses));
        }
        yield return new Recipe("backpackitems/socket.png", 160, 160, DrawSocket);
    }

    // There are three looks, so any higher level wears the third.
    static int LevelOf(BackpackItemConf item, ILookup<string, BackpackItemConf> earlier, int level = 1) =>
        level < 3 && earlier[item.KeyText].FirstOrDefault() is { } before ? LevelOf(before, earlier, level + 1) : level;

    static void DrawItem(SKCanvas canvas, BackpackItemConf item, int level, Footprint footprint, Collages poses)
    {
        using var plate = footprint.Outline(PlateInset, radius: 28);
        var colour = Tone.Quality(item.Quality);
        if (item.Quality >= (int)BackpackItemQuality.Epic) canvas.Halo(plate, colour, width: 14, softness: 3.5f);
        canvas.Plate(plate, colour, ink: 5.5f);
        if (level == 3) DrawShine(canvas, plate, colour);
        if (level > 1) DrawTrim(canvas, footprint, level == 2 ? Tone.Steel : Tone.Gold);

        poses.Draw(canvas, item.Icon, plate.Bounds.Grow(-14), Ink);

        // The glint reaches 10 beyond the plate's corner, within the inset of 14.
        if (level == 3) canvas.Picture("twinkle white", SKRect.Create(plate.Bounds.Right - 46, plate.Bounds.Top - 10, 56, 56), ink: 4);
        // Stars and gem hang on the footprint's own corners, since a corner of the plate's bounds
        // can be empty when the shape is no rectangle.
        canvas.Stars(footprint.LowerLeft.Left + 18, footprint.LowerLeft.Bottom - 68, level, size: 52);
        canvas.Gem(footprint.UpperLeft.Left + 31, footprint.UpperLeft.Top + 31, size: 44, item.Quality);
    }

    static void DrawShine(SKCanvas canvas, SKPath plate, SKColor colour)
    {
        var box = plate.Bounds;
        // Ends the clip on return, so that the trim and the item are not cut to the plate.
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(plate, antialias: true);
        canvas.FillShape(plate, colour.Fade(.7f));
        // .8 of the longer side reaches past the corners, as half a diagonal is at most .71 of it.
        canvas.Rays(box.MidX, box.MidY, Math.Max(box.Width, box.Height) * .8f, Tone.White, strength: .85f);
    }

    static void DrawTrim(SKCanvas canvas, Footprint footprint, SKColor metal)
    {
        using var trim = footprint.Outline(PlateInset + 4, radius: 25);
        var corner = new SKPoint(footprint.Width, footprint.Height);
        using var sheen = Draw.Along(SKPoint.Empty, corner, metal.Light(.7f), metal, metal.Light(.5f), metal.Dark(.12f));
        sheen.Style = SKPaintStyle.Stroke;
        sheen.StrokeWidth = 10;
        // Ink of 18 under metal of 10 leaves a dark edge of 4 on both sides.
        canvas.StrokeShape(trim, Tone.Ink, 18);
        canvas.DrawPath(trim, sheen);
    }

    static void DrawSocket(SKCanvas canvas)
    {
        // All three shapes share the middle 80, 80.
        canvas.SolidBox(SKRect.Create(10, 10, 140, 140), radius: 40, Tone.Gold, ink: 9);
        canvas.SolidBox(SKRect.Create(36, 36, 88, 88), radius: 22, Tone.Deep, ink: 7, relief: 0);
        canvas.Picture("rhomb hide", SKRect.Create(52, 52, 56, 56), ink: 1);
    }
}

/*
 * Makes one picture for each different icon, with the shape of the first item that has it.
 * DrawPortrait sizes and tilts by the footprint and leaves the drawing to the poses;
 * RowPictureMaker calls it too, with its own box and ink.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Every kind of backpack item large and without its plate, for the moment it is unwrapped. Long ones lean.</summary>
sealed class ItemPortraitMaker : ItemPictureMaker
{
    const int Size = 600;
    const float Ink = 10;

    protected override IEnumerable<Recipe> Recipes(IReadOnlyList<BackpackItemConf> items, Collages poses) =>
        items.DistinctBy(item => item.Icon).Select(item =>
            new Recipe($"backpackitems/portrait/{item.Icon}.png", Size, Size,
                canvas => DrawPortrait(canvas, item, poses, SKRect.Create(Size, Size), Ink)));

    public static void DrawPortrait(SKCanvas canvas, BackpackItemConf item, Collages poses, SKRect box, float ink)
    {
        var footprint = new Footprint(item);
        var slenderness = (float)footprint.Height / footprint.Width;
        // The share is of the box's height. Wide items multiply it by their slenderness, so that
        // their width gets the .9: two cells by one are .45 × 600 = 270 high and 270 / .5 = 540
        // wide.
        var (share, degrees) = slenderness switch
        {
            > 2 => (1.03f, 38f),
            > 1 => (.9f, 20f),
            < 1 => (.9f * slenderness, -20f),
            _ => (.75f, 0f),
        };
        var height = share * box.Height;
        var width = height / slenderness;
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(box.MidX, box.MidY);
        canvas.RotateDegrees(degrees);
        poses.Draw(canvas, item.Icon, SKRect.Create(-width / 2, -height / 2, width, height), ink);
    }
}

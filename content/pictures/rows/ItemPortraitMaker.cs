using SkiaSharp;

namespace Pip.Content;

/// <summary>Every kind of backpack item large and without its plate, for the moment it is unwrapped. Long ones lean.</summary>
sealed class ItemPortraitMaker : ItemPictureMaker
{
    const int Size = 600;
    const float Ink = 10;

    protected override IEnumerable<Recipe> Recipes(IReadOnlyList<BackpackItemConf> items, Collages poses) =>
        items.DistinctBy(item => item.Icon).Select(item =>
            new Recipe($"backpackitems/portrait/{item.Icon}.png", Size, Size, canvas => DrawPortrait(canvas, item, poses)));

    static void DrawPortrait(SKCanvas canvas, BackpackItemConf item, Collages poses)
    {
        var footprint = new Footprint(item);
        var slenderness = (float)footprint.Height / footprint.Width;
        var (height, degrees) = slenderness switch
        {
            > 2 => (620f, 38f),
            > 1 => (540f, 20f),
            < 1 => (540 * slenderness, -20f),
            _ => (450f, 0f),
        };
        var width = height / slenderness;
        canvas.Translate(Size / 2f, Size / 2f);
        canvas.RotateDegrees(degrees);
        poses.Draw(canvas, item.Icon, SKRect.Create(-width / 2, -height / 2, width, height), Ink);
    }
}

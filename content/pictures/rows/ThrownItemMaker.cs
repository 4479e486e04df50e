using SkiaSharp;

namespace Pip.Content;

/// <summary>Every kind of backpack item as it flies in battle: small, upright, without its plate, and thickly inked.</summary>
sealed class ThrownItemMaker : ItemPictureMaker
{
    const int Size = 144;
    const float Ink = 5;

    protected override IEnumerable<Recipe> Recipes(IReadOnlyList<BackpackItemConf> items, Collages poses) =>
        items.DistinctBy(item => item.Icon).Select(item =>
            new Recipe($"effects/thrown/{item.Icon}.png", Size, Size, canvas => poses.Draw(canvas, item.Icon, BoxOf(item), Ink)));

    // What takes more room in the backpack is larger in the air, but not in proportion.
    static SKRect BoxOf(BackpackItemConf item)
    {
        var footprint = new Footprint(item);
        var longer = Math.Max(footprint.Width, footprint.Height);
        var scale = (longer > Footprint.CellSize ? Size - 8f : 88) / longer;
        var (width, height) = (footprint.Width * scale, footprint.Height * scale);
        return SKRect.Create((Size - width) / 2, (Size - height) / 2, width, height);
    }
}

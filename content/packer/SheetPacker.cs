using System.Text.Json;
using Pip.Engine;
using SkiaSharp;

namespace Pip.Content;

/// <summary>
/// Lays the small pictures that a battle draws by the hundred on a few sheets, since each change of picture costs a call.
/// Each keeps its path and its size: its file then only says where on which sheet it lies.
/// </summary>
public static class SheetPacker
{
    // All monsters fit on one; on two, their order by depth would go back and forth between them.
    const int SheetWidth = 2048;
    const int SheetHeight = 4096;
    const int LargestSide = 640;

    // A picture's edge goes on this far, so that a copy that was halved three times still takes nothing from its neighbours.
    const int Padding = 8;

    static readonly string[] Inputs = ["packer/SheetPacker.cs", "pictures/drawing/Draw.cs"];
    static readonly string[] Folders = ["animation", "battleunits", "board", "camp", "effects"];

    /// <summary>The sheets, and the new file of each picture.</summary>
    public static IEnumerable<AssetFile> SheetsOf(string folder, List<AssetFile> pictures) => InRows(pictures)
        .GroupBy(place => place.Sheet)
        .SelectMany(sheet => FilesOf($"{folder}/{Sprite.SheetName}{sheet.Key}.png", [.. sheet]));

    internal static AssetSet Pack(AssetSet assets, MakerCache cache)
    {
        var packed = Folders.AsParallel().SelectMany(folder =>
        {
            var pictures = assets.All.Where(asset => BelongsOnSheet(asset, folder)).ToList();
            return cache.AssetsOf($"{nameof(SheetPacker)}-{folder}", Inputs, pictures, () => SheetsOf(folder, pictures));
        });
        return new AssetSet(packed.ToList().UnionBy(assets.All, asset => asset.Path));
    }

    static bool BelongsOnSheet(AssetFile asset, string folder) =>
        asset.Path.StartsWith($"{folder}/", StringComparison.OrdinalIgnoreCase) && asset.Path.EndsWith(".png")
        && new Sprite(asset.Bytes).Size is { X: <= LargestSide, Y: <= LargestSide };

    static IEnumerable<Place> InRows(List<AssetFile> pictures)
    {
        var (sheet, x, y, rowHeight) = (1, 0, 0, 0);
        var sized = pictures.Select(picture => (Picture: picture, new Sprite(picture.Bytes).Size));
        foreach (var (picture, size) in sized.OrderByDescending(one => one.Size.Y))
        {
            var (width, height) = (Padded(size.X), Padded(size.Y));
            if (x + width > SheetWidth) (x, y, rowHeight) = (0, y + rowHeight, 0);
            if (y + height > SheetHeight) (sheet, x, y, rowHeight) = (sheet + 1, 0, 0, 0);
            yield return new Place(picture, sheet, SKRectI.Create(x, y, width, height));
            (x, rowHeight) = (x + width, Math.Max(rowHeight, height));
        }

        static int Padded(float length) => ((int)length + 3 * Padding - 1) / Padding * Padding;
    }

    static IEnumerable<AssetFile> FilesOf(string path, List<Place> places)
    {
        var info = new SKImageInfo(places.Max(place => place.Cell.Right), places.Max(place => place.Cell.Bottom));
        using var surface = SKSurface.Create(info);
        foreach (var (picture, _, cell) in places)
        {
            var (left, top) = (cell.Left + Padding, cell.Top + Padding);
            using var image = SKImage.FromEncodedData(picture.Bytes);
            using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(left, top));
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
            surface.Canvas.DrawRect(cell, paint);

            int[] fromLowerLeft = [left, info.Height - top - image.Height, image.Width, image.Height];
            yield return picture with { Bytes = JsonSerializer.SerializeToUtf8Bytes(new { Sheet = path, Place = fromLowerLeft }) };
        }
        yield return new AssetFile(path, surface.ToPng());
    }

    sealed record Place(AssetFile Picture, int Sheet, SKRectI Cell);
}

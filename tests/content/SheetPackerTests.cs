using Pip.Content;
using SkiaSharp;

namespace Pip.Tests;

public sealed class SheetPackerTests : DrawingTest
{
    [Fact]
    public void A_picture_on_a_sheet_is_drawn_as_it_was_alone_however_small_or_stretched()
    {
        // Twenty of these fill more than one sheet.
        var alone = Enumerable.Range(0, 20).Select(i => Picture(601 + i, (x, y) => Quarter(i, x < 300, y < 300))).ToList();
        var packed = SheetPacker.SheetsOf("effects", [.. alone.Select((picture, i) => new AssetFile($"effects/{i}.png", picture.Png))]);
        var bundle = Bundle.FromBytes(Bundle.Pack(packed.Select(file => (file.Path, file.Bytes))))!;
        Assert.Equal(alone.Count + 2, bundle.AssetNames.Count);

        var image = Show("""<Image Name="Shown"/>""").GetComponent<Image>()!;
        Screen.FitInto(Screen.CanvasSize / 2);
        foreach (var (index, size, angle) in ((int, int, int)[])[(19, 1000, 0), (5, 160, 0), (5, 160, 180), (0, 600, 180)])
        {
            (image.Sprite, image.Transform.Size) = (bundle.Require<Sprite>($"effects/{index}.png"), new Vector2(size));
            image.Transform.LocalAngle = angle;
            Assert.Equal(alone[index].Size, image.Sprite.Size);

            var edge = (size / 2 - 1) * (angle == 0 ? 1 : -1);
            Assert.Equal([Quarter(index, true, true), Quarter(index, false, false)], ColorsAt((-edge, edge), (edge, -edge)));
        }
    }

    static SKColor Quarter(int picture, bool isLeft, bool isUpper) => new((byte)(12 * picture), Level(isLeft), Level(isUpper));

    static byte Level(bool isOn) => isOn ? byte.MaxValue : byte.MinValue;
}

using SkiaSharp;

namespace Pip.Content;

/// <summary>The window's icon. It has a bundle of its own, as the host reads it before the game starts.</summary>
sealed class WindowIconMaker : PictureMaker
{
    const int Size = 128;

    protected override IEnumerable<string> OwnInputs => ["pictures/kit/WindowIconMaker.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
        [new("window/icon.png", Size, Size, canvas => canvas.Picture("backpack", new SKRect(8, 8, Size - 8, Size - 8), ink: 6))];
}

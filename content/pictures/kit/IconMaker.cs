using SkiaSharp;

namespace Pip.Content;

/// <summary>Every picture of the book as "icons/name.png", for templates.</summary>
sealed class IconMaker : PictureMaker
{
    const int Size = 192;

    // Icons are shown at half their size or less, where the usual ink would be a thin line.
    const float Ink = 9;

    protected override IEnumerable<string> OwnInputs => ["pictures/kit/IconMaker.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) => Pictures.Book.Keys.Select(name =>
        new Recipe($"icons/{name}.png", Size, Size, canvas => canvas.Picture(name, SKRect.Create(Size, Size).Grow(-2), Ink)));
}

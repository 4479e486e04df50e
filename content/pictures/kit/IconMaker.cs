using SkiaSharp;

namespace Pip.Content;

/// <summary>Every picture of the book as "icons/name.png", for templates.</summary>
sealed class IconMaker : PictureMaker
{
    const int Size = 192;

    protected override IEnumerable<string> OwnInputs => ["pictures/kit/IconMaker.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
        Pictures.Book.Keys.Select(name => new Recipe($"icons/{name}.png", Size, Size, c => c.Picture(name, SKRect.Create(Size, Size).Grow(-2))));
}

using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Pip.Content;

/// <summary>One picture to draw, one pixel to a canvas unit, with the origin at its upper left corner.</summary>
public sealed record Recipe(string Path, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>For a picture cut in nine: the pixels at the left, bottom, right and top that never stretch.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Where a sprite is held: (0, 0) is the lower left corner, (1, 1) the upper right.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);
}

/// <summary>A maker of pictures: it lists recipes, and they are drawn side by side.</summary>
public abstract class PictureMaker : AssetMaker
{
    static readonly Lock Loading = new();
    static bool loaded;

    public sealed override IEnumerable<string> Inputs => ["package-lock.json", "pictures/drawing", .. OwnInputs];

    /// <summary>What the recipes read or call beyond <c>pictures/drawing</c>.</summary>
    protected abstract IEnumerable<string> OwnInputs { get; }

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        LoadGlyphsAndFonts(content);
        return Recipes(content).ToList().AsParallel().SelectMany(FilesOf).ToList();
    }

    protected abstract IEnumerable<Recipe> Recipes(ContentFolder content);

    static void LoadGlyphsAndFonts(ContentFolder content)
    {
        lock (Loading)
        {
            if (loaded) return;
            Glyph.Load(content.FullPath("node_modules/@iconify-json/game-icons/icons.json"));
            foreach (var file in content.Files("pictures/drawing", "*.txt")) Pictures.Load(content.FullPath(file));
            Lettering.Load(content.FullPath(FontFiles.Heavy), content.FullPath(FontFiles.Latin), content.FullPath(FontFiles.Plain));
            loaded = true;
        }
    }

    static IEnumerable<AssetFile> FilesOf(Recipe recipe)
    {
        using var surface = SKSurface.Create(new SKImageInfo(recipe.Width, recipe.Height));
        recipe.Draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        yield return new AssetFile(recipe.Path, png.ToArray());

        if (recipe.Border == Vector4.Zero && recipe.Pivot == new Vector2(.5f)) yield break;
        var (border, pivot) = (recipe.Border, recipe.Pivot);
        var measures = new { Border = new[] { border.X, border.Y, border.Z, border.W }, Pivot = new[] { pivot.X, pivot.Y } };
        yield return new AssetFile(recipe.Path + ".json", JsonSerializer.SerializeToUtf8Bytes(measures));
    }
}

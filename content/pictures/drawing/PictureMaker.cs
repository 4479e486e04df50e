/*
 * Turns the recipes of a derived maker into PNG files, each with a JSON file of measures where it
 * needs one. Make first loads glyphs, picture recipes and fonts into static stores that all makers
 * share, then draws in parallel, each recipe on its own surface. Drawing code must therefore only
 * read shared state.
 */
using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Pip.Content;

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
        // Recipes are listed on one thread before the parallel part; the last ToList finishes all
        // drawing before Make returns.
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
            Lettering.Load(content.FullPath(FontFiles.Heavy), content.FullPath(FontFiles.Latin));
            // Set last, so a load that throws is tried again by the next caller.
            loaded = true;
        }
    }

    static IEnumerable<AssetFile> FilesOf(Recipe recipe)
    {
        using var surface = SKSurface.Create(new SKImageInfo(recipe.Width, recipe.Height));
        recipe.Draw(surface.Canvas);
        yield return new AssetFile(recipe.Path, surface.ToPng());

        // A picture with the default measures gets no JSON file.
        if (recipe.Border == Vector4.Zero && recipe.Pivot == new Vector2(.5f) && recipe.Overhang == 0) yield break;
        var (border, pivot) = (recipe.Border, recipe.Pivot);
        // The vectors keep their numbers in fields, which JsonSerializer skips by default, so they
        // are copied into arrays.
        var measures = new
        {
            Border = new[] { border.X, border.Y, border.Z, border.W },
            Pivot = new[] { pivot.X, pivot.Y },
            recipe.Overhang,
        };
        yield return new AssetFile(recipe.Path + ".json", JsonSerializer.SerializeToUtf8Bytes(measures));
    }
}

using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pip.Tools;

/// <summary>How well texts without an outline stand out from what lies behind them.</summary>
static partial class Contrast
{
    const float Least = 4.5f;
    const float LeastOfLargeText = 3;
    const float LargeFontSize = 44;

    // The ground needs no detail, and a small picture is drawn in a few milliseconds.
    const float PictureScale = .2f;

    /// <summary>The texts that are hard to tell from their ground, each with its contrast.</summary>
    public static IEnumerable<(Label Label, float Contrast)> FindPale(IEnumerable<(Label Label, Rect Box, float FontSize)> texts)
    {
        var bare = texts.Where(text => text.Label.OutlineColor.A == 0).ToList();
        if (bare is []) return [];
        var (size, alphas) = (Screen.Size, bare.ConvertAll(text => text.Label.Alpha));
        bare.ForEach(text => text.Label.Alpha = 0);
        Screen.FitInto(Screen.CanvasSize * PictureScale);
        using var ground = SceneRenderer.Snapshot();
        Screen.FitInto(size);
        foreach (var (text, alpha) in bare.Zip(alphas)) text.Label.Alpha = alpha;

        return [.. bare.Select(text => (text, contrast: LeastOn(Behind(ground, text.Box), text.Label)))
            .Where(found => found.contrast < (found.text.FontSize < LargeFontSize ? Least : LeastOfLargeText))
            .Select(found => (found.text.Label, found.contrast))];
    }

    /// <summary>Words that are picked out in a colour of their own count, too.</summary>
    static float LeastOn(Color ground, Label label) =>
        Marks().Matches(label.Text).Select(mark => Color.Parse(mark.Value)).Append(label.Color).Min(colour => Between(colour, ground));

    static float Between(Color text, Color ground)
    {
        var (one, other) = (LightOf(Color.Lerp(ground, text, text.A)), LightOf(ground));
        return (Math.Max(one, other) + .05f) / (Math.Min(one, other) + .05f);
    }

    static float LightOf(Color colour)
    {
        return .2126f * Linear(colour.R) + .7152f * Linear(colour.G) + .0722f * Linear(colour.B);

        static float Linear(float share) => share <= .04045f ? share / 12.92f : MathF.Pow((share + .055f) / 1.055f, 2.4f);
    }

    static Color Behind(SKBitmap picture, Rect box)
    {
        var (sum, count) = (Vector3.Zero, 0);
        for (var y = box.Min.Y; y <= box.Max.Y; y += 1 / PictureScale)
            for (var x = box.Min.X; x <= box.Max.X; x += 1 / PictureScale)
            {
                var at = new Vector2(x, Screen.CanvasSize.Y - y) * PictureScale;
                if (at.X < 0 || at.Y < 0 || at.X >= picture.Width || at.Y >= picture.Height) continue;
                var pixel = picture.GetPixel((int)at.X, (int)at.Y);
                (sum, count) = (sum + new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255, count + 1);
            }
        return new Color(sum.X / count, sum.Y / count, sum.Z / count);
    }

    // Pure red marks what the player is short of, everywhere.
    [GeneratedRegex("(?<=<color=)#(?!FF0000)[0-9A-Fa-f]+(?=>)")]
    private static partial Regex Marks();
}

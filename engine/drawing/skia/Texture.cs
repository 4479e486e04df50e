using SkiaSharp;

namespace Pip.Engine;

/// <summary>Decoded pixels, ready to be drawn. Skia moves them to the graphics card when they are first drawn there.</summary>
sealed class Texture(SKImage image) : IDisposable
{
    const int MostHalvings = 5;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKShader?[] shaders = new SKShader?[MostHalvings + 1];

    public Vector2 Size { get; } = new(image.Width, image.Height);

    public bool IsDamaged { get; private init; }

    public bool IsDisposed { get; private set; }

    public long LastUsedAt { get; set; }

    /// <summary>Runs on any thread. A damaged picture stays invisible.</summary>
    public static Texture Decode(Sprite sprite)
    {
        if (sprite.Paint is { } paint)
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)sprite.Size.X, (int)sprite.Size.Y));
            paint(surface.Canvas);
            return new Texture(surface.Snapshot());
        }

        using var data = SKData.CreateCopy(sprite.Png);
        using var codec = SKCodec.Create(data);
        using var pixels = new SKBitmap(codec?.Info.Width ?? 1, codec?.Info.Height ?? 1);

        // Only the codec tells of a file that breaks off: an image would take it for whole.
        var isDamaged = codec?.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success;
        if (isDamaged) pixels.Erase(SKColors.Transparent);
        pixels.SetImmutable();
        return new Texture(SKImage.FromBitmap(pixels)) { IsDamaged = isDamaged };
    }

    /// <summary>Paints the picture at its full size, from a copy that was halved so many times.</summary>
    public SKShader ShaderAt(int halvings)
    {
        halvings = Math.Clamp(halvings, 0, MostHalvings);
        return shaders[halvings] ??= halvings == 0 ? ShaderOf(image) : Halved(halvings);
    }

    public void Dispose()
    {
        IsDisposed = true;
        foreach (var shader in shaders) shader?.Dispose();
        image.Dispose();
    }

    SKShader Halved(int times)
    {
        var (width, height) = (Math.Max(image.Width >> times, 1), Math.Max(image.Height >> times, 1));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), Smooth);
        using var small = surface.Snapshot();
        return ShaderOf(small);
    }

    SKShader ShaderOf(SKImage copy) => copy.ToShader(
        SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, SKMatrix.CreateScale(Size.X / copy.Width, Size.Y / copy.Height));
}

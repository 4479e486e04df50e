using SkiaSharp;

namespace Pip.Engine;

/// <summary>Decoded pixels, ready to be drawn. Skia moves them to the graphics card when they are first drawn there.</summary>
sealed class Texture(SKImage image) : IDisposable
{
    const int MostHalvings = 5;

    // Blending two of the smaller copies, instead of taking the nearer, makes a whole window a third slower.
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKImage?[] copies = new SKImage?[MostHalvings + 1];
    readonly SKShader?[] shaders = new SKShader?[MostHalvings + 1];

    public Vector2 Size { get; } = new(image.Width, image.Height);

    public bool IsDamaged { get; private init; }

    /// <summary>Nothing behind it shows through.</summary>
    public bool IsOpaque { get; private init; }

    /// <summary>A sheet, for which the texture is kept as long as that lives, drawn or not.</summary>
    public Sprite? HeldFor { get; private init; }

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
        using var map = pixels.PeekPixels();
        var isOpaque = map.ComputeIsOpaque();
        return new Texture(SKImage.FromBitmap(pixels))
        {
            IsDamaged = isDamaged,
            IsOpaque = isOpaque,
            HeldFor = Sprite.IsSheetPath(sprite.AssetPath) ? sprite : null,
        };
    }

    /// <summary>Paints the picture at its full size, from a copy that was halved so many times.</summary>
    public SKShader ShaderAt(int halvings) => shaders[Math.Min(halvings, MostHalvings)] ??= ShaderOf(Halved(halvings));

    public SKImage Halved(int times)
    {
        times = Math.Min(times, MostHalvings);
        return times == 0 ? image : copies[times] ??= HalfOf(Halved(times - 1));
    }

    public void Dispose()
    {
        IsDisposed = true;
        foreach (var shader in shaders) shader?.Dispose();
        foreach (var copy in copies) copy?.Dispose();
        image.Dispose();
    }

    static SKImage HalfOf(SKImage whole)
    {
        var (width, height) = (Math.Max(whole.Width / 2, 1), Math.Max(whole.Height / 2, 1));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(whole, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }

    SKShader ShaderOf(SKImage copy) => copy.ToShader(
        SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, SKMatrix.CreateScale(Size.X / copy.Width, Size.Y / copy.Height));
}

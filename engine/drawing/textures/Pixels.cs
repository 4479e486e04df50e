using SkiaSharp;

namespace Pip.Engine;

/// <summary>A decoded picture in memory, with copies of it that were halved again and again.</summary>
sealed class Pixels(SKImage whole) : IDisposable
{
    public const int MostHalvings = 5;

    readonly SKImage?[] copies = new SKImage?[MostHalvings + 1];

    public Vector2 Size { get; } = new(whole.Width, whole.Height);

    public bool IsDamaged { get; private init; }

    /// <summary>Nothing behind it shows through.</summary>
    public bool IsOpaque { get; private init; }

    /// <summary>Runs on any thread. A damaged picture, or one for which there is no room, stays invisible.</summary>
    public static Pixels Decode(Sprite sprite)
    {
        if (sprite.Paint is { } paint)
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)sprite.Size.X, (int)sprite.Size.Y));
            paint(surface.Canvas);
            return new Pixels(surface.Snapshot());
        }

        using var data = SKData.CreateCopy(PngOf(sprite));
        using var codec = SKCodec.Create(data);
        using var bitmap = new SKBitmap();

        // Only the codec tells of a file that breaks off: an image would take it for whole.
        var isWhole = codec != null && bitmap.TryAllocPixels(new SKImageInfo(codec.Info.Width, codec.Info.Height))
            && codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success;
        if (!isWhole) return new Pixels(SKImage.FromPixelCopy(new SKImageInfo(1, 1), [0, 0, 0, 0])) { IsDamaged = true };
        bitmap.SetImmutable();
        using var map = bitmap.PeekPixels();
        return new Pixels(SKImage.FromBitmap(bitmap)) { IsOpaque = map.ComputeIsOpaque() };
    }

    /// <summary>For a worker, which leaves the frames nothing to do.</summary>
    public static Pixels DecodeAndHalve(Sprite sprite)
    {
        var pixels = Decode(sprite);
        if (!sprite.IsKeptWhole) pixels.Halved(MostHalvings);
        return pixels;
    }

    public SKImage Halved(int times) => times == 0 ? whole : copies[times] ??= HalfOf(Halved(times - 1));

    public void Dispose()
    {
        foreach (var copy in copies) copy?.Dispose();
        whole.Dispose();
    }

    static byte[] PngOf(Sprite sprite)
    {
        try
        {
            return sprite.TakePng();
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException)
        {
            return []; // The file has changed since the picture was loaded.
        }
    }

    static SKImage HalfOf(SKImage image)
    {
        var (width, height) = (Math.Max(image.Width / 2, 1), Math.Max(image.Height / 2, 1));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }
}

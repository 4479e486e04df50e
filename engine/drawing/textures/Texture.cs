using SkiaSharp;

namespace Pip.Engine;

/// <summary>
/// A picture or a text, ready to be drawn. The graphics card gets no more of a picture's pixels than the window can show of it:
/// in one of a quarter of the canvas's size they cost a sixteenth, in memory and in the frame that brings them there.
/// </summary>
/// <param name="source">The picture that the pixels came from; none for a text.</param>
sealed class Texture(Pixels pixels, Sprite? source = null) : IDisposable
{
    // A copy that lacks no more than this of the size at which it is shown is good enough.
    const float Leeway = 1.04f;

    // What pops up is for a moment larger than it will stay, and a finer copy would make that moment late.
    const long MillisecondsToRefine = 500;
    const long MillisecondsForgotten = 200;

    // Blending two of the smaller copies, instead of taking the nearer, makes a whole window a third slower.
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKShader?[] shadersInMemory = new SKShader?[Pixels.MostHalvings + 1];
    Pixels? pixels = pixels;
    int halvingsOnCard;
    long tooCoarseSince;
    long lastTooCoarseAt;

    public Vector2 Size { get; } = pixels.Size;

    public Sprite? Source => source;

    /// <inheritdoc cref="Pixels.IsOpaque"/>
    public bool IsOpaque { get; } = pixels.IsOpaque;

    /// <summary>Its middle is stretched, but plain.</summary>
    public bool IsCutInNine => source is { Border: var border } && border != default;

    public bool IsDisposed { get; private set; }

    public long LastUsedAt { get; set; }

    /// <summary>Paints the picture at its full size from what the graphics card has of it; none until it has been brought there.</summary>
    public SKShader? OnCard { get; private set; }

    /// <summary>The graphics card has every pixel, so it doesn't matter how large the picture is shown.</summary>
    public bool IsWholeOnCard { get; private set; }

    /// <summary>The processor can draw it.</summary>
    public bool IsInMemory => pixels != null;

    /// <summary>What it takes up for good, the smaller copies included.</summary>
    public long Bytes => ((long)(Size.X * Size.Y) * 16 / 3) >> (2 * halvingsOnCard);

    /// <param name="shrink">The picture's pixels to one of the screen.</param>
    public bool IsOnCardFor(float shrink)
    {
        if (OnCard == null) return false;
        if (halvingsOnCard <= HalvingsFor(shrink)) return true;
        if (LastUsedAt - lastTooCoarseAt > MillisecondsForgotten) tooCoarseSince = LastUsedAt;
        lastTooCoarseAt = LastUsedAt;
        return LastUsedAt - tooCoarseSince < MillisecondsToRefine;
    }

    /// <summary>Where the pixels have been let go, they are decoded anew, and the coarser copy serves for those few frames.</summary>
    /// <inheritdoc cref="IsOnCardFor"/>
    public void BringToCard(GRContext context, float shrink)
    {
        if (pixels == null && !source!.DecodeAhead().IsCompleted) return;
        pixels ??= source!.TakePixels();
        halvingsOnCard = HalvingsFor(Math.Min(shrink, NaturalShrink));
        IsWholeOnCard = halvingsOnCard == 0;
        var copy = pixels.Halved(halvingsOnCard);

        // A card that can't take it now may do so later, when Skia tries again by itself.
        using var image = copy.ToTextureImage(context, mipmapped: true);
        OnCard?.Dispose();
        OnCard = ShaderOf(image ?? copy);
    }

    /// <summary>Frees the pixels in memory, if the graphics card has what is needed of them.</summary>
    public void LetPixelsGo()
    {
        if (OnCard == null) return;

        // Decoded anew for a moment's growth that was over before they came.
        if (source?.Decoding is { IsCompleted: true }) pixels ??= source.TakePixels();

        // Giving megabytes back to the system takes as long as a frame.
        if (pixels != null) Task.Run(pixels.Dispose);
        pixels = null;
    }

    /// <summary>For drawing on the processor.</summary>
    public SKImage Halved(int times) => pixels!.Halved(times);

    /// <summary>For drawing on the processor: paints the picture at its full size, from a copy that was halved so many times.</summary>
    public SKShader ShaderAt(int halvings) => shadersInMemory[halvings] ??= ShaderOf(Halved(halvings));

    public void Dispose()
    {
        IsDisposed = true;
        foreach (var shader in shadersInMemory) shader?.Dispose();
        OnCard?.Dispose();
        pixels?.Dispose();
    }

    // What is still growing will be shown at its natural size.
    float NaturalShrink => source is null ? 1 : 1 / (Screen.PixelsPerCanvasUnit * source.Enlargement);

    int HalvingsFor(float shrink) =>
        source is { IsKeptWhole: false } && shrink > 1 ? Math.Min(Math.ILogB(shrink * Leeway), Pixels.MostHalvings) : 0;

    SKShader ShaderOf(SKImage copy) => copy.ToShader(
        SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, SKMatrix.CreateScale(Size.X / copy.Width, Size.Y / copy.Height));
}

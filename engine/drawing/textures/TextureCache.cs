using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>
/// Owns the textures. Of those that haven't been drawn for a while it lets the texts go, and as many pictures as are too many.
/// Their users then make them anew.
/// </summary>
/// <param name="context">The graphics card; none draws on the processor.</param>
/// <param name="mostBytes">Pictures beyond that are too many, and on the card of a small window fewer already.</param>
sealed class TextureCache(GRContext? context, long mostBytes = 320L << 20) : IDisposable
{
    // The home screen and a run together fill eighty, and every place of the game a hundred and fifty.
    const int MostScreens = 100;

    const long KeptMilliseconds = 30_000;
    const long MillisecondsBetweenSweeps = 2_000;

    readonly List<Texture> textures = [];
    long sweptAt;

    public long Now { get; private set; }

    public long Made { get; private set; }

    long Room => context == null ? mostBytes : Math.Min(mostBytes, MostScreens * 4 * (long)(Screen.Width * Screen.Height));

    /// <param name="now">In milliseconds.</param>
    public void BeginFrame(long now)
    {
        var lastFrameAt = Now;
        Now = now;
        if (Now - sweptAt < MillisecondsBetweenSweeps) return;
        sweptAt = Now;

        // Counted up to the last frame, so a window that slept still has what it showed.
        Sweep(lastFrameAt - KeptMilliseconds);
    }

    /// <summary>What the textures of all texts hold, or those of all pictures.</summary>
    public long BytesOf(bool pictures) =>
        textures.Where(texture => !texture.IsDisposed && (texture.Source != null) == pictures).Sum(texture => texture.Bytes);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Texture Of(Sprite sprite)
    {
        sprite = sprite.Sheet ?? sprite;
        return CanDraw(sprite.Texture) ? sprite.Texture! : Decode(sprite);
    }

    /// <summary>A snapshot that is taken in a window meets textures of which only the graphics card has the pixels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool CanDraw(Texture? texture) => texture is { IsDisposed: false } && (context != null || texture.IsInMemory);

    public Texture Keep(Texture texture)
    {
        texture.LastUsedAt = Now;
        textures.Add(texture);
        Made++;
        return texture;
    }

    public void Dispose()
    {
        foreach (var texture in textures) texture.Dispose();
        textures.Clear();
    }

    void Sweep(long oldBefore)
    {
        textures.RemoveAll(static texture => texture.IsDisposed);
        textures.Sort(static (a, b) => b.LastUsedAt.CompareTo(a.LastUsedAt));
        var (bytes, room) = (0L, Room);
        foreach (var texture in textures)
        {
            bytes += texture.Bytes;
            var isSpare = texture.Source is not { } picture || picture.IsOwnCopy || (bytes > room && !picture.IsKeptWhole);
            if (texture.Source is { IsDestroyed: true } || (isSpare && texture.LastUsedAt < oldBefore)) texture.Dispose();
            else texture.LetPixelsGo();
        }

        // Skia holds on to what has been let go, in case that another texture of the same size is wanted.
        context?.PurgeUnusedResources(KeptMilliseconds);
    }

    Texture Decode(Sprite first)
    {
        if (first.Decoding != null) return KeepTextureOf(first);

        // A picture that nobody has begun mostly means a new screen, so all that the world now lacks are decoded side by side.
        HashSet<Sprite> missing = [first];
        foreach (var entry in DrawOrder.Current.Uncovered)
        {
            var needed = entry.Visual?.NeededPicture;
            if ((needed?.Sheet ?? needed) is { IsDestroyed: false, Decoding: null } sprite && !CanDraw(sprite.Texture))
                missing.Add(sprite);
        }

        // The largest first and one at a time, or a worker is left with several large ones while the others have finished.
        var queue = missing.OrderByDescending(static sprite => sprite.Size.X * sprite.Size.Y);
        Parallel.ForEach(
            Partitioner.Create(queue, EnumerablePartitionerOptions.NoBuffering),
            static sprite => sprite.Decoding = Task.FromResult(Pixels.Decode(sprite)));
        foreach (var sprite in missing) KeepTextureOf(sprite);
        return first.Texture!;
    }

    Texture KeepTextureOf(Sprite sprite)
    {
        var pixels = sprite.TakePixels();
        if (pixels.IsDamaged) EngineLog.Error($"{sprite.AssetPath ?? sprite.Name}: the picture is damaged");
        sprite.Texture?.Dispose();
        return sprite.Texture = Keep(new Texture(pixels, sprite));
    }
}

using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Pip.Engine;

/// <summary>Owns the textures, and lets go of those that haven't been drawn for a while. Their users then make them anew.</summary>
sealed class TextureCache : IDisposable
{
    const long KeptMilliseconds = 30_000;
    const long MillisecondsBetweenSweeps = 2_000;

    readonly List<Texture> textures = [];
    long sweptAt;

    public long Now { get; private set; }

    public long Made { get; private set; }

    public void BeginFrame()
    {
        var lastFrameAt = Now;
        Now = Environment.TickCount64;
        if (Now - sweptAt < MillisecondsBetweenSweeps) return;
        sweptAt = Now;

        // Those that were decoded in vain must grow old like any other.
        while (World.Current.EarlyPictures?.TakeUnclaimed() is { } sprite)
        {
            Finish(sprite);
            KeepTextureOf(sprite);
        }

        // Counted up to the last frame, so a window that slept still has what it showed.
        foreach (var texture in textures)
            if (lastFrameAt - texture.LastUsedAt > KeptMilliseconds && texture.HeldFor == null) texture.Dispose();
        textures.RemoveAll(static texture => texture.IsDisposed);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Texture Of(Sprite sprite)
    {
        sprite = sprite.Sheet ?? sprite;
        return sprite.Texture is { IsDisposed: false } texture ? texture : Decode(sprite);
    }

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

    /// <summary>A missing picture mostly means a new screen, so all that the world now needs are decoded side by side.</summary>
    Texture Decode(Sprite first)
    {
        HashSet<Sprite> missing = [first];
        foreach (var entry in DrawOrder.Current.Uncovered)
        {
            var needed = entry.Visual?.NeededPicture;
            if ((needed?.Sheet ?? needed) is { IsDestroyed: false, Texture: null } sprite) missing.Add(sprite);
        }

        // The largest first and one at a time, or a worker is left with several large ones while the others have finished.
        var queue = missing.OrderBy(static sprite => sprite.Decoding != null).ThenByDescending(static sprite => sprite.Png.Length);
        Parallel.ForEach(Partitioner.Create(queue, EnumerablePartitionerOptions.NoBuffering), Finish);
        foreach (var sprite in missing) KeepTextureOf(sprite);
        return first.Texture!;
    }

    static void Finish(Sprite sprite) => (sprite.Texture, sprite.Decoding) = (sprite.Decoding?.Result ?? Texture.Decode(sprite), null);

    void KeepTextureOf(Sprite sprite)
    {
        if (Keep(sprite.Texture!).IsDamaged) EngineLog.Error($"{sprite.AssetPath ?? sprite.Name}: the picture is damaged");
    }
}

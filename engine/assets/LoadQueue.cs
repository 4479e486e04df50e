using System.Diagnostics;

namespace Pip.Engine;

/// <summary>Spreads loading over a window's frames: each reads only a little, and workers decode the pictures that it has read.</summary>
sealed class LoadQueue
{
    // Decoded all at once, what is read ahead would take 300 MB on its way to the graphics card.
    const int MostDecodedUnasked = 6;

    static readonly TimeSpan LoadingPerFrame = TimeSpan.FromMilliseconds(.7);

    readonly List<Sprite> pictures = [];
    long frame = -1;
    long frameBeganLoadingAt;

    /// <summary>The pictures that have been read, but not yet drawn or prepared.</summary>
    public int Count => pictures.Count;

    /// <summary>The first to ask in a frame is never refused.</summary>
    public bool HasTimeLeft()
    {
        if (frame == Time.FrameCount) return Stopwatch.GetElapsedTime(frameBeganLoadingAt) < LoadingPerFrame;
        (frame, frameBeganLoadingAt) = (Time.FrameCount, Stopwatch.GetTimestamp());
        return true;
    }

    /// <summary>Decodes all that have been added since there were so many.</summary>
    public Task DecodingFrom(int count) => Task.WhenAll(pictures.Skip(count).Select(static picture => picture.DecodeAhead()));

    public void Add(Sprite picture)
    {
        if (picture.Sheet is null) pictures.Add(picture);
    }

    /// <summary>The next picture that is decoded, but hasn't been drawn.</summary>
    public Sprite? TakeDecoded()
    {
        pictures.RemoveAll(static picture => picture.Texture != null || picture.IsDestroyed);
        for (var i = 0; i < Math.Min(pictures.Count, MostDecodedUnasked); i++) pictures[i].DecodeAhead();
        var next = pictures.Find(static picture => picture.Decoding is { IsCompleted: true });
        if (next is not null) pictures.Remove(next);
        return next;
    }
}

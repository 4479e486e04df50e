using System.Diagnostics;

namespace Pip.Engine;

/// <summary>Spreads loading over a window's frames: each reads only a little, and workers decode the pictures that it has read.</summary>
sealed class LoadQueue
{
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

    /// <summary>Ends when all that have been added since there were so many are decoded.</summary>
    public Task DecodingFrom(int count) => Task.WhenAll(pictures.Skip(count).Select(static picture => picture.DecodeAhead()));

    public void Add(Sprite picture)
    {
        if (picture.Sheet is not null) return;
        picture.DecodeAhead();
        pictures.Add(picture);
    }

    /// <summary>The next picture that is decoded, but hasn't been drawn.</summary>
    public Sprite? TakeDecoded()
    {
        pictures.RemoveAll(static picture => picture.Decoding == null || picture.IsDestroyed);
        var next = pictures.Find(static picture => picture.Decoding!.IsCompleted);
        if (next is not null) pictures.Remove(next);
        return next;
    }
}

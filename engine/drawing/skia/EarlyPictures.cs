namespace Pip.Engine;

/// <summary>A large picture takes longer to decode than its whole screen to read, so a worker begins as soon as it is loaded.</summary>
sealed class EarlyPictures
{
    const int LeastPixels = 500_000;

    readonly Queue<Sprite> begun = [];

    public void Offer(Sprite sprite)
    {
        if (sprite.Sheet is not null || sprite.Size.X * sprite.Size.Y < LeastPixels) return;
        sprite.DecodeAhead();
        begun.Enqueue(sprite);
    }

    /// <summary>The next one that is decoded, but hasn't been drawn.</summary>
    public Sprite? TakeUnclaimed()
    {
        while (begun.TryPeek(out var sprite) && sprite.Decoding is not { IsCompleted: false })
            if (begun.Dequeue().Decoding != null) return sprite;
        return null;
    }
}

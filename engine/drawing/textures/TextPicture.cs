namespace Pip.Engine;

/// <summary>
/// A text drawn once into a texture, so that its outlines aren't stroked every frame. At rest it has the screen's own pixels;
/// while its scale moves, a texture that is large enough is stretched.
/// </summary>
sealed class TextPicture
{
    const float LargestSide = 4096;
    const float LargestStretch = 1.15f;

    // A scale that swings stands still for a moment at each end.
    const int FramesToRest = 10;

    // A share of the font size.
    const float Overshoot = .2f;

    int version;
    TextInk ink;
    float lastWantedScale;
    int stillFrames;
    Task<Pixels>? begun;

    public Texture? Texture { get; private set; }

    /// <summary>Pixels to a unit.</summary>
    public float Scale { get; private set; }

    /// <summary>The pixels around the block on every side.</summary>
    public float Margin { get; private set; }

    /// <summary>How far ink can lie outside a block, in units.</summary>
    public static float ReachOf(TextBlock block, in TextInk ink) =>
        block.FontSize * (Overshoot + ink.OutlineWidth / 2 + Math.Abs(ink.Drop));

    /// <summary>The painting of the first texture, which somebody must start.</summary>
    public Task PlanFirst(TextBlock block, in TextInk newInk, float wantedScale)
    {
        if (IsGrowing(wantedScale)) wantedScale = Screen.PixelsPerCanvasUnit;
        (lastWantedScale, stillFrames) = (Math.Min(wantedScale, LargestScale(block, newInk)), FramesToRest);
        var painting = Plan(block, newInk, lastWantedScale);
        IsSoonThere = !painting.HasNewLetters;
        return begun = new Task<Pixels>(painting.Paint);
    }

    /// <summary>A worker is still at the first texture.</summary>
    public bool IsUnderWay => begun is { IsCompleted: false };

    /// <summary>The first texture has only letters that are quickly painted.</summary>
    public bool IsSoonThere { get; private set; }

    public void Refresh(TextBlock block, in TextInk newInk, float wantedScale, TextureCache cache)
    {
        if (begun != null) (Texture, begun) = (cache.Keep(new Texture(begun.Result)), null);
        var largest = LargestScale(block, newInk);
        wantedScale = Math.Min(wantedScale, largest);
        stillFrames = wantedScale == lastWantedScale ? Math.Min(stillFrames + 1, FramesToRest) : 0;
        lastWantedScale = wantedScale;
        var isAtRest = stillFrames == FramesToRest || (!cache.CanDraw(Texture) && !IsGrowing(wantedScale));

        var isCurrent = cache.CanDraw(Texture) && version == block.Version && ink == newInk;
        if (isCurrent && (isAtRest ? wantedScale == Scale : wantedScale <= Scale * LargestStretch)) return;

        if (isAtRest) stillFrames = FramesToRest;

        // What grows is mostly on its way to its natural size or a little beyond.
        var scale = isAtRest ? wantedScale : Math.Min(Math.Max(wantedScale * LargestStretch, Screen.PixelsPerCanvasUnit), largest);
        Texture?.Dispose();
        Texture = cache.Keep(new Texture(Plan(block, newInk, scale).Paint()));
    }

    /// <summary>What is less than half its natural size has just begun to pop up.</summary>
    static bool IsGrowing(float wantedScale) => wantedScale < Screen.PixelsPerCanvasUnit / 2;

    static float LargestScale(TextBlock block, in TextInk ink) =>
        LargestSide / (Math.Max(block.Size.X, block.Size.Y) + 2 * ReachOf(block, ink));

    TextPainting Plan(TextBlock block, in TextInk newInk, float scale)
    {
        (version, ink, Scale, Margin) = (block.Version, newInk, scale, MathF.Ceiling(ReachOf(block, newInk) * scale));
        return new TextPainting(block, ink, Scale, Margin);
    }
}

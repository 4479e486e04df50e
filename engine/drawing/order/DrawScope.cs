namespace Pip.Engine;

/// <summary>What a stretch of the draw order shares: a camera, and the fades, clips and mask above it.</summary>
sealed class DrawScope
{
    DrawScope? outer;
    Component source = null!;

    public Matrix4x4 WorldToScreen;

    public Camera Camera { get; private set; } = null!;
    public float Alpha { get; private set; }

    /// <summary>The scope whose half-faded group is to be drawn as one picture, with this one in it.</summary>
    public DrawScope? Whole { get; private set; }

    public bool TakesPointer { get; private set; }

    /// <summary>In screen points.</summary>
    public Rect Clip { get; private set; }

    public bool IsClipped { get; private set; }

    public SpriteMask? Mask => source as SpriteMask;

    /// <summary>Lets a kept scope stand for a camera, group, clip or mask; only a camera needs no scope around it.</summary>
    public void Reset(DrawScope? outerScope, Component newSource)
    {
        (outer, source) = (outerScope, newSource);
        Camera = source as Camera ?? outer!.Camera;
        IsClipped = source is RectClip || outer is { IsClipped: true };
    }

    /// <summary>Otherwise a spare scope would keep a closed window in memory.</summary>
    public void Forget() => (outer, source, Camera, Whole) = (null, null!, null!, null);

    public bool IsFor(DrawScope outerScope, Component other) => outer == outerScope && ReferenceEquals(source, other);

    /// <summary>Reads this frame's values; the outer scope has done so already.</summary>
    public void Refresh()
    {
        WorldToScreen = source is Camera ? Camera.WorldToScreen : outer!.WorldToScreen;
        (Alpha, Whole) = (outer?.Alpha ?? 1, outer?.Whole);
        TakesPointer = outer?.TakesPointer ?? true;
        Clip = outer?.Clip ?? new Rect(default, Screen.Size);
        if (source is RectClip) Clip = Clip.Intersection(source.Transform.Rect.Transformed(ToScreen(source.Transform)));
        if (source is not CanvasGroup group) return;
        Alpha *= Math.Clamp(group.Alpha, 0, 1);
        TakesPointer &= group.TakesPointer;
        if (group.FadesAsOne && Alpha is > 0 and < 1) Whole ??= this;
    }

    public Matrix3x2 ToScreen(Transform from) => Projection.Flatten(from.LocalToWorld, WorldToScreen);
}

namespace Pip.Engine;

/// <summary>Cuts all that is below it to its rectangle, sprites included, for the eye and for the pointer.</summary>
public sealed class RectClip : Component;

/// <summary>
/// A rectangle that cuts what is marked <see cref="Visual.InsideMaskOnly"/>. It reaches all that is below its parent.
/// </summary>
public sealed class SpriteMask : Component
{
    /// <summary>Gives the mask the size that a renderer would draw it at; without one, the mask is its own rectangle.</summary>
    public Sprite? Sprite { get; set; }

    internal Rect Rect => Sprite == null ? Transform.Rect : Sprite.Rect.Transformed(Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit));

    protected override void OnEnable() => Transform.RunningMask = this;

    protected override void OnDisable() => Transform.RunningMask = null;
}

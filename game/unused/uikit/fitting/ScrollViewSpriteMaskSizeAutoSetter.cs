namespace ScriptsGame.Util;

/// <summary>Scales the sprite mask of its object to the size of its parent, a scroll view.</summary>
public sealed class ScrollViewSpriteMaskSizeAutoSetter : Component
{
    /// <summary>A narrower parent has not been laid out yet.</summary>
    const float LeastWidth = 50;

    Vector2 fittedTo;

    protected override void OnUpdate()
    {
        if (Transform.Parent is not { Width: >= LeastWidth } parent || parent.Size == fittedTo) return;
        if (GetComponent<SpriteMask>()?.Sprite is not { } sprite) return;
        fittedTo = parent.Size;
        Transform.LocalScale = new Vector3(fittedTo / sprite.Size * Sprite.PixelsPerUnit, Transform.LocalScale.Z);
    }
}

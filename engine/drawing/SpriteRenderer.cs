namespace Pip.Engine;

/// <summary>A picture in the world, held at its pivot, with 100 pixels to a unit.</summary>
public sealed class SpriteRenderer : Visual
{
    static readonly Matrix3x2 PixelsToUnits = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);

    public Sprite? Sprite { get; set; }

    /// <summary>The upright bounds of the picture in the world's x and y.</summary>
    public Rect Bounds => BoundsSeenBy(Matrix4x4.Identity);

    /// <summary>The bounds of a picture that lies on the ground: x is the world's x, y the world's z.</summary>
    public Rect GroundBounds => BoundsSeenBy(Matrix4x4.Identity with { M22 = 0, M32 = 1 });

    internal override Sprite? NeededPicture => Sprite;

    protected internal override void Draw(IPainter painter)
    {
        if (Sprite is { IsDestroyed: false } sprite) painter.DrawSprite(sprite, PixelsToUnits, Color, Material);
    }

    Rect BoundsSeenBy(in Matrix4x4 view) =>
        (Sprite.OrNull()?.Rect ?? default).Transformed(PixelsToUnits * Projection.Flatten(Transform.LocalToWorld, view));
}

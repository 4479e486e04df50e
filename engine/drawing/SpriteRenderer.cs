namespace Pip.Engine;

/// <summary>A picture in the world, held at its pivot, with 100 pixels to a unit.</summary>
public sealed class SpriteRenderer : Visual
{
    static readonly Matrix3x2 PixelsToUnits = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);

    public Sprite? Sprite { get; set; }

    /// <summary>The upright bounds of the picture in the world's x and y.</summary>
    public Rect Bounds =>
        (Sprite.OrNull()?.Rect ?? default).Transformed(PixelsToUnits * Projection.Flatten(Transform.LocalToWorld, Matrix4x4.Identity));

    internal override Sprite? NeededPicture => Sprite;

    protected internal override void Draw(IPainter painter)
    {
        if (Sprite is { IsDestroyed: false } sprite) painter.DrawSprite(sprite, PixelsToUnits, Color, Material);
    }
}

namespace Pip.Engine;

/// <summary>A picture in the world, held at its pivot, with 100 pixels to a unit.</summary>
public sealed class SpriteRenderer : Visual
{
    static readonly Matrix3x2 PixelsToUnits = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);

    public Sprite? Sprite { get; set; }

    /// <summary>Shows only what lies inside the nearest <see cref="SpriteMask"/>, or without one inside a <see cref="RectClip"/>.</summary>
    public bool InsideMaskOnly
    {
        get;
        set
        {
            if (field != value && IsRunning) World.Current.OrderVersion++;
            field = value;
        }
    }

    /// <summary>The upright bounds of the picture in the world's x and y.</summary>
    public Rect Bounds
    {
        get
        {
            var toWorld = PixelsToUnits * Projection.Flatten(Transform.LocalToWorld, Matrix4x4.Identity);
            return (Sprite.OrNull()?.Rect ?? default).Transformed(toWorld);
        }
    }

    internal override Sprite? NeededPicture => Sprite;

    protected internal override void Draw(IPainter painter)
    {
        if (Sprite is { IsDestroyed: false } sprite) painter.DrawSprite(sprite, PixelsToUnits, Color, Material);
    }
}

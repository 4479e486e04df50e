namespace Pip.Engine;

/// <summary>How a picture's colours reach the screen.</summary>
public enum Material
{
    Normal,
    Grey,
    Additive,

    /// <summary>Everything white but the ink: something was hit.</summary>
    Flash,
}

/// <summary>All that a <see cref="Visual"/> can draw. Coordinates are those of its transform, with y going up.</summary>
public interface IPainter
{
    /// <summary>Draws a picture with its pivot at the origin and one unit to a pixel, moved by <paramref name="placement"/>.</summary>
    void DrawSprite(Sprite sprite, in Matrix3x2 placement, Color tint, Material material);
}

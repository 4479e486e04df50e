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

/// <summary>A corner of a quadrilateral.</summary>
/// <param name="Position">Where it is drawn.</param>
/// <param name="Pixel">The point of the picture that it shows, from the lower left corner.</param>
/// <param name="Tint">Blends into the tints of the other corners.</param>
public readonly record struct Vertex(Vector2 Position, Vector2 Pixel, Color Tint);

/// <summary>All that a <see cref="Visual"/> can draw. Coordinates are those of its transform, with y going up.</summary>
public interface IPainter
{
    /// <summary>Draws a picture with its pivot at the origin and one unit to a pixel, moved by <paramref name="placement"/>.</summary>
    void DrawSprite(Sprite sprite, in Matrix3x2 placement, Color tint, Material material);

    /// <summary>Stretches some pixels of a picture, counted from its lower left corner, over a rectangle.</summary>
    void DrawPart(Sprite sprite, Rect pixels, Rect target, Color tint, Material material);

    void FillRect(Rect target, Color color, Material material = Material.Normal);

    /// <summary>Draws quadrilaterals, each four corners in turn; a triangle names one twice. Without a picture they are flat.</summary>
    void DrawQuads(Sprite? sprite, ReadOnlySpan<Vertex> corners, Material material);

    /// <summary>Draws the letters of a text with the upper left corner of its block at a point.</summary>
    void DrawText(TextBlock text, Vector2 topLeft, in TextInk ink, float alpha, Material material);

    /// <summary>Blurs what has been drawn inside a rectangle so far.</summary>
    void Blur(Rect target, float radius);

    /// <summary>Until <see cref="EndCut"/>, nothing is drawn outside a rectangle that is moved by <paramref name="placement"/>.</summary>
    void BeginCut(Rect inside, in Matrix3x2 placement);

    void EndCut();
}

namespace Pip.Engine;

/// <summary>
/// Cuts a convex polygon to a rectangle. OpenGL would do that itself, but its software driver, which virtual machines have,
/// then bends the picture on turned shapes.
/// </summary>
static class PolygonCut
{
    /// <summary>Room for a quadrilateral with the corners that four cuts can add, even if it is twisted.</summary>
    public const int MostCorners = 20;

    /// <summary>Cuts the first corners of the span in place, and answers how many there are then.</summary>
    public static int ToRect(Span<Vertex> corners, int count, Rect inside)
    {
        Span<Vertex> spare = stackalloc Vertex[MostCorners];
        count = ToSide(corners[..count], spare, Vector2.UnitX, inside.Min.X);
        count = ToSide(spare[..count], corners, -Vector2.UnitX, -inside.Max.X);
        count = ToSide(corners[..count], spare, Vector2.UnitY, inside.Min.Y);
        return ToSide(spare[..count], corners, -Vector2.UnitY, -inside.Max.Y);
    }

    static int ToSide(ReadOnlySpan<Vertex> corners, Span<Vertex> kept, Vector2 inwards, float edge)
    {
        var count = 0;
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var (fromDepth, toDepth) = (Vector2.Dot(from.Position, inwards) - edge, Vector2.Dot(to.Position, inwards) - edge);
            if (fromDepth >= 0) kept[count++] = from;
            if (fromDepth >= 0 != toDepth >= 0) kept[count++] = Between(from, to, fromDepth / (fromDepth - toDepth));
        }
        return count;
    }

    static Vertex Between(Vertex from, Vertex to, float share) => new(
        Vector2.Lerp(from.Position, to.Position, share), Vector2.Lerp(from.Pixel, to.Pixel, share), Color.Lerp(from.Tint, to.Tint, share));
}

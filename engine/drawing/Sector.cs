namespace Pip.Engine;

/// <summary>The part of a picture that a clock's hand has swept since twelve.</summary>
static class Sector
{
    /// <summary>A positive share of the full turn goes clockwise, a negative one the other way.</summary>
    public static void Draw(IPainter painter, Sprite? sprite, Rect target, float share, Color tint, Material material)
    {
        var pixels = sprite?.Size ?? default;
        var middle = At(Vector2.Zero);

        // Within an eighth of a turn the rim is one straight line.
        for (var from = 0f; from < Math.Abs(share); from += 1 / 8f)
            painter.DrawQuads(sprite, [middle, OnRim(from), OnRim(Math.Min(from + 1 / 8f, Math.Abs(share))), middle], material);

        Vertex OnRim(float turns)
        {
            var (x, y) = float.SinCosPi(2 * turns * Math.Sign(share));
            return At(new Vector2(x, y) / Math.Max(Math.Abs(x), Math.Abs(y)));
        }

        Vertex At(Vector2 fromMiddle) => new(target.Center + target.Size / 2 * fromMiddle, pixels / 2 * (Vector2.One + fromMiddle), tint);
    }
}

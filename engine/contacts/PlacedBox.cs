namespace Pip.Engine;

/// <summary>A box as it lies in the world: its middle, and from there the ways to two of its sides.</summary>
readonly record struct PlacedBox(Vector2 Middle, Vector2 Across, Vector2 Up)
{
    /// <summary>A tenth of a canvas unit: boxes that only touch must not overlap by rounding.</summary>
    const float LeastDepth = .001f;

    public PlacedBox(Rect box, in Matrix3x2 toWorld)
        : this(Vector2.Transform(box.Center, toWorld), toWorld.X * box.Width / 2, toWorld.Y * box.Height / 2) { }

    public Rect Bounds
    {
        get
        {
            var reach = Vector2.Abs(Across) + Vector2.Abs(Up);
            return new Rect(Middle - reach, 2 * reach);
        }
    }

    /// <summary>Boxes are apart exactly if a line along one of their sides fits between them. One without area overlaps nothing.</summary>
    public bool Overlaps(in PlacedBox other) => OverlapsBeside(Across, other) && OverlapsBeside(Up, other)
        && OverlapsBeside(other.Across, other) && OverlapsBeside(other.Up, other);

    bool OverlapsBeside(Vector2 side, in PlacedBox other)
    {
        var normal = new Vector2(-side.Y, side.X);
        return ReachAlong(normal) + other.ReachAlong(normal) - Math.Abs(Vector2.Dot(Middle - other.Middle, normal))
            > LeastDepth * normal.Length();
    }

    float ReachAlong(Vector2 direction) => Math.Abs(Vector2.Dot(Across, direction)) + Math.Abs(Vector2.Dot(Up, direction));
}

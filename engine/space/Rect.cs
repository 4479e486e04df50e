namespace Pip.Engine;

/// <summary>An upright rectangle; y goes up, so <paramref name="Min"/> is its lower left corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height) : this(new Vector2(x, y), new Vector2(width, height)) { }

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;
    public float Width => Size.X;
    public float Height => Size.Y;

    public static Rect Between(Vector2 min, Vector2 max) => new(min, max - min);

    /// <summary>Reads "x y width height".</summary>
    public static Rect Parse(string text)
    {
        var numbers = TemplateValues.Numbers(text, 4);
        return new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    public bool Overlaps(Rect other) => Vector2.LessThanAll(Min, other.Max) && Vector2.LessThanAll(other.Min, Max);

    public Rect Union(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Rect Grown(float by) => new(Min - new Vector2(by), Size + new Vector2(2 * by));

    /// <summary>What both cover; it has no size where they don't meet.</summary>
    public Rect Intersection(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        return Between(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The upright bounds of this rectangle after a transformation.</summary>
    public Rect Transformed(in Matrix3x2 by)
    {
        var size = Vector2.Abs(Width * new Vector2(by.M11, by.M12)) + Vector2.Abs(Height * new Vector2(by.M21, by.M22));
        return new Rect(Vector2.Transform(Center, by) - size / 2, size);
    }

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;
}

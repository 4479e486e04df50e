namespace Pip.Engine;

/// <summary>The nine places in a rectangle, row by row.</summary>
public enum Alignment
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Middle,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

static class Alignments
{
    /// <summary>From (0, 0) at the upper left to (1, 1) at the lower right.</summary>
    public static Vector2 Shares(this Alignment alignment) => new Vector2((int)alignment % 3, (int)alignment / 3) / 2;
}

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

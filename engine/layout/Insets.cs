namespace Pip.Engine;

/// <summary>The room kept free along each side of a rectangle.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Vector2 Start => new(Left, Top);

    public Vector2 Total => new(Left + Right, Top + Bottom);

    /// <summary>Reads "all", "sideways upright" or "left top right bottom".</summary>
    public static Insets Parse(string text)
    {
        var sides = TemplateValues.Numbers(text.Count(' '.Equals) == 1 ? $"{text} {text}" : text, 4);
        return new Insets(sides[0], sides[1], sides[2], sides[3]);
    }
}

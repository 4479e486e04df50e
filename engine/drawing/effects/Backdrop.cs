namespace Pip.Engine;

/// <summary>Blurs all that lies behind its rectangle, and shades it with its colour.</summary>
public sealed class Backdrop : Graphic
{
    internal const float UsualBlur = 7;

    /// <summary>In canvas units.</summary>
    public float Blur { get; set; } = UsualBlur;

    protected internal override void Draw(IPainter painter)
    {
        if (Blur > 0) painter.Blur(Transform.Rect, Blur);
        painter.FillRect(Transform.Rect, Color);
    }
}

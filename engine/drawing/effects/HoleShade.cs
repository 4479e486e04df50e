/*
 * Fills up to four bands around the hole, then lays small triangles into its corners so that it
 * looks round. Draw uses only the part of the hole within the rectangle. Contains tests the
 * unrounded hole, so the pointer passes through those shaded corners too.
 */
namespace Pip.Engine;

/// <summary>Shades its rectangle but for a hole, through which the pointer reaches what lies below.</summary>
public class HoleShade : Graphic
{
    const int StepsPerCorner = 6;

    public HoleShade() => TakesPointer = true;

    /// <summary>In the own space. Without a size there is no hole.</summary>
    public Rect Hole { get; set; }

    /// <summary>Rounds the hole for the eye only.</summary>
    public float CornerRadius { get; set; } = 24;

    public override bool Contains(Vector2 local) => base.Contains(local) && !Hole.Contains(local);

    protected internal override void Draw(IPainter painter)
    {
        var whole = Transform.Rect;
        var hole = Hole.Intersection(whole);
        if (hole.Width <= 0 || hole.Height <= 0)
        {
            painter.FillRect(whole, Color);
            return;
        }

        // Two bands of full width, then two only as high as the hole: none overlap, so a
        // translucent colour isn't laid on twice.
        painter.FillRect(Rect.Between(whole.Min, whole.Max with { Y = hole.Min.Y }), Color);
        painter.FillRect(Rect.Between(whole.Min with { Y = hole.Max.Y }, whole.Max), Color);
        painter.FillRect(Rect.Between(whole.Min with { Y = hole.Min.Y }, hole.Max with { X = hole.Min.X }), Color);
        painter.FillRect(Rect.Between(hole.Min with { X = hole.Max.X }, whole.Max with { Y = hole.Max.Y }), Color);
        foreach (var side in (ReadOnlySpan<Vector2>)[new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)]) DrawCorner(painter, hole, side);
    }

    void DrawCorner(IPainter painter, Rect hole, Vector2 side)
    {
        // A hole of 100 by 30 gets 15 instead of 24, so neighbouring arcs meet without crossing.
        var radius = Math.Min(CornerRadius, Math.Min(hole.Width, hole.Height) / 2);
        var corner = new Vertex(hole.Center + side * hole.Size / 2, default, Color);
        // The corner stands first and last, which leaves one triangle of each quadrilateral empty.
        for (var step = 0; step < StepsPerCorner; step++) painter.DrawQuads(null, [corner, OnArc(step), OnArc(step + 1), corner], Material);

        Vertex OnArc(int step)
        {
            // For side (1, 1), step 0 lies a radius below the corner and step 6 a radius to its
            // left.
            var (sin, cos) = float.SinCosPi(.5f * step / StepsPerCorner);
            return corner with { Position = corner.Position + side * radius * new Vector2(cos - 1, sin - 1) };
        }
    }
}

namespace Zolm.Logic.Ui.Battle;

/// <summary>The tail of something that flies: a ribbon along its last moments, full at its head and nothing at its end.</summary>
public sealed class RibbonTrail : Visual
{
    const int MostPoints = 16;

    /// <summary>Stretched across the ribbon, whose edges it softens.</summary>
    public Sprite Sprite = null!;

    public float Width = .5f;

    /// <summary>How long a point of the way stays.</summary>
    public float Seconds = .3f;

    // Oldest first.
    readonly (Vector3 Position, float At)[] points = new (Vector3, float)[MostPoints];
    int count;

    protected override void OnEnable() => count = 0;

    protected override void OnLateUpdate()
    {
        var now = Time.GameTime;
        var stale = 0;
        while (stale < count && now - points[stale].At > Seconds) stale++;
        Array.Copy(points, stale, points, 0, count -= stale);

        // The newest point follows the head until it is far enough from the one before, so any frame rate fills the same few.
        if (count > 0 && points[count - 1].Position == Transform.Position) return;
        if (count == MostPoints || (count > 1 && points[count - 1].At - points[count - 2].At < Seconds / (MostPoints - 3))) count--;
        points[count++] = (Transform.Position, now);
    }

    protected override void Draw(IPainter painter)
    {
        if (count < 2) return;
        Span<Vertex> corners = stackalloc Vertex[4 * (count - 1)];
        var (left, right) = EdgesAt(0);
        for (var i = 1; i < count; i++)
        {
            var (nextLeft, nextRight) = EdgesAt(i);
            (corners[4 * i - 4], corners[4 * i - 3], corners[4 * i - 2], corners[4 * i - 1]) = (left, nextLeft, nextRight, right);
            (left, right) = (nextLeft, nextRight);
        }
        painter.DrawQuads(Sprite, corners, Material);
    }

    (Vertex Left, Vertex Right) EdgesAt(int index)
    {
        var ahead = Local(Math.Min(index + 1, count - 1)) - Local(Math.Max(index - 1, 0));
        var freshness = index == 0 ? 0 : Math.Max(1 - (Time.GameTime - points[index].At) / Seconds, 0);
        var side = ahead == default ? default : Vector2.Normalize(new Vector2(-ahead.Y, ahead.X)) * (Width / 2 * freshness);
        var (middle, tint) = (Local(index), Color with { A = Alpha * MathF.Sqrt(freshness) });
        return (new(middle + side, Sprite.Size * new Vector2(.5f, 1), tint), new(middle - side, Sprite.Size * new Vector2(.5f, 0), tint));
    }

    Vector2 Local(int index) => Transform.InverseTransformPoint(points[index].Position).AsVector2();
}

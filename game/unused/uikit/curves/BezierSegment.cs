namespace ScriptsGame.Util;

public sealed partial class BezierPoint
{
    public static BezierPoint One => new(Vector3.One);
}

public sealed partial class BezierSegment
{
    /// <summary>The way by both handles, which the curve never exceeds.</summary>
    public float LineDistanceAll => Vector3.Distance(begin.anchorPoint, begin.controlPoint)
        + Vector3.Distance(begin.controlPoint, end.controlPoint) + Vector3.Distance(end.controlPoint, end.anchorPoint);
}

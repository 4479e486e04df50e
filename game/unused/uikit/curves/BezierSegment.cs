namespace ScriptsGame.Util;

/// <summary>A point that a curve passes through, and the handle that bends it there.</summary>
public sealed class BezierPoint(Vector3 anchor, Vector3 control)
{
    public Vector3 anchorPoint = anchor;
    public Vector3 controlPoint = control;

    public BezierPoint(Vector3 anchor = default) : this(anchor, anchor) { }

    public static BezierPoint Zero => new();

    public static BezierPoint One => new(Vector3.One);
}

/// <summary>A cubic curve between two points.</summary>
public sealed class BezierSegment(BezierPoint first, BezierPoint last)
{
    public BezierPoint begin = first;
    public BezierPoint end = last;

    public BezierSegment() : this(BezierPoint.Zero, BezierPoint.Zero) { }

    /// <summary>The straight way from end to end.</summary>
    public float LineDistance => Vector3.Distance(begin.anchorPoint, end.anchorPoint);

    /// <summary>The way by both handles, which the curve never exceeds.</summary>
    public float LineDistanceAll => Vector3.Distance(begin.anchorPoint, begin.controlPoint)
        + Vector3.Distance(begin.controlPoint, end.controlPoint) + Vector3.Distance(end.controlPoint, end.anchorPoint);

    /// <summary>From 0 at the beginning to 1 at the end; beyond them the curve goes on.</summary>
    public Vector3 GetPoint(float t) =>
        GameUtil.GetPointOnBezierCurve(begin.anchorPoint, begin.controlPoint, end.controlPoint, end.anchorPoint, t);
}

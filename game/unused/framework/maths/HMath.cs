namespace Velk.Util;

/// <summary>Angles, distances and points. In space the ground is x and z, and a heading turns from +z towards +x.</summary>
public static class HMath
{
    const float ShortestDirection = .00001f;

    /// <summary>The heading in degrees, above 0 and up to 360, which is straight ahead.</summary>
    public static float AngleBetweenForward2Vector(Vector3 vectorAim)
    {
        var length = VectorUtil.ToV2(vectorAim).Length();
        var degrees = length < 1e-15f ? 0 : radianToAngle(MathF.Acos(Math.Clamp(vectorAim.Z / length, -1, 1)));
        return vectorAim.X > 0 ? degrees : 360 - degrees;
    }

    public static float AngleBetweenVector(Vector3 from, Vector3 to) => AngleBetweenForward2Vector(to - from);

    public static float radian(float fromX, float fromY, float toX, float toY) => MathF.Atan2(toY - fromY, toX - fromX);

    /// <summary>The direction in the plane, from −180 to 180 degrees; 0 is +x and 90 is +y.</summary>
    public static float angle(float fromX, float fromY, float toX, float toY) => radianToAngle(radian(fromX, fromY, toX, toY));

    public static float angleToRadian(float angle) => float.DegreesToRadians(angle);

    public static float radianToAngle(float radian) => float.RadiansToDegrees(radian);

    public static float distance(float fromX, float fromY, float toX, float toY) => float.Hypot(toX - fromX, toY - fromY);

    /// <summary>The distance with the difference in y scaled by <paramref name="cy"/>.</summary>
    public static float distanceForYKey(float fromX, float fromY, float toX, float toY, float cy) =>
        float.Hypot(toX - fromX, (toY - fromY) * cy);

    /// <summary>The point at a length from the start towards the target.</summary>
    public static Vector2 directionPoint(float fromX, float fromY, float toX, float toY, float length)
    {
        var direction = radian(fromX, fromY, toX, toY);
        return new Vector2(radianPointX(direction, length, fromX), radianPointY(direction, length, fromY));
    }

    public static float directionPointX(float fromX, float fromY, float toX, float toY, float length) =>
        directionPoint(fromX, fromY, toX, toY, length).X;

    public static float directionPointY(float fromX, float fromY, float toX, float toY, float length) =>
        directionPoint(fromX, fromY, toX, toY, length).Y;

    public static float radianPointX(float radian, float length, float fromX) => MathF.Cos(radian) * length + fromX;

    public static float radianPointY(float radian, float length, float fromY) => MathF.Sin(radian) * length + fromY;

    /// <summary>The point at a length along a heading, at the same height.</summary>
    public static Vector3 PointAngle(Vector3 o, float angle, float length) => PointRadian(o, angleToRadian(angle), length);

    public static Vector3 PointRadian(Vector3 o, float radian, float length) =>
        o + new Vector3(MathF.Sin(radian), 0, MathF.Cos(radian)) * length;

    /// <summary>From the point to the line through the origin.</summary>
    public static float distance(Vector3 point, Vector3 line) => Vector3.Cross(point, line).Length() / line.Length();

    public static float distance(Vector3 point, Vector3 lineFrom, Vector3 lineTo) => distance(point - lineFrom, lineTo - lineFrom);

    /// <summary>Where the line, followed from <paramref name="hit"/>, meets the circle around the point; NaN if it misses.</summary>
    public static Vector3 IntersectionPoint(Vector3 point, Vector3 hit, float radius, Vector3 lineFrom, Vector3 lineTo)
    {
        var gap = distance(point, lineFrom, lineTo);
        return hit + DirectionOf(lineTo - lineFrom) * MathF.Sqrt(radius * radius - gap * gap);
    }

    /// <summary>The line's point that is nearest to the given one.</summary>
    public static Vector3 IntersectionPoint(Vector3 point, Vector3 lineFrom, Vector3 lineTo)
    {
        var along = DirectionOf(lineTo - lineFrom);
        return lineFrom + along * Vector3.Dot(point - lineFrom, along);
    }

    /// <summary>The turn from the first to the second, brought towards ±π by at most one full turn.</summary>
    public static float RadianDiff(float radian1, float radian2) => (radian2 - radian1) switch
    {
        > MathF.PI and var turn => turn - MathF.Tau,
        < -MathF.PI and var turn => turn + MathF.Tau,
        var turn => turn,
    };

    public static Vector3 VectorDivide(Vector3 a, Vector3 b) => a / b;

    internal static Vector3 DirectionOf(Vector3 way) => way.Length() > ShortestDirection ? Vector3.Normalize(way) : Vector3.Zero;
}

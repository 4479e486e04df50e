namespace Velk.Util;

public static partial class GameUtil
{
    /// <summary>A point of a throw that arches along z. The two rates say how far from each end the arch is lifted.</summary>
    public static Vector3 GetParabolicPoint(Vector3 beginPos, Vector3 endPos, float height, float t, float p1Rate, float p2Rate)
    {
        var lift = new Vector3(0, 0, height);
        var first = Vector3.Lerp(beginPos, endPos, p1Rate) + lift;
        var second = Vector3.Lerp(endPos, beginPos, p2Rate) + lift;
        return GetPointOnBezierCurve(beginPos, first, second, endPos, MathF.Min(t, 1));
    }

    public static Vector3 GetPointOnBezierCurve(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var rest = 1 - t;
        return rest * rest * rest * p0 + 3 * rest * rest * t * p1 + 3 * rest * t * t * p2 + t * t * t * p3;
    }

    /// <summary>The turn about z that points from one place to the other, from −90 to 270 degrees.</summary>
    public static Vector3 GetEulerAngle(Vector3 p1, Vector3 p2)
    {
        var way = p2 - p1;
        return new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan(way.Y / way.X)) + (way.X < 0 ? 180 : 0));
    }
}

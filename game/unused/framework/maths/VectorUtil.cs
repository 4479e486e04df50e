namespace Velk.Util;

/// <summary>Conversions of vectors. Degrees of a direction on the ground turn from +x towards +z.</summary>
public static class VectorUtil
{
    /// <summary>One numbered line for each vector.</summary>
    public static string ToStr(Vector3[] list) => string.Join('\n', LinesOf(list));

    public static void Print(Vector3[] list)
    {
        foreach (var line in LinesOf(list)) EngineLog.Info(line);
    }

    public static string ToString(Vector3 v, int digitl, string sep) =>
        string.Join(sep, Math.Round(v.X, digitl), Math.Round(v.Y, digitl), Math.Round(v.Z, digitl));

    /// <summary>A place on the ground as a point of the plane.</summary>
    public static Vector2 ToV2(Vector3 src) => new(src.X, src.Z);

    /// <summary>A point of the plane as a place on the ground.</summary>
    public static Vector3 ToV3(Vector2 src) => new(src.X, 0, src.Y);

    public static Vector3 ZToY(Vector3 src) => new(src.X, src.Z, 0);
    public static float SqrDistance(Vector3 vec1, Vector3 vec2) => Vector3.DistanceSquared(vec1, vec2);
    public static Vector3 Multiply(Vector3 a, Vector3 b) => a * b;
    public static Vector3 Clone(Vector3 src) => src;
    public static Vector2 Clone(Vector2 src) => src;
    public static Vector3 SetX(Vector3 src, float x) => src with { X = x };
    public static Vector3 SetY(Vector3 src, float y) => src with { Y = y };
    public static Vector3 SetZ(Vector3 src, float z) => src with { Z = z };
    public static Vector2 SetX(Vector2 src, float x) => src with { X = x };
    public static Vector2 SetY(Vector2 src, float y) => src with { Y = y };

    /// <summary>Brings the angle towards [0, 360) by at most one full turn.</summary>
    public static float EulerAngles360(float src) => src >= 360 ? src - 360 : src < 0 ? src + 360 : src;

    public static Vector3 EulerAngles360(Vector3 src) => new(EulerAngles360(src.X), EulerAngles360(src.Y), EulerAngles360(src.Z));

    /// <summary>Rounds to so many decimals, halves to even.</summary>
    public static void formatVector3(ref Vector3 v, int digitl) => CopyVector3(v, out v, digitl);

    public static void CopyVector3(Vector3 from, out Vector3 to, int digitl) =>
        to = new Vector3((float)Math.Round(from.X, digitl), (float)Math.Round(from.Y, digitl), (float)Math.Round(from.Z, digitl));

    /// <summary>The direction to a place on the ground. The height that <paramref name="dir"/> comes with shortens it.</summary>
    public static void SinkDirection(float fromX, float fromZ, Vector3 to, ref Vector3 dir) =>
        CopyVector3(HMath.DirectionOf(new Vector3(to.X - fromX, dir.Y, to.Z - fromZ)) with { Y = 0 }, out dir, 6);

    public static int directionToDeg(Vector3 dir) => (int)(MathF.Atan2(dir.Z, dir.X) * 57.29578f);

    public static Vector3 degToDirection(float deg)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(deg));
        return new Vector3(cos, 0, sin);
    }

    public static void sinkDegToDirection(float deg, out Vector3 v) => v = degToDirection(deg);

    /// <summary>The angle after a turn; it stays negative only after a turn of more than −360.</summary>
    public static float ChangeDeg(float nowDeg, float delta)
    {
        var turned = (nowDeg < 0 ? nowDeg + 360 : nowDeg) + delta;
        return (turned < 0 ? turned + 360 : turned) % 360;
    }

    static IEnumerable<string> LinesOf(Vector3[] list) => list.Select((v, index) => $"{index}\t({v.X:F2}, {v.Y:F2}, {v.Z:F2})");
}

namespace Pip.Engine;

/// <summary>How a part differs from rest.</summary>
readonly record struct Pose(Vector2 Offset, float Turn, Vector2 Scale, float Alpha)
{
    public static Pose Rest => new(Vector2.Zero, 0, Vector2.One, 1);

    /// <summary>The pose at a moment from 0 to 1. The first key holds before it, and the last one after.</summary>
    public static Pose At(float moment, PoseKey[] keys)
    {
        var next = 0;
        while (next < keys.Length && keys[next].At <= moment) next++;
        if (next == 0) return Of(keys[0]);
        if (next == keys.Length) return Of(keys[^1]);

        var (from, to) = (keys[next - 1], keys[next]);
        var share = (moment - from.At) / (to.At - from.At);
        return Lerp(Of(from), Of(to), from.Even ? share : share * share * (3 - 2 * share));
    }

    public static Pose Lerp(in Pose from, in Pose to, float share) => new(
        Vector2.Lerp(from.Offset, to.Offset, share), float.Lerp(from.Turn, to.Turn, share),
        Vector2.Lerp(from.Scale, to.Scale, share), float.Lerp(from.Alpha, to.Alpha, share));

    /// <summary>Scales and turns about a point, then moves. Written out, as every part of every figure asks in every frame.</summary>
    public Matrix3x2 About(Vector2 pivot)
    {
        var (sin, cos) = Turn == 0 ? (0, 1) : float.SinCos(float.DegreesToRadians(Turn));
        var (x, y) = (new Vector2(cos, sin) * Scale.X, new Vector2(-sin, cos) * Scale.Y);
        return Matrix3x2.Create(x, y, pivot + Offset - x * pivot.X - y * pivot.Y);
    }

    static Pose Of(PoseKey key) => new(new Vector2(key.X, key.Y), key.Turn, new Vector2(key.ScaleX, key.ScaleY), key.Alpha);
}

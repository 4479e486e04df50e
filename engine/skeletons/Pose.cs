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

    public Matrix3x2 About(Vector2 pivot) =>
        Matrix3x2.CreateScale(Scale, pivot) * Matrix3x2.CreateRotation(float.DegreesToRadians(Turn), pivot)
            * Matrix3x2.CreateTranslation(Offset);

    static Pose Of(PoseKey key) => new(new Vector2(key.X, key.Y), key.Turn, new Vector2(key.ScaleX, key.ScaleY), key.Alpha);
}

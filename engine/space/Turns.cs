namespace Pip.Engine;

/// <summary>Rotations as degrees about z, then x, then y. Those within one plane stay exact.</summary>
static class Turns
{
    public static Matrix4x4 ToMatrix(Vector3 degrees)
    {
        // In half turns, sine and cosine are exact at right angles.
        var (sin, cos) = float.SinCosPi(degrees.Z / 180);
        var turn = Matrix4x4.Identity with { M11 = cos, M12 = sin, M21 = -sin, M22 = cos };
        if (degrees.X == 0 && degrees.Y == 0) return turn;
        (sin, cos) = float.SinCosPi(degrees.X / 180);
        turn *= Matrix4x4.Identity with { M22 = cos, M23 = sin, M32 = -sin, M33 = cos };
        (sin, cos) = float.SinCosPi(degrees.Y / 180);
        return turn * (Matrix4x4.Identity with { M11 = cos, M13 = -sin, M31 = sin, M33 = cos });
    }

    public static Vector3 ToDegrees(in Matrix4x4 turn)
    {
        var level = float.Hypot(turn.M31, turn.M33);

        // Looking straight up or down, y and z turn about the same axis; z takes it all, as for a sprite that lies flat.
        return Wrap(level < 1e-5f
            ? new Vector3(Degrees(-turn.M32, 0), 0, Degrees(-turn.M32 * turn.M13, turn.M11))
            : new Vector3(Degrees(-turn.M32, level), Degrees(turn.M31, turn.M33), Degrees(turn.M12, turn.M22)));
    }

    /// <summary>An inner turn seen from outside an outer one.</summary>
    public static Vector3 Combine(Vector3 inner, Vector3 outer) => outer == default || inner is { X: 0, Y: 0 }
        ? Wrap(inner + outer)
        : ToDegrees(ToMatrix(inner) * ToMatrix(outer));

    /// <summary>The inner turn that makes a whole one together with an outer one.</summary>
    public static Vector3 Inside(Vector3 whole, Vector3 outer) => outer == default || whole - outer is { X: 0, Y: 0 }
        ? whole - outer
        : ToDegrees(ToMatrix(whole) * Matrix4x4.Transpose(ToMatrix(outer)));

    /// <summary>A turn as it looks through a scale: each mirror reverses it about the other two axes.</summary>
    public static Vector3 Mirrored(Vector3 degrees, Vector3 scale)
    {
        var sign = Vector3.CopySign(Vector3.One, scale);
        return degrees * new Vector3(sign.Y * sign.Z, sign.X * sign.Z, sign.X * sign.Y);
    }

    public static Vector3 Wrap(Vector3 degrees) => new(Wrap(degrees.X), Wrap(degrees.Y), Wrap(degrees.Z));

    // Adding 0 makes a plain zero of a negative one.
    static float Wrap(float degrees) => degrees is >= 0 and < 360 ? degrees + 0f : (degrees % 360 + 360) % 360;

    static float Degrees(float sin, float cos) => (float)Math.Round(double.Atan2Pi(sin, cos) * 180, 4);
}

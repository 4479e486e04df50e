/*
 * Turns engine colours, rectangles and matrices into Skia's types, leaving the direction of y as
 * it is.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Pip.Engine;

/// <summary>The engine's values as Skia wants them.</summary>
public static class SkiaValues
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static SKColor ToSkia(this Color color)
    {
        var parts = Vector128.Create(color.B, color.G, color.R, color.A);
        // Unclamped, 1.2 would become 306 and wrap to 50 in its byte.
        parts = Vector128.ClampNative(parts, Vector128<float>.Zero, Vector128<float>.One);
        // Conversion truncates, so the half rounds: .5 gives 128.
        var whole = Vector128.ConvertToInt32Native(parts * 255 + Vector128.Create(.5f)).AsByte();
        // Gathers each lane's lowest byte, blue lowest, into 0xAARRGGBB.
        return Vector128.Shuffle(whole, Vector128.Create(0x0C080400).AsByte()).AsUInt32().ToScalar();
    }

    public static SKRect ToSkia(this Rect rect) => new(rect.Min.X, rect.Min.Y, rect.Max.X, rect.Max.Y);

    /// <summary>
    /// Skia multiplies column vectors, so rows become columns.
    /// </summary>
    public static SKMatrix ToSkia(this Matrix3x2 matrix) =>
        new(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);
}

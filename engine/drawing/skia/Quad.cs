using System.Runtime.CompilerServices;

namespace Pip.Engine;

/// <summary>A rectangle as it lies on the surface: a corner and the two sides that leave it.</summary>
[method: MethodImpl(MethodImplOptions.AggressiveInlining)]
readonly struct Quad(Rect rect, in Matrix3x2 toSurface)
{
    public readonly Vector2 Origin = Vector2.Transform(rect.Min, toSurface);
    public readonly Vector2 Across = toSurface.X * rect.Width;
    public readonly Vector2 Up = toSurface.Y * rect.Height;

    public bool IsTurned => Across.Y != 0 || Up.X != 0;

    /// <summary>Neither turned nor mirrored, on a surface whose y goes down.</summary>
    public bool IsUpright => !IsTurned && Across.X > 0 && Up.Y < 0;

    Vector2 Bounds => Vector2.Abs(Across) + Vector2.Abs(Up);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Touches(Rect area) => Vector2.LessThanAll(TwiceTheDistanceTo(area), area.Size + Bounds);

    public bool IsWithin(Rect area) => Vector2.LessThanAll(TwiceTheDistanceTo(area), area.Size - Bounds);

    /// <summary>From middle to middle, along each axis.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Vector2 TwiceTheDistanceTo(Rect area) => Vector2.Abs(2 * (Origin - area.Min) + Across + Up - area.Size);
}

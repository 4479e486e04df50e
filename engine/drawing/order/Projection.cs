using System.Runtime.CompilerServices;

namespace Pip.Engine;

/// <summary>Cameras are orthographic and visuals are flat, so the way from a visual to the screen is a plane transformation.</summary>
static class Projection
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Matrix3x2 Flatten(in Matrix4x4 localToWorld, in Matrix4x4 view) => Matrix3x2.Create(
        Vector4.Transform(localToWorld.X, view).AsVector2(),
        Vector4.Transform(localToWorld.Y, view).AsVector2(),
        Vector4.Transform(localToWorld.W, view).AsVector2());
}

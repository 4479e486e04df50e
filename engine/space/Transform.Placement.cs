namespace Pip.Engine;

// Position, rotation and scale. Rotations are kept as degrees (turned about z, then x, then y), so they read back exactly.
public sealed partial class Transform
{
    Vector3 anchoredPosition;
    Vector3 localAngles;
    Vector3 localScale = Vector3.One;
    Matrix4x4 localToWorld;

    // While a transform is stale, so is everything below it.
    bool isStale = true;

    // Saves each moving leaf a step through the heap to its empty list.
    bool hasHadChildren;

    /// <summary>The pivot, seen from the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get => anchoredPosition + new Vector3(AnchorPoint, 0);
        set => AnchoredPosition3D = value - new Vector3(AnchorPoint, 0);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    /// <summary>Degrees about each axis, each in [0, 360).</summary>
    public Vector3 LocalAngles
    {
        get => localAngles;
        set => Change(ref localAngles, Turns.Wrap(value));
    }

    /// <summary>The turn in the world; exact as long as all turns lie in one plane.</summary>
    public Vector3 Angles
    {
        get => Parent is null ? localAngles : Turns.Combine(Turns.Mirrored(localAngles, Parent.WorldScale), Parent.Angles);
        set => LocalAngles = Parent is null ? value : Turns.Mirrored(Turns.Inside(value, Parent.Angles), Parent.WorldScale);
    }

    /// <summary>The local turn in the screen's plane, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => localAngles.Z;
        set => LocalAngles = localAngles with { Z = value };
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set => Change(ref localScale, value);
    }

    public Vector3 WorldScale
    {
        get => ScaleFromAbove * localScale;
        set => LocalScale = value / NeverZero(ScaleFromAbove);
    }

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            if (isStale) Recompute();
            return ref localToWorld;
        }
    }

    /// <summary>Does what <see cref="InverseTransformPoint"/> does, for many points.</summary>
    internal Matrix4x4 WorldToLocal
    {
        get
        {
            var matrix = Parent?.WorldToLocal ?? Matrix4x4.Identity;
            matrix.Translation -= LocalPosition;
            if (localAngles != default) matrix *= Matrix4x4.Transpose(Turns.ToMatrix(localAngles));
            return matrix * Matrix4x4.CreateScale(Vector3.One / NeverZero(localScale));
        }
    }

    /// <summary>How much the parents stretch each of the own axes, which a turn may have swapped.</summary>
    Vector3 ScaleFromAbove
    {
        get
        {
            var outer = Parent?.WorldScale ?? Vector3.One;
            var amount = Vector3.Abs(outer);
            if (localAngles == default || (amount.X == amount.Y && (amount.X == amount.Z || localAngles is { X: 0, Y: 0 }))) return outer;
            var turn = Turns.ToMatrix(localAngles);
            return Vector3.CopySign(new Vector3(Stretch(turn.X), Stretch(turn.Y), Stretch(turn.Z)), outer);

            float Stretch(Vector4 axis) => (axis.AsVector3() * amount).Length();
        }
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 TransformVector(Vector3 local) => Vector3.TransformNormal(local, LocalToWorld);

    /// <summary>An axis that is scaled to nothing counts as unscaled, so there is always an answer.</summary>
    public Vector3 InverseTransformPoint(Vector3 world)
    {
        var point = (Parent?.InverseTransformPoint(world) ?? world) - LocalPosition;
        if (localAngles != default) point = Vector3.Transform(point, Matrix4x4.Transpose(Turns.ToMatrix(localAngles)));
        return point / NeverZero(localScale);
    }

    public Vector3 InverseTransformVector(Vector3 world) => InverseTransformPoint(Position + world);

    internal void CopyPlacement(Transform from)
    {
        (anchoredPosition, localAngles, localScale) = (from.anchoredPosition, from.localAngles, from.localScale);
        (anchorMin, anchorMax, pivot, sizeDelta) = (from.anchorMin, from.anchorMax, from.pivot, from.sizeDelta);
        Invalidate();
    }

    void Change<T>(ref T stored, T value) where T : IEquatable<T>
    {
        if (stored.Equals(value)) return;
        stored = value;
        Invalidate();
    }

    void Invalidate()
    {
        if (isStale) return;
        isStale = true;
        if (!hasHadChildren) return;
        foreach (var child in ChildList) child.Invalidate();
    }

    void Recompute()
    {
        if (Parent is { isStale: true }) Parent.Recompute();
        size = sizeDelta + (anchorMax - anchorMin) * (Parent?.size ?? default);
        var local = Matrix4x4.CreateScale(localScale);
        if (localAngles != default) local *= Turns.ToMatrix(localAngles);
        local.Translation = LocalPosition;
        localToWorld = Parent is null ? local : local * Parent.localToWorld;
        isStale = false;
    }

    static Vector3 NeverZero(Vector3 scale) => new(scale.X == 0 ? 1 : scale.X, scale.Y == 0 ? 1 : scale.Y, scale.Z == 0 ? 1 : scale.Z);
}

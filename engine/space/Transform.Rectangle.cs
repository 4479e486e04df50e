namespace Pip.Engine;

// Every transform has a rectangle. Off the screen it has no size, and then anchors and pivot make no difference.
public sealed partial class Transform
{
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);
    Vector2 sizeDelta;
    Vector2 size;

    /// <summary>The point of the parent's rectangle that the lower left corner follows: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point of the own rectangle that is placed, turned about and scaled from.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>The pivot, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition.AsVector2();
        set => AnchoredPosition3D = new Vector3(value, anchoredPosition.Z);
    }

    public Vector3 AnchoredPosition3D
    {
        get => anchoredPosition;
        set => Change(ref anchoredPosition, value);
    }

    /// <summary>How much larger the rectangle is than the span between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    public Vector2 Size
    {
        get
        {
            if (isStale) Recompute();
            return size;
        }
        set => SizeDelta = value - (anchorMax - anchorMin) * (Parent?.Size ?? default);
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => OffsetMin + sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in its own space, where the pivot is the origin.</summary>
    public Rect Rect => new(-Size * pivot, Size);

    Vector2 AnchorPoint => Parent is null ? default : (anchorMin + (anchorMax - anchorMin) * pivot - Parent.pivot) * Parent.Size;

    /// <summary>The bounds of this rectangle in the space of another transform.</summary>
    public Rect BoundsIn(Transform other)
    {
        var own = Rect;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in (ReadOnlySpan<Vector2>)[own.Min, own.Max, new(own.Min.X, own.Max.Y), new(own.Max.X, own.Min.Y)])
        {
            var point = other.InverseTransformPoint(TransformPoint(new Vector3(corner, 0))).AsVector2();
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return new Rect(min, max - min);
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + sizeDelta * pivot;
    }
}

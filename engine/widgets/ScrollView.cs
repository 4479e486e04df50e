namespace Pip.Engine;

/// <summary>Moves its content within a viewport: by drag, with inertia and soft ends, and by the wheel.</summary>
public sealed class ScrollView : TouchArea, IDragHandler, IWheelHandler
{
    const float UnitsPerNotch = 140;

    // In canvas units a second.
    const float RestingSpeed = 10;
    const float RacingSpeed = 300;

    /// <summary>A distance that is only rounding.</summary>
    const float Hair = .05f;

    // How fast each motion dies away, as the exponent for one second.
    const float GlideDecay = 2.5f;
    const float SpringDecay = 14;
    const float WheelDecay = 18;
    const float SpeedMemoryDecay = 25;

    /// <summary>While it fits, its pivot says where it rests: at the top, say, or in the middle.</summary>
    public Transform Content = null!;

    /// <summary>Left out, it is the content's parent.</summary>
    public Transform? Viewport;

    public bool Horizontal;
    public bool Vertical = true;

    Vector2 velocity;
    Vector2 wheelTravel;
    Vector2 dragTravel;
    Vector2 dragPoint;
    bool isDragged;

    /// <summary>From 0 at the left end to 1 at the right; 0 while the content fits.</summary>
    [Derived]
    public float HorizontalPosition
    {
        get => ShareScrolled(0);
        set => ScrollTo(0, value);
    }

    /// <summary>From 1 at the top to 0 at the bottom; 1 while the content fits.</summary>
    [Derived]
    public float VerticalPosition
    {
        get => 1 - ShareScrolled(1);
        set => ScrollTo(1, 1 - value);
    }

    /// <summary>True while it is dragged or hasn't come to rest.</summary>
    public bool IsMoving => isDragged || velocity != default || wheelTravel != default || Overshoot != default;

    Transform View => Viewport ?? Content.Parent!;

    Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    // Everything here is measured as it is read: rightwards and downwards from the content's upper left corner.
    static Vector2 ReadingDirection => new(-1, 1);

    Vector2 Range => Vector2.Max(Content.BoundsIn(View).Size - View.Size, default) * Axes;

    Vector2 Offset
    {
        get
        {
            var (content, view) = (Content.BoundsIn(View), View.Rect);
            var slack = Vector2.Max(view.Size - content.Size, default) * new Vector2(Content.Pivot.X, 1 - Content.Pivot.Y);
            return (new Vector2(view.Min.X - content.Min.X, content.Max.Y - view.Max.Y) + slack) * Axes;
        }
    }

    Vector2 Overshoot
    {
        get
        {
            var offset = Offset;
            var beyond = offset - Vector2.Clamp(offset, default, Range);
            return beyond.Length() < Hair ? default : beyond;
        }
    }

    public void StopMoving() => velocity = wheelTravel = default;

    bool IDragHandler.WantsDrag(PointerEvent pointer)
    {
        var isSideways = Math.Abs(pointer.Delta.X) > Math.Abs(pointer.Delta.Y);
        return (isSideways ? Horizontal : Vertical) || Transform.Parent?.GetComponentInParent<ScrollView>() == null;
    }

    void IDragHandler.OnBeginDrag(PointerEvent pointer)
    {
        StopMoving();
        isDragged = true;
        dragPoint = pointer.Camera.ScreenToLocalPoint(View, pointer.PressPosition);
    }

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        var point = pointer.PointIn(View);
        var wanted = Offset + (point - dragPoint) * ReadingDirection * Axes;
        dragPoint = point;

        // What was already beyond an end has been softened once.
        var before = Overshoot;
        wanted += Pull(before) - before;
        var inside = Vector2.Clamp(wanted, default, Range);
        var step = inside + Soften(wanted - inside) - Offset;
        dragTravel += step;
        Move(step);
    }

    void IDragHandler.OnEndDrag(PointerEvent pointer) => isDragged = false;

    bool IWheelHandler.WantsWheel(Vector2 notches) => Range != default;

    void IWheelHandler.OnWheel(Vector2 notches)
    {
        // Most mice have one wheel, so it also serves a view that only moves sideways.
        var travel = new Vector2(Vertical ? notches.X : notches.X - notches.Y, -notches.Y) * UnitsPerNotch;
        velocity = default;
        wheelTravel = Vector2.Clamp(Offset + wheelTravel + travel, default, Range) - Offset;
    }

    protected override void OnDisable() => StopMoving();

    // Real time, so that lists still move while the game is paused.
    protected override void OnLateUpdate()
    {
        var seconds = Time.RealDeltaTime;
        if (seconds <= 0 || Content == null) return;
        if (isDragged) velocity = Vector2.Lerp(dragTravel / seconds, velocity, Left(SpeedMemoryDecay, seconds));
        else if (IsMoving) Coast(seconds);
        dragTravel = default;
    }

    void Coast(float seconds)
    {
        if (Pointer.WentDown && HitTest.At(Pointer.Position).Target?.IsWithin(Transform) == true) Catch();

        var overshoot = Overshoot;
        for (var axis = 0; axis < 2; axis++) velocity[axis] *= Left(overshoot[axis] == 0 ? GlideDecay : 2 * SpringDecay, seconds);
        if (velocity.Length() < RestingSpeed) velocity = default;

        var wheelStep = Approach(wheelTravel, WheelDecay, seconds);
        wheelTravel -= wheelStep;
        Move(velocity * seconds + wheelStep - Approach(overshoot, SpringDecay, seconds));
    }

    // Whoever catches a racing list doesn't mean the row that happens to pass.
    void Catch()
    {
        if (velocity.Length() > RacingSpeed) World.Current.Input.Pointer.IsPressSpent = true;
        StopMoving();
    }

    float ShareScrolled(int axis) => Range[axis] is > Hair and var range ? Math.Clamp(Offset[axis] / range, 0, 1) : 0;

    void ScrollTo(int axis, float share)
    {
        if (Content == null || float.IsNaN(share)) return;

        // The caller has often only just filled the content.
        Layout.Rebuild(Content);
        StopMoving();
        Move(Vector2.Zero.WithElement(axis, Math.Clamp(share, 0, 1) * Range[axis] - Offset[axis]));
    }

    void Move(Vector2 step) => Content.AnchoredPosition += step * ReadingDirection;

    Vector2 Stretch => Vector2.Max(View.Size / 2, Vector2.One);

    /// <summary>How far the content follows a pull beyond its end: less and less, and never as far as <see cref="Stretch"/>.</summary>
    Vector2 Soften(Vector2 pull) => pull * Stretch / (Vector2.Abs(pull) + 2 * Stretch);

    /// <summary>The inverse of <see cref="Soften"/>.</summary>
    Vector2 Pull(Vector2 overshoot) => 2 * overshoot * Stretch / Vector2.Max(Stretch - Vector2.Abs(overshoot), Vector2.One);

    static float Left(float decay, float seconds) => MathF.Exp(-decay * seconds);

    static Vector2 Approach(Vector2 way, float decay, float seconds) => way.Length() < 1 ? way : way * (1 - Left(decay, seconds));
}

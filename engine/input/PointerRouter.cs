namespace Pip.Engine;

/// <summary>Turns the pointer's moves into events for what lies under it.</summary>
sealed class PointerRouter
{
    /// <summary>In canvas units: how far a press may wander and still be a tap.</summary>
    const float DragThreshold = 20;

    readonly Receivers<IPressHandler> pressed = new();
    readonly Receivers<IDragHandler> dragged = new();
    readonly Receivers<IHoverHandler> hovered = new();
    readonly Receivers<IWheelHandler> wheeled = new();

    Hit pressHit;
    Vector2 pressPosition;
    bool hasPassedThreshold;
    bool isHoverStale;
    bool isOnSurface;

    public ClickRun Clicks { get; } = new();

    public Vector2 Position { get; private set; }
    public bool WentDown { get; private set; }
    public bool IsHeld { get; private set; }
    public bool WentUp { get; private set; }
    public bool IsDragging => !dragged.IsEmpty;

    /// <summary>The seen time at which a click has last worked a control.</summary>
    public float ClickTime { get; private set; } = float.NegativeInfinity;

    /// <summary>The press that is held has served another purpose, and ends without a click.</summary>
    public bool IsPressSpent { get; set; }

    public void BeginFrame()
    {
        WentDown = WentUp = false;
        if (dragged.AreGone) EndPress(mayClick: false, isLost: true);
    }

    public void Move(Vector2 to)
    {
        var delta = to - Position;
        Position = to;
        isHoverStale = isOnSurface = true;
        if (!IsHeld || delta == default) return;

        if (!hasPassedThreshold && Vector2.Distance(to, pressPosition) > DragThreshold * Screen.PixelsPerCanvasUnit) BeginDrag();
        dragged.Send(Event(delta), static (handler, pointer) => handler.OnDrag(pointer));
    }

    public void Press(Vector2 at)
    {
        // The release of the press before has gone missing.
        if (IsHeld) EndPress(mayClick: false, isLost: true);

        Position = at;
        pressHit = HitTest.At(at);
        World.Current.Input.Focus?.OnPressAnywhere(pressHit.Target);
        pressed.Take(pressHit.Target);
        IsPressSpent = !Clicks.Take(at, pressed.Owner);
        pressPosition = at;
        WentDown = IsHeld = isHoverStale = isOnSurface = true;
        hasPassedThreshold = false;
        pressed.Send(Event(), static (handler, pointer) => handler.OnPointerDown(pointer));
    }

    public void Release(Vector2 at)
    {
        Move(at);
        Lift(isLost: false);
    }

    public void Lose()
    {
        isOnSurface = false;
        Lift(isLost: true);
    }

    public void TurnWheel(Vector2 notches)
    {
        wheeled.Take(HitTest.At(Position).Target, handler => handler.WantsWheel(notches));
        wheeled.Send(notches, static (handler, turn) => handler.OnWheel(turn));
        wheeled.Clear();
    }

    /// <summary>
    /// A pointer at rest is tested again only while it is over a control, which may move or be covered, and after a click, which may have
    /// brought another.
    /// </summary>
    public void RefreshHover()
    {
        Clicks.Watch();
        isHoverStale |= !Clicks.IsOver;
        if (!isHoverStale && hovered.IsEmpty) return;
        isHoverStale = false;
        var over = isOnSurface && !IsDragging ? Receivers<IHoverHandler>.Nearest(HitTest.At(Position).Target) : null;
        if (ReferenceEquals(over, hovered.Owner)) return;

        hovered.Send(0, static (handler, _) => handler.OnPointerExit());
        hovered.Take(over);
        hovered.Send(0, static (handler, _) => handler.OnPointerEnter());
    }

    void BeginDrag()
    {
        hasPassedThreshold = true;
        var begin = Event(Position - pressPosition);
        dragged.Take(pressHit.Target, handler => handler.WantsDrag(begin));
        dragged.Send(begin, static (handler, pointer) => handler.OnBeginDrag(pointer));
    }

    void Lift(bool isLost)
    {
        if (!IsHeld) return;
        IsHeld = false;
        WentUp = true;
        var isDragging = IsDragging;
        EndPress(mayClick: !isLost && !isDragging && !IsPressSpent && IsStillOnControl(), isLost);

        Clicks.Touch(isDragging ? null : Position);
    }

    // A finger that stayed where it was has tapped, even if the control has shrunk, moved or been covered since.
    bool IsStillOnControl() =>
        !hasPassedThreshold || ReferenceEquals(Receivers<IPressHandler>.Nearest(HitTest.At(Position).Target), pressed.Owner);

    void EndPress(bool mayClick, bool isLost)
    {
        pressed.Send(Event(), static (handler, pointer) => handler.OnPointerUp(pointer));
        if (mayClick && pressed is { IsEmpty: false, AreGone: false })
        {
            ClickTime = Time.SeenTime;
            if (pressed.Owner!.GetComponent<MustBeSeen>() is { Repeats: false } mark) mark.ComeAnew();
            pressed.Send(Event(), static (handler, pointer) => handler.OnClick(pointer));
        }
        dragged.Send(Event() with { IsLost = isLost }, static (handler, pointer) => handler.OnEndDrag(pointer));
        pressed.Clear();
        dragged.Clear();

        // Or the window that the press has closed would stay in memory until the next one.
        pressHit = pressHit with { Target = null };
    }

    PointerEvent Event(Vector2 delta = default) => new(Position, pressPosition, delta, pressHit.Camera!);
}

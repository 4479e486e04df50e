namespace Pip.Engine;

/// <param name="Position">Where the pointer is, in screen points.</param>
/// <param name="PressPosition">Where it went down.</param>
/// <param name="Delta">How far it has moved since the last event.</param>
/// <param name="Camera">The camera that sees what was hit.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Delta, Camera Camera)
{
    /// <summary>The drag has ended because the window no longer heard the pointer: nothing was meant to be dropped here.</summary>
    public bool IsLost { get; init; }

    /// <summary>The pointer in a rectangle's own space.</summary>
    public Vector2 PointIn(Transform rectangle) => Camera.ScreenToLocalPoint(rectangle, Position);
}

// Each kind of event goes to the nearest object, from the one hit upwards, that has a running component of that kind.

public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer) { }

    /// <summary>Follows every down, even when the component has been hidden or destroyed meanwhile.</summary>
    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>After the up, unless the press became a drag or left the control.</summary>
    void OnClick(PointerEvent pointer) { }
}

public interface IDragHandler
{
    /// <summary>Asked once the pointer has passed the threshold. A drag that is declined is offered further up.</summary>
    bool WantsDrag(PointerEvent pointer) => true;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    /// <summary>Follows every begin, after the up, even when the component has been hidden or destroyed meanwhile.</summary>
    void OnEndDrag(PointerEvent pointer) { }
}

public interface IHoverHandler
{
    void OnPointerEnter();

    void OnPointerExit();
}

public interface IWheelHandler
{
    /// <summary>A turn that is declined is offered further up.</summary>
    bool WantsWheel(Vector2 notches) => true;

    void OnWheel(Vector2 notches);
}

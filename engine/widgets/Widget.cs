namespace Pip.Engine;

/// <summary>A control whose own rectangle takes the pointer. It has behaviour only: its look comes from the template.</summary>
public abstract class Widget : TouchArea, IPressHandler, IHoverHandler
{
    bool isHeld;
    bool isUnderPointer;

    /// <summary>When off, the widget still stops the pointer, but does nothing.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Held down by a press that counts and has not become another's drag, such as that of a scroll view around it.</summary>
    public bool IsPressed => Interactable && isHeld && !Pointer.IsPressSpent && (this is IDragHandler || !Pointer.IsDragging);

    public bool IsHovered => Interactable && isUnderPointer;

    /// <summary>Under the pointer, where a press wouldn't count yet.</summary>
    public bool IsDeaf => IsHovered && !World.Current.Input.Pointer.Clicks.WouldCount(Pointer.Position, Transform);

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        isHeld = true;
        if (Interactable) OnPress(pointer);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer) => isHeld = false;

    void IPressHandler.OnClick(PointerEvent pointer)
    {
        if (Interactable) OnTap();
    }

    void IHoverHandler.OnPointerEnter() => isUnderPointer = true;

    void IHoverHandler.OnPointerExit() => isUnderPointer = false;

    private protected virtual void OnPress(PointerEvent pointer) { }

    private protected virtual void OnTap() { }
}

namespace Pip.Engine;

/// <summary>A value from 0 at the left to 1 at the right. One that isn't interactable is a bar, and lets the pointer through.</summary>
public sealed class Slider : Widget, IDragHandler
{
    /// <summary>Its right anchor follows the value; at 0 it is hidden.</summary>
    public Transform? Fill;

    /// <summary>Its anchors follow the value.</summary>
    public Transform? Handle;

    /// <summary>Hears every change, by the player or by code.</summary>
    public Listeners<float> Changed => field ??= new(this);

    public float Value
    {
        get;
        set
        {
            // Progress is often a quotient, and 0 of 0 is no number.
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (field == value) return;
            field = value;
            if (IsRunning) ShowValue();
            Changed.Invoke(value);
        }
    }

    public override bool TakesPointer => Interactable;

    bool IDragHandler.WantsDrag(PointerEvent pointer) => Interactable;

    void IDragHandler.OnDrag(PointerEvent pointer) => OnPress(pointer);

    protected override void OnEnable() => ShowValue();

    private protected override void OnPress(PointerEvent pointer)
    {
        var track = (Handle ?? Fill)?.Parent ?? Transform;
        if (track.Width > 0) Value = (pointer.PointIn(track).X - track.Rect.Min.X) / track.Width;
    }

    void ShowValue()
    {
        Fill?.SceneObject.SetActive(Value > 0);
        Fill?.AnchorMax = Fill.AnchorMax with { X = Value };
        Handle?.AnchorMin = Handle.AnchorMin with { X = Value };
        Handle?.AnchorMax = Handle.AnchorMax with { X = Value };
    }
}

namespace Zolm.Logic.Ui;

/// <summary>Scrolls a view to one of its items.</summary>
public sealed partial class ScrollViewNevigation : Component
{
    /// <summary>Left out, the one on this object.</summary>
    public ScrollView? scrollRect;

    ScrollView View => scrollRect ??= GetComponent<ScrollView>()!;

    /// <summary>Brings the item as near to the middle as the ends allow, at once.</summary>
    public void ScrollTo(Transform item)
    {
        var viewport = View.Viewport ?? View.Transform;
        var offCentre = item.BoundsIn(viewport).Center - viewport.Rect.Center;
        var hidden = View.Content.BoundsIn(viewport).Size - viewport.Size;
        if (hidden.X > 0) View.HorizontalPosition = Math.Clamp(View.HorizontalPosition + offCentre.X / hidden.X, 0, 1);
        if (hidden.Y > 0) View.VerticalPosition = Math.Clamp(View.VerticalPosition + offCentre.Y / hidden.Y, 0, 1);
    }
}

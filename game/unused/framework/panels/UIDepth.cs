namespace Velk.UI;

/// <summary>Gives a part of a template its own sorting order, with its sprites and effects just above its screen elements.</summary>
public sealed class UIDepth : Component
{
    public int order;

    protected override void OnStart()
    {
        if (GetComponent<Canvas>() is { } canvas)
        {
            canvas.OverrideSorting = true;
            canvas.SortingOrder = order;
        }
        foreach (var visual in GetComponentsInChildren<Visual>())
            if (visual is not Graphic) visual.SortingOrder = order + 1;
    }
}

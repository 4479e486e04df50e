namespace Pip.Engine;

/// <summary>The top of the screen elements; inside another canvas, a part of them with an order of its own.</summary>
public sealed class Canvas : Component
{
    /// <summary>Whether a canvas inside another uses its own layer and order.</summary>
    public bool OverrideSorting
    {
        get;
        set => Reorder(ref field, value);
    }

    public SortingLayer SortingLayer
    {
        get;
        set => Reorder(ref field, value);
    }

    public int SortingOrder
    {
        get;
        set => Reorder(ref field, value);
    }

    void Reorder<T>(ref T stored, T value)
    {
        if (IsRunning && !EqualityComparer<T>.Default.Equals(stored, value)) World.Current.OrderVersion++;
        stored = value;
    }
}

/// <summary>Fades everything below it, and can let the pointer through all of it.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    public bool TakesPointer { get; set; } = true;
}

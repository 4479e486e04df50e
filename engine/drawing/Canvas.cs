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

    /// <summary>
    /// Whether all of it fades as one picture. Part by part, the screen behind shines through a plate and hides the words on it.
    /// That costs a layer of the screen's size, so it is for the one window that opens.
    /// </summary>
    public bool FadesAsOne { get; set; }

    public bool TakesPointer { get; set; } = true;
}

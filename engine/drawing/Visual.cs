namespace Pip.Engine;

/// <summary>From the back to the front.</summary>
public enum SortingLayer
{
    War_Terrain = -2,
    GamePlay = -1,
    Default = 0,
    VFX = 1,
    UIEffectOnly = 2,
}

/// <summary>Anything that is drawn. All share one order: camera, sorting layer, order number, then place in the hierarchy.</summary>
public abstract class Visual : Component
{
    public Color Color { get; set; } = Color.White;

    [Derived]
    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = value };
    }

    public Material Material { get; set; }

    /// <summary>None follows the canvas above.</summary>
    public SortingLayer? SortingLayer
    {
        get;
        set
        {
            if (field != value && IsRunning) Transform.NoteChangeOfDrawing();
            field = value;
        }
    }

    /// <summary>None follows the canvas above.</summary>
    public int? SortingOrder
    {
        get;
        set
        {
            if (field != value && IsRunning) Transform.NoteChangeOfDrawing();
            field = value;
        }
    }

    /// <summary>Shows only what lies inside the nearest <see cref="SpriteMask"/>, or without one inside a <see cref="RectClip"/>.</summary>
    public bool InsideMaskOnly
    {
        get;
        set
        {
            if (field != value && IsRunning) Transform.NoteChangeOfDrawing();
            field = value;
        }
    }

    /// <summary>Draws in its camera's space instead of its own.</summary>
    protected internal bool IsDrawnInView { get; protected init; }

    /// <summary>The picture that drawing will need, so that it can be decoded together with others.</summary>
    internal virtual Sprite? NeededPicture => null;

    protected internal abstract void Draw(IPainter painter);
}

/// <summary>A screen element: it fills its rectangle, and can take the pointer there.</summary>
public abstract class Graphic : Visual, ITouchArea
{
    /// <summary>Whether the pointer stops here. A button's own rectangle takes it in any case.</summary>
    public bool TakesPointer { get; set; }

    /// <summary>Whether a point of the own space counts as touching this.</summary>
    public virtual bool Contains(Vector2 local) => Transform.Rect.Contains(local);
}

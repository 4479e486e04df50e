namespace Zolm.Logic.Ui;

/// <summary>Forces a sorting layer and order on the sprites and effects of an object.</summary>
public sealed partial class RenderLayer : Component
{
    public SortingLayer sortingLayer;
    public int sortingOrder;

    /// <summary>Whether it reaches the objects below, too.</summary>
    public bool hasChildren = true;

    (SortingLayer, int) applied;

    /// <summary>Applies layer and order now. It happens by itself at the start and after each change.</summary>
    public void Set()
    {
        applied = (sortingLayer, sortingOrder);
        foreach (var visual in hasChildren ? GetComponentsInChildren<Visual>() : GetComponents<Visual>())
            if (visual is not Graphic) (visual.SortingLayer, visual.SortingOrder) = applied;
    }

    protected override void OnStart() => Set();

    protected override void OnUpdate()
    {
        if (applied != (sortingLayer, sortingOrder)) Set();
    }
}

namespace Zolm.Logic.Ui;

/// <summary>Forces a sorting layer and order on the sprites and effects of an object.</summary>
public sealed class RenderLayer : Component
{
    public SortingLayer sortingLayer;
    public int sortingOrder;

    /// <summary>Whether it reaches the objects below, too.</summary>
    public bool hasChildren = true;

    (SortingLayer, int) applied;

    public static string GetLayerName(SortingLayer layer) => layer.ToString();

    /// <summary>Applies layer and order now. It happens by itself at the start and after each change.</summary>
    public void Set()
    {
        applied = (sortingLayer, sortingOrder);
        foreach (var visual in hasChildren ? GetComponentsInChildren<Visual>() : GetComponents<Visual>())
            if (visual is not Graphic) (visual.SortingLayer, visual.SortingOrder) = applied;
    }

    /// <summary>Writes where each sprite and effect stands in the order.</summary>
    [Offered]
    public void Log()
    {
        foreach (var visual in GetComponentsInChildren<Visual>().Where(visual => visual is not Graphic))
        {
            var (layer, order) = (visual.SortingLayer ?? SortingLayer.Default, visual.SortingOrder ?? 0);
            LogUtil.Info(
                "{0}, sortingLayerID={1}, sortingLayerName={2}, sortingOrder={3}", visual.Name, (int)layer, GetLayerName(layer), order);
        }
    }

    protected override void OnStart() => Set();

    protected override void OnUpdate()
    {
        if (applied != (sortingLayer, sortingOrder)) Set();
    }
}

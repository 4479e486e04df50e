namespace Zolm.Logic.Ui;

/// <summary>Draws a dragged item over all others. Bags stay where they are.</summary>
public sealed class BackPackItemRenderLayerCtrl : Component
{
    /// <summary>For what has no order of its own and rides on the item: its glow and its gems.</summary>
    const int LiftOfRiders = 203;

    static readonly IReadOnlyList<(string Name, int Lift)> Lifts =
        [("ItemSpriteShadowBig", 200), ("ItemSprite", 201), ("ItemSpriteDragBig", 202)];

    List<(SpriteRenderer Sprite, int? Order, int Lift)>? layers;

    Transform Root => Transform.Parent!;

    /// <summary>Notes the orders to go back to; only the first call does.</summary>
    public void Init() => layers ??=
    [
        .. from part in Lifts
           let sprite = Root.Find(part.Name)?.GetComponent<SpriteRenderer>()
           where sprite != null
           select (sprite, sprite.SortingOrder, part.Lift),
    ];

    public void OnDragBegin() => SetLifted(true);

    public void OnDragEnd() => SetLifted(false);

    void SetLifted(bool lifted)
    {
        if (Root.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_ITEM_BAG) return;
        Init();
        foreach (var (sprite, order, lift) in layers!) sprite.SortingOrder = lifted ? (order ?? 0) + lift : order;
        var riders = Root.SceneObject.GetOrAddComponent<Canvas>();
        (riders.OverrideSorting, riders.SortingOrder) = (lifted, LiftOfRiders);
    }
}

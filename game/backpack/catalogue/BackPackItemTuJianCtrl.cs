namespace Zolm.Logic.Ui;

/// <summary>The item catalogue ("TuJian"): a pegboard with every item that passes the filters, each in its true shape.</summary>
public sealed partial class BackPackItemTuJianCtrl : Component
{
    const float CellSize = BackPackItemGeZiCtrl.GeZiSize;

    public Transform scrollContent = null!;
    public SceneObject? bagInternalGeZiBgSceneObject;
    public Transform ScrollViewTransform = null!;
    public Transform HomeBottomButtonsTransform = null!;
    public Button ButtonFilterRefresh = null!;

    /// <summary>What an item hangs on.</summary>
    public SceneObject PegGo = null!;

    public SceneObject NothingFoundGo = null!;

    /// <summary>So much of the way from the scroll view to the bottom buttons is left to other things.</summary>
    public float ReservedHeight = 950;

    CatalogueGrid grid = new();

    /// <summary>What a tap on an item does instead of describing it.</summary>
    public Action<int>? ItemTapped { get; set; }

    /// <summary>The best first, and among equals the bulky ones, so that the small ones fill the gaps.</summary>
    public static void SortBackPackItems(List<BackpackItemConf> items)
    {
        items.Sort((one, other) => Rank(other).CompareTo(Rank(one)));

        static (int, int, int, int) Rank(BackpackItemConf item) =>
            (item.Quality, BackpackItemConfUtil.GetSpriteWidth(item), BackpackItemConfUtil.GetSpriteHeight(item), item.Id);
    }

    /// <summary>Fills the board anew.</summary>
    public void ShowMatchedItems()
    {
        // With its peg gone, an item that is still loading has nowhere to land.
        UiUtil.RemoveAllChildren(scrollContent, immediate: true);
        grid = new();
        var items = FindBackPackItems();
        SortBackPackItems(items);
        foreach (var item in items) PutItem(item);

        scrollContent.SizeDelta = scrollContent.SizeDelta with { Y = CellSize * grid.RowCount };
        scrollContent.AnchoredPosition = scrollContent.AnchoredPosition with { Y = 0 };
        LogUtil.Debug($"=====scrollContent==== {grid.RowCount} => {scrollContent.SizeDelta}");
        NothingFoundGo.SetActive(items.Count == 0);
        if (bagInternalGeZiBgSceneObject == null) return;
        foreach (var cell in grid.TakenCells) Hang(bagInternalGeZiBgSceneObject, cell, $"Cell{cell}").SetAsFirstSibling();
    }

    public void PutItem(BackpackItemConf item)
    {
        if (grid.CalculateInVirtualGeZi(item) is { } anchor) PutItemToGeZi(item, anchor);
    }

    public void PutItemToGeZi(BackpackItemConf item, int index)
    {
        var peg = Hang(PegGo, index, $"Item{item.Id}");
        var size = CellSize * new Vector2(BackpackItemConfUtil.GetSpriteWidth(item), BackpackItemConfUtil.GetSpriteHeight(item));
        peg.Size = size;
        peg.AnchoredPosition += new Vector2(size.X, -size.Y) / 2;
        UiUtil.LoadBackpackItemSpriteForUIDisplay(
            item.Id, peg, visibleInsideMask: true, () => (ItemTapped ?? UiUtil.ShowUIBackPackItemDescription)(item.Id));
    }

    public void AutoAdjustScrollViewSizeY()
    {
        var bottom = ScrollViewTransform.InverseTransformPoint(HomeBottomButtonsTransform.Position);
        ScrollViewTransform.SizeDelta = ScrollViewTransform.SizeDelta with { Y = Math.Abs(bottom.Y) - ReservedHeight };
    }

    protected override void OnWake()
    {
        BindFilters();
        ButtonFilterRefresh.OnTap(ShowMatchedItems);
    }

    protected override void OnEnable() => AutoAdjustScrollViewSizeY();

    protected override void OnStart()
    {
        SetFilterClass(BackpackDataService.HeroInUse is { RoleClass: > 0 } hero ? (RoleClass)hero.RoleClass : roleClass);
        AutoAdjustScrollViewSizeY();
        ShowMatchedItems();
    }

    Transform Hang(SceneObject template, int cell, string name)
    {
        var copy = template.CopyTo(scrollContent, name);
        copy.Transform.AnchoredPosition = CatalogueGrid.CornerOf(cell);
        copy.SetActive(true);
        return copy.Transform;
    }
}

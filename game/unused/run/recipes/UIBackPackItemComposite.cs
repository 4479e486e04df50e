using static ScriptsGame.Util.BackpackItemConfUtil;

namespace Zolm.Logic.Ui;

/// <summary>All items that are made from others, for one class of hero. The shipped items have no recipes, so nothing opens it.</summary>
public sealed class UIBackPackItemComposite : UIPanelLogic
{
    public Transform root = null!;
    public Transform scrollContent = null!;
    public Button ButtonClose = null!;
    public SceneObject HintEmptyGo = null!;

    /// <summary>A tab for each class from the ranger on, which shows its second look while it is chosen.</summary>
    public MultiForOneObject[] ClassTabs = [];

    RoleClass selected = RoleClass.Reaper;
    CatalogueGrid grid = new();

    public static List<BackpackItemConf> FindBackPackCompositeItems(RoleClass roleClass) =>
    [
        .. BackpackItemConfTable.Instance.List.Where(item =>
            item is { Disable: not 1, ComposeByItems: not [] }
            && (item.RoleClassType == (int)RoleClass.Neutral || item.RoleClassType == (int)roleClass)
            && item.ComposeByItems.All(id => BackpackItemConfTable.Instance.GetRecord(id) is { Disable: not 1 })),
    ];

    /// <summary>The rarest kind first, then the best quality, the most types, the largest, the highest id.</summary>
    public static void SortBackPackItems(List<BackpackItemConf> list)
    {
        list.Sort((one, other) => Rank(other).CompareTo(Rank(one)));

        static (int, int, int, int, int) Rank(BackpackItemConf item) => (
            CalculateItemCompositeSortPoint(item), item.Quality, item.Type.Length, GetSpriteWidth(item) * GetSpriteHeight(item),
            item.Id);
    }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        foreach (var (index, tab) in ClassTabs.Index()) tab.GetComponent<Button>()!.OnTap(() => ShowSelectedRoleClass(ClassOfTab(index)));
    }

    public override void OnUIEnable() => PopIn(root);

    public override void OnUIStart() => ShowSelectedRoleClass(selected);

    public RoleClass GetFilterClass() => selected;

    public void ShowSelectedRoleClass(RoleClass roleClass)
    {
        selected = roleClass;
        foreach (var (index, tab) in ClassTabs.Index()) tab.SetObjectIndex(ClassOfTab(index) == roleClass ? 1 : 0);
        ShowMatchedItems();
    }

    public void ShowMatchedItems()
    {
        grid = new();
        UiUtil.RemoveAllChildren(scrollContent, immediate: true);
        var items = FindBackPackCompositeItems(selected);
        SortBackPackItems(items);
        items.ForEach(PutItem);
        scrollContent.Height = grid.RowCount * BackPackItemGeZiCtrl.GeZiSize;
        HintEmptyGo.SetActive(scrollContent.ChildCount == 0);
    }

    public void PutItem(BackpackItemConf itemConf)
    {
        if (grid.CalculateInVirtualGeZi(itemConf) is not { } cell) return;
        var stand = RecipeItems.Show(itemConf, scrollContent);
        stand.AnchorMin = stand.AnchorMax = stand.Pivot = Vector2.UnitY;
        stand.AnchoredPosition = CatalogueGrid.CornerOf(cell);
    }

    static RoleClass ClassOfTab(int index) => RoleClass.Ranger + index;
}

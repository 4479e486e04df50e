namespace Zolm.Logic.Ui;

/// <summary>One cell of a board. It stands on the cell's contact object and colours the cell by what lies over it.</summary>
public sealed partial class BackPackBackGroundGeZiCtrl : Component, SpriteCollisionChangedEvent
{
    public SceneObject bgRed = null!;
    public SceneObject bgGeZiTakeUpOk = null!;
    public SceneObject bgGreenForItem = null!;
    public int geZiIndex;

    /// <summary>The angle at which the item that this cell was found for is to be put.</summary>
    public int putJiaoDuTempVal;

    public SceneObject? starDarkGo;
    public SceneObject? starRectDarkGo;
    public SceneObject? starLightGo;
    public SceneObject? starRectLightGo;
    public SceneObject? decorationDotLeftUpGo;
    public SceneObject? decorationDotLeftDownGo;
    public SceneObject? decorationDotRightUpGo;
    public SceneObject? decorationDotRightDownGo;

    BackPackGeZiManager? board;
    BackPackItemGeZiCtrl? awaitedItem;

    public int bagColliderCount { get; private set; }

    /// <summary>A gem in a socket is part of its host, and does not count.</summary>
    public int itemColliderCount { get; private set; }

    public BBackpackGroundGeZiAdvCtrl AdvCtrl => Root.GetComponent<BBackpackGroundGeZiAdvCtrl>()!;

    public Transform Root => Transform.Parent!;

    public int X => BackPackGeZiManager.GetBagX(geZiIndex);

    public int Y => BackPackGeZiManager.GetBagY(geZiIndex);

    public Vector2 Point => new(X, Y);

    /// <summary>A cell that waits for its advert is not.</summary>
    public bool IsOpen => SceneObject.ActiveSelf && Root.SceneObject.ActiveSelf;

    public bool IsRed => bgRed.ActiveSelf;

    public bool IsGreen => bgGreenForItem.ActiveSelf;

    public ContactMap Contacts => GetSpriteDragClick().GetCollisionSceneObjects();

    /// <summary>An item is flying here.</summary>
    internal bool IsReserved => awaitedItem != null && awaitedItem.Flight.IsOn && awaitedItem.Root.Parent == board?.allItemsParentTransform;

    public SpriteDragClick GetSpriteDragClick() => GetComponent<SpriteDragClick>()!;

    /// <summary>Green where the dragged item would come to lie, red all over another that would have to make room.</summary>
    public void OnCollisionChangedEvent(ContactMap contacts)
    {
        CalculateCollidersCount(contacts);
        var isTouched = board?.DraggedItem is { } dragged && contacts.ContainsKey(dragged.SceneObject.InstanceId);
        var isDropped = isTouched && board!.CellsOfDrop.Contains(this);
        var others = itemColliderCount - (isTouched ? 1 : 0);
        var joins = isDropped && others == 1 && board!.DropTarget.Other != null;
        var isLeft = board?.Leaving.Cells.Contains(this) ?? false;
        SetGeZiState(
            takeUpAble: isDropped ? others == 0 && bagColliderCount > 0 : others == 1 && !isLeft,
            greenAble: isDropped && (others == 0 || joins),
            redAble: others >= 2 || isLeft);
    }

    public void CalculateCollidersCount(ContactMap contacts)
    {
        bagColliderCount = contacts.CountTagged(BackPackItemGeZiCtrl.TAG_ITEM_BAG);
        itemColliderCount = contacts.CountTagged(BackPackItemGeZiCtrl.TAG_ITEM_ITEMS);
    }

    public void SetGeZiState(bool takeUpAble, bool greenAble, bool redAble)
    {
        bgGeZiTakeUpOk.SetActive(takeUpAble);
        bgGreenForItem.SetActive(greenAble);
        bgRed.SetActive(redAble);
    }

    /// <summary>The id is that of a sprite object; with 0, every bag is another.</summary>
    public bool HasOtherBagOnThisGeZi(int myBagInstanceId) =>
        Contacts.Any(contact => contact.Key != myBagInstanceId && contact.Value.Tag == BackPackItemGeZiCtrl.TAG_ITEM_BAG);

    public bool HasOtherItemOnThisGeZi(int myItemInstanceId) => GetOtherNotBagItemOnThisGeZi(myItemInstanceId) != null;

    public BackPackItemGeZiCtrl? GetOtherNotBagItemOnThisGeZi(int myItemInstanceId) => Contacts.FirstItemBut(myItemInstanceId);

    internal void Refresh() => OnCollisionChangedEvent(Contacts);

    internal void Reserve(BackPackItemGeZiCtrl item) => awaitedItem = item;

    internal void ForgetContacts()
    {
        Contacts.Clear();
        Refresh();
    }

    internal void HideStars()
    {
        foreach (var star in (ReadOnlySpan<SceneObject?>)[starDarkGo, starRectDarkGo, starLightGo, starRectLightGo]) star?.SetActive(false);
    }

    protected override void OnWake()
    {
        board = GetComponentInParent<BackPackGeZiManager>();
        GetSpriteDragClick().SetBackPackGeZiManager(board);
        GetSpriteDragClick().SetSpriteCollisionChangedEvent(this);
    }

    // A cell that closed under a dragged item would open again in its old colour.
    protected override void OnEnable() => Refresh();
}

using CellList = System.Collections.Generic.List<Zolm.Logic.Ui.BackPackBackGroundGeZiCtrl>;

namespace Zolm.Logic.Ui;

public sealed partial class BackPackGeZiManager
{
    public SceneObject? GetClickedItemSceneObject() => clickedRoot.OrNull();

    public BackPackItemGeZiCtrl? GetClickedBackPackItemGeZiCtrl() => clickedItem.OrNull();

    public bool IsDraggingItem() => draggedRoot != null;

    public bool IsSceneObjectAsDraggingOne(SceneObject? go) => IsDraggingItem() && go == draggedRoot;

    public int GetDraggingItemObjectId() => DraggedItem?.GetProtoBackpackItem()?.ObjectId ?? -1;

    public int GetDraggingItemSceneObjectId() => draggedRoot.OrNull()?.InstanceId ?? 0;

    public bool IsDraggingBagItem() => draggedRoot.OrNull()?.Tag == BackPackItemGeZiCtrl.TAG_ITEM_BAG;

    public bool IsDraggingNotBagItem() => draggedRoot.OrNull()?.Tag == BackPackItemGeZiCtrl.TAG_ITEM_ITEMS;

    public bool IsDraggingGemstone() => DraggedItem?.IsGemStone() ?? false;

    public bool IsItemAsClickedOrDragging(BackPackItemGeZiCtrl itemGeZiCtrl) => itemGeZiCtrl == clickedItem || itemGeZiCtrl == DraggedItem;

    public void RefreshAllGeZiStateOnDragBegin() => RefreshCells();

    public void RemoveColliderInfo(int geZiColliderSceneObjectId, int removedSceneObjectId) =>
        contactsOfCells.GetValueOrDefault(geZiColliderSceneObjectId)?.ForgetContact(removedSceneObjectId);

    public static int CalculateColliderNumber(ContactMap contacts, bool isBagItem) =>
        contacts.CountTagged(isBagItem ? BackPackItemGeZiCtrl.TAG_ITEM_BAG : BackPackItemGeZiCtrl.TAG_ITEM_ITEMS);

    public static bool IsAbleToPutItemInFreeEmptyBagByColliders(ContactMap contacts) => CalculateColliderNumber(contacts, false) == 0;

    public bool IsGeZiOnlyHaveItemMeCollider(int geZiColliderSceneObjectId, int itemSceneObjectId) =>
        GetBackPackBackGroundGeZiCtrl(geZiColliderSceneObjectId) is { } cell
        && IsGeZiOnlyHaveItemMeColliderAndOneBag(cell.Contacts, itemSceneObjectId);

    /// <summary>Whether the item lies here on exactly one bag; other items don't matter.</summary>
    public static bool IsGeZiOnlyHaveItemMeColliderAndOneBag(ContactMap contacts, int itemSceneObjectId) =>
        CalculateColliderNumber(contacts, true) == 1
        && contacts.GetValueOrDefault(itemSceneObjectId).OrNull()?.Tag == BackPackItemGeZiCtrl.TAG_ITEM_ITEMS;

    /// <summary>Whether all the offsets, seen from a cell, are cells of the list.</summary>
    public bool IsAbleToPut(List<Vector2> xyOffSetList, BackPackBackGroundGeZiCtrl geZiCtrl, CellList freeGeZiList) =>
        Search.Fits(xyOffSetList, geZiCtrl.Point, freeGeZiList, onlyGreen: false);

    public bool IsAbleToPut(bool onlyGreen, List<Vector2> xyOffSetList, BackPackBackGroundGeZiCtrl geZiCtrl, CellList freeGeZiList) =>
        Search.Fits(xyOffSetList, geZiCtrl.Point, freeGeZiList, onlyGreen);

    /// <summary>The open cells that no item lies on or flies to.</summary>
    public CellList FindEmptyBagGeZiList() => Search.CellsFreeFor(null);

    /// <summary>The cells, open or not, that no bag lies on.</summary>
    public CellList FindAllAbleToPutBagGeZiList() => cells.FindAll(cell => CalculateColliderNumber(cell.Contacts, true) == 0);

    public void SortGeZiListByNearToCenterPos(CellList? list) => Search.SortFromMiddle(list ?? []);
}

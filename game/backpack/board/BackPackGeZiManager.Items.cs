using CellList = System.Collections.Generic.List<Zolm.Logic.Ui.BackPackBackGroundGeZiCtrl>;

namespace Zolm.Logic.Ui;

// The item in the hand, what lies on which cell, and putting items down.
public sealed partial class BackPackGeZiManager
{
    const float FlySeconds = .25f;

    /// <summary>Only what lies in <c>unused/</c> asks for these.</summary>
    SceneObject? clickedRoot, draggedRoot;

    BackPackItemGeZiCtrl? clickedItem, draggedItem;

    internal BackPackItemGeZiCtrl? DraggedItem => draggedItem.OrNull();

    /// <summary>Where the dragged item would end up.</summary>
    internal DropTarget DropTarget { get; private set; }

    /// <summary>The cells that it would lie on then.</summary>
    internal CellList CellsOfDrop { get; private set; } = [];

    internal LeavingItems Leaving { get; } = new();

    PlacementSearch Search => field ??= new(this);

    /// <summary>Marks the item that a press has picked, or with none lets go of it.</summary>
    public void SetClickedItemSceneObject(SceneObject? go, BackPackItemGeZiCtrl? clickedItemGeZiCtrl)
    {
        clickedItem.OrNull()?.RevokeSpriteClickedColorChangeEffect();
        (clickedRoot, clickedItem) = (go, clickedItemGeZiCtrl);
        clickedItem?.ShowSpriteClickedColorChangeEffect();
    }

    public void SetDraggingItemSceneObject(SceneObject? go, BackPackItemGeZiCtrl? draggingItemGeZiCtrl) =>
        (draggedRoot, draggedItem) = (go, draggingItemGeZiCtrl);

    public void UpdateMouseDragEffectToPos(Vector3 pos) => mouseDragEffect?.Transform.Position = pos;

    public void SetMouseDragEffectShowState(bool show) => mouseDragEffect?.SetActive(show);

    public void SetBackpackItemParentAsDefaultRoot(Transform itemRootTransform, bool worldPosStay) =>
        itemRootTransform.SetParent(allItemsParentTransform, worldPosStay);

    /// <summary>Shows or hides the gem sockets of all items on the board and in the box.</summary>
    public void SetAllItemsQianRuKongsShowState(bool show)
    {
        BackPackGeZiUtil.SetAllItemsQianRuKongsShowState(allItemsParentTransform, show);
        if (BackPackDragRangeManager.GetInstance() is { } box)
            BackPackGeZiUtil.SetAllItemsQianRuKongsShowState(box.ScrollContentChuWuXiang, show);
    }

    /// <summary>
    /// Brings the contacts and the cells' colours up to date now. Whatever moves an item calls this, so that nobody decides by the
    /// last fixed step: a quick flick or a second put would come before the next one.
    /// </summary>
    public void RefreshCells()
    {
        Contacts.Step();
        DropTarget = DraggedItem is { } item ? DropTarget.Of(item) : default;
        CellsOfDrop = DraggedItem == null ? [] : CellsUnder(DraggedItem, DropTarget);
        Leaving.Show(DropTarget.Corner == null ? [] : ItemsOn(CellsOfDrop));
        foreach (var cell in cells)
            if (cell.IsOpen) cell.Refresh();
    }

    public void OnDragEventEnd()
    {
        SetAllItemsQianRuKongsShowState(false);
        RefreshCells();
    }

    public bool HasRedConflictGeZis() => cells.Exists(cell => cell.IsOpen && cell.IsRed);

    public void ForceClearAllBackGroundGeZisColliderData()
    {
        foreach (var cell in cells) cell.ForgetContacts();
        HideAllBackGroundGeZiStars();
    }

    public static bool hasGeZiInList(CellList freeGeZiList, int geZiIndex, bool onlyGreen)
    {
        foreach (var cell in freeGeZiList)
            if (cell.geZiIndex == geZiIndex && (cell.IsGreen || !onlyGreen)) return true;
        return false;
    }

    /// <summary>The cell for the item's upper left corner so that it lies on the given cells only, or none.</summary>
    public BackPackBackGroundGeZiCtrl? FindGeZiToAbleToPutInForItem(
        BackPackItemGeZiCtrl bagItem, CellList geZiListToCheck, bool onlyGreen) => Search.AmongCells(bagItem, geZiListToCheck, onlyGreen);

    /// <summary>The free place for the item that is nearest to the middle, or none.</summary>
    public BackPackBackGroundGeZiCtrl? FindFreeGeZiToAutoPutInForItem(BackPackItemGeZiCtrl bagItem) => Search.FreePlace(bagItem);

    /// <summary>The first of the listed cells that an item lies on, or -1.</summary>
    public int FindOneGeZiWithNotBagItem(IEnumerable<int>? geziList) =>
        (geziList ?? []).FirstOrDefault(index => GetBackGroundGeZiCtrl(index, false)?.HasOtherItemOnThisGeZi(0) == true, -1);

    /// <summary>The upper left corner of the cells that the record covers.</summary>
    public static int CalculatePosIndexByTakeUpGeZis(ProtoBackpackItem backpackItem) => backpackItem.TakeUpGeZi is { Count: > 0 } covered
        ? CalculatePosIndex(covered.Min(GetBagX), covered.Max(GetBagY))
        : backpackItem.SpaceIndex;

    /// <summary>The middle of the nearest open cell; given an item, one without another of its kind comes first.</summary>
    public Vector3 GetNearestGeZiPos(Vector3 pos, BackpackItemConf? itemConf = null, int id = 0)
    {
        return (Search.Nearest(pos, IsFree) ?? GetNearestGeZiPosCtrl(pos))?.Root.Position ?? default;

        bool IsFree(BackPackBackGroundGeZiCtrl cell) =>
            itemConf == null || !(BackpackItemConfUtil.IsBag(itemConf) ? cell.HasOtherBagOnThisGeZi(id) : cell.HasOtherItemOnThisGeZi(id));
    }

    public BackPackBackGroundGeZiCtrl? GetNearestGeZiPosCtrl(Vector3 pos) => Search.Nearest(pos, _ => true);

    /// <summary>Puts the item on free cells near the middle. If there are none, it stays where it is.</summary>
    public bool TryAutoPutItemInBag(SceneObject go, BackPackItemGeZiCtrl bagItem, bool showPutFlyEffect)
    {
        if (FindFreeGeZiToAutoPutInForItem(bagItem) is not { } cell) return false;
        SetBackpackItemParentAsDefaultRoot(go.Transform, worldPosStay: true);
        PutBackBackItemToGeZiIndex(cell, bagItem, cell.putJiaoDuTempVal, showPutFlyEffect);
        return true;
    }

    public void PutItemInBagBySelectedGeZi(BackPackItemGeZiCtrl bagItem, BackPackBackGroundGeZiCtrl putToGeZiCtrl) =>
        PutBackBackItemToGeZiIndex(putToGeZiCtrl, bagItem, putToGeZiCtrl.putJiaoDuTempVal, showPutFlyEffect: false);

    /// <summary>Puts the item where its record says, if that cell is open.</summary>
    public void PutBackBackItemToGeZiIndex(BackPackItemGeZiCtrl bagItem, ProtoBackpackItem backpackItem) => PutBackBackItemToGeZiIndex(
        GetBackGroundGeZiCtrl(CalculatePosIndexByTakeUpGeZis(backpackItem), true), bagItem, backpackItem.Rotation, showPutFlyEffect: false);

    /// <summary>Lays the item, turned clockwise by the angle, with its upper left corner on the cell.</summary>
    public void PutBackBackItemToGeZiIndex(
        BackPackBackGroundGeZiCtrl? putToGeZiCtrl, BackPackItemGeZiCtrl bagItem, int putJiaoDu, bool showPutFlyEffect)
    {
        if (putToGeZiCtrl == null) return;
        bagItem.MoveUnder(allItemsParentTransform);
        bagItem.Angle = putJiaoDu;
        var fromCorner = (bagItem.Root.Size - new Vector2(BackPackItemGeZiCtrl.GeZiSize)) / new Vector2(2, -2);
        var target = allItemsParentTransform.InverseTransformPoint(putToGeZiCtrl.Root.Position) + new Vector3(fromCorner, 0);
        if (showPutFlyEffect)
        {
            foreach (var cell in Search.Under(bagItem, putToGeZiCtrl)) cell.Reserve(bagItem);
            bagItem.Flight.Start(target, toScale: 1, FlySeconds, delay: 0, ItemEffectsCtrl, () => Receive(bagItem));
        }
        else (bagItem.Root.LocalPosition, bagItem.Pulse.RestScale) = (target, 1);
        RefreshCells();
    }

    /// <summary>Moves the first item on the listed cells to a cell and an angle, as the guide needs it.</summary>
    public void ForceGeZiItemToSpaceIndexAndJiaoDu(IEnumerable<int>? geziList, IReadOnlyList<int> posAndJiaoDu)
    {
        if (GetBackGroundGeZiCtrl(FindOneGeZiWithNotBagItem(geziList), false)?.GetOtherNotBagItemOnThisGeZi(0) is { } item)
            PutBackBackItemToGeZiIndex(GetBackGroundGeZiCtrl(posAndJiaoDu[0], true), item, posAndJiaoDu[1], showPutFlyEffect: false);
        else LogUtil.Error("Not found gezi list item to ctrl!!!");
    }

    /// <summary>An item has come onto the board by itself. Its cells may have been taken or closed meanwhile; then it gives way.</summary>
    internal void Receive(BackPackItemGeZiCtrl item)
    {
        RefreshCells();
        var covered = item.CoveredCells();
        if (covered.Count < item.Footprint.Count || covered.Exists(cell => cell.IsRed)) item.FlyToStorage();
        GetPanelBackPackBuJuCtrl()?.OnItemsChanged();
    }

    /// <summary>The cells that an item would lie on, by itself or as a part of another.</summary>
    CellList CellsUnder(BackPackItemGeZiCtrl item, DropTarget target) =>
        target.Other?.CoveredCells() ?? (target.Corner is { } corner ? [.. Search.Under(item, corner)] : []);

    List<BackPackItemGeZiCtrl> ItemsOn(CellList cells)
    {
        var draggedId = DraggedItem!.SceneObject.InstanceId;
        return [.. cells.Select(cell => cell.GetOtherNotBagItemOnThisGeZi(draggedId)).OfType<BackPackItemGeZiCtrl>().Distinct()];
    }

    /// <summary>Ends every drag and flight on the board, and answers the items that then lie on it.</summary>
    List<BackPackItemGeZiCtrl> BringItemsToRest()
    {
        var items = allItemsParentTransform.Children.Select(BackPackItemGeZiCtrl.On).OfType<BackPackItemGeZiCtrl>().ToList();
        foreach (var item in items) item.ComeToRest();
        return items.FindAll(item => item.Place == ItemPlace.Board);
    }
}

namespace Zolm.Logic.Ui;

/// <summary>The area that a dragged item can't leave, and the storage box ("ChuWuXiang") in it.</summary>
public sealed partial class BackPackDragRangeManager : Component
{
    static readonly PerWorld<BackPackDragRangeManager?> Instance = new();

    public Transform DragRangeRect = null!;

    /// <summary>The parent of the items in the box, with a <see cref="StorageShelf"/>.</summary>
    public Transform ScrollContentChuWuXiang = null!;

    /// <summary>Whether an item that is dropped over the box goes into it.</summary>
    public bool AutoPutStorageItemInCenter = true;

    internal StorageShelf Shelf => ScrollContentChuWuXiang.GetComponent<StorageShelf>()!;

    public static BackPackDragRangeManager? GetInstance() => Instance.Value.OrNull();

    public static void DoDragRangeLimit(Transform rect) => GetInstance()?.DragRangeLimit(rect);

    /// <summary>Puts an item into the middle of the box; with a board to lend it a trail, it can fly there.</summary>
    public static void PutItemToStorageScrollContentSpace(
        Transform itemRoot, BackPackGeZiManager? board, bool showFlyEffect, float flyTime, float delay = 0)
    {
        if (GetInstance() is not { } box || BackPackItemGeZiCtrl.On(itemRoot) is not { } item) return;
        var shelf = box.Shelf;
        if (!showFlyEffect || board == null)
        {
            Land(shelf.Count / 2);
            return;
        }

        item.MoveUnder(box.DragRangeRect);
        var middleOfView = box.DragRangeRect.InverseTransformPoint(shelf.Transform.Parent!.Position);
        item.Flight.Start(middleOfView, shelf.ScaleOf(item), flyTime, delay, board.ItemEffectsCtrl,
            () => Land((shelf.Count + 1) / 2));
        board.RefreshCells();

        void Land(int index)
        {
            shelf.Take(item, index);
            item.GetBackPackGeZiManager()?.GetPanelBackPackBuJuCtrl()?.OnItemsChanged();
        }
    }

    public void DragRangeLimit(Transform rect) => UiUtil.KeepInside(rect, DragRangeRect);

    protected override void OnWake() => Instance.Value = this;
}

namespace ScriptsGame.Util;

sealed partial class ItemMaker
{
    const float BoughtShowSeconds = .2f;

    /// <summary>The item shows for a moment where it was bought, then looks for a place.</summary>
    public void TakeBought(ProtoBackpackItem record, Transform root)
    {
        var item = BackPackItemGeZiCtrl.On(root)!;
        item.MoveUnder(BackPackDragRangeManager.GetInstance()?.DragRangeRect ?? Board.allItemsParentTransform);
        Adopt(item, record);
        item.Flight.Start(root.LocalPosition, item.Pulse.RestScale, BoughtShowSeconds, delay: 0, Board.ItemEffectsCtrl, () =>
        {
            if (Board.TryAutoPutItemInBag(root.SceneObject, item, showPutFlyEffect: true)) panel.StartTask(SyncOnceLanded(item));
            else BackPackDragRangeManager.PutItemToStorageScrollContentSpace(root, Board, showFlyEffect: false, FlySeconds);
            PanelBackPackBuJuCtrl.SetZhenRongChangedLatestTimeNow();
        });
    }

    IEnumerator SyncOnceLanded(BackPackItemGeZiCtrl item)
    {
        yield return new WaitUntil(() => item == null || !item.Flight.IsOn);
        if (item != null) panel.ForceSyncBuZhenItemToServer(item);
    }

    /// <summary>From its cell it flies into the box or, if asked and there is room, to another place on the board.</summary>
    public void MakeOnCellToMove(ProtoBackpackItem record, bool triesBoard) => Make(record, item =>
    {
        Board.PutBackBackItemToGeZiIndex(item, record);
        if (!triesBoard || !Board.TryAutoPutItemInBag(item.Root.SceneObject, item, showPutFlyEffect: true)) FlyToStorage(item);
    });
}

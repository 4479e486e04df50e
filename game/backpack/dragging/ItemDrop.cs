namespace Zolm.Logic.Ui;

/// <summary>Decides where a dropped item ends up: merged, in a socket, in the box or on cells.</summary>
static class ItemDrop
{
    const float FlightHeadStart = .1f;

    public static IEnumerator Snap(BackPackItemGeZiCtrl item, ContactMap contacts, ItemOrigin origin)
    {
        var board = item.GetBackPackGeZiManager()!;
        var target = DropTarget.Of(item, contacts);
        board.HideAllBackGroundGeZiStars();
        if (target.Partner is { } partner && board.GetPanelBackPackBuJuCtrl() is { } panel)
        {
            item.MarkForMerge();
            partner.MarkForMerge();
            panel.AutoHeChengItemsForNextLevel(partner, item);
        }
        else if (target.Socket is { } socket) SetIntoSocket(item, socket, origin);
        else if (target.IsOverStorage && BackPackDragRangeManager.GetInstance() is { } box) PutIntoBox(item, box);
        else if (!TryCells(item, board))
        {
            item.FlyToStorage();
            yield return new WaitForSeconds(FlightHeadStart);
        }
    }

    // A gem that is in the way takes the place that the dropped one came from.
    static void SetIntoSocket(BackPackItemGeZiCtrl gem, Transform socket, ItemOrigin origin)
    {
        var before = BackPackItemGeZiCtrl.On(socket);
        gem.SetIntoSocket(socket);
        if (before != null) origin.Receive(before);
    }

    static void PutIntoBox(BackPackItemGeZiCtrl item, BackPackDragRangeManager box)
    {
        if (!box.AutoPutStorageItemInCenter) return;
        var isGuided = BWar.Instance.BattleRoundHome.OrNull()?.IsNeedToGuideNewUserBattle() ?? false;
        box.Shelf.Take(item, isGuided ? 0 : box.Shelf.IndexAt(item.Root.Position));
    }

    static bool TryCells(BackPackItemGeZiCtrl item, BackPackGeZiManager board)
    {
        var cells = item.CoveredCells();
        if (cells.Count < item.takeUpCollisionGeZiCount) return false;
        var corner = board.FindGeZiToAbleToPutInForItem(item, cells, onlyGreen: true)
            ?? board.FindGeZiToAbleToPutInForItem(item, cells, onlyGreen: false)
            ?? (item.takeUpCollisionGeZiCount <= 0 ? NearestCorner(item, board) : null);
        if (corner != null) board.PutItemInBagBySelectedGeZi(item, corner);
        return corner != null;
    }

    // For an item whose template asks for no cells under it: it is laid down wherever it is dropped.
    static BackPackBackGroundGeZiCtrl? NearestCorner(BackPackItemGeZiCtrl item, BackPackGeZiManager board)
    {
        var cells = new Vector3(-BackPackItemGeZiCtrl.GetSubGeZiCount(item.width), BackPackItemGeZiCtrl.GetSubGeZiCount(item.height), 0);
        var corner = item.Root.TransformPoint(cells * BackPackItemGeZiCtrl.GeZiSize);
        var nearest = board.GetNearestGeZiPos(corner, GuideGate.IsGuiding ? item.Row : null, item.SceneObject.InstanceId);
        return board.GetNearestGeZiPosCtrl(nearest);
    }
}

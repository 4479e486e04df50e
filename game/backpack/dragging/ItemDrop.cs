namespace Zolm.Logic.Ui;

/// <summary>Puts a dropped item where its <see cref="DropTarget"/> says.</summary>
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
        else if (target.IsBack || !board.Leaving.AreForeseen(item)) origin.Receive(item);
        else if (target.Corner is { } corner) board.PutItemInBagBySelectedGeZi(item, corner);
        else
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
        if (gem.Host is not { Place: ItemPlace.Board }) return;
        if (gem.GetBackPackGeZiManager()?.GetPanelBackPackBuJuCtrl() is not { } panel || gem.Row is not { } row) return;
        var gains = row.EquipedAddAttr.Select(bonus => $"<picture={bonus.Attr:D}>{AttributeFormats.Gain(bonus.Attr, bonus.Value)}");
        panel.GemHintCtrl.TextVal.Text = string.Join("  ", gains);
        panel.GemHintCtrl.ShowHintMaxLevel(gem.Root.TransformPoint(new Vector3(0, gem.Root.Height / 2, 0)));
    }

    static void PutIntoBox(BackPackItemGeZiCtrl item, BackPackDragRangeManager box)
    {
        if (!box.AutoPutStorageItemInCenter) return;
        var isGuided = BWar.Instance.BattleRoundHome.OrNull()?.Guide.IsDue ?? false;
        box.Shelf.Take(item, isGuided ? 0 : box.Shelf.IndexAt(item.Root.Position));
    }
}

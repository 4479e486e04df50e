using Cell = Zolm.Logic.Ui.BackPackBackGroundGeZiCtrl;

namespace Zolm.Logic.Ui;

/// <summary>
/// What would become of an item if it were dropped where it is held. The drop asks, and so do the cells' colours and the totals, so
/// that none of them promises what another won't do. Of these, the first that is there wins; without any, it flies into the box.
/// </summary>
/// <param name="Partner">An equal item to merge with. For a gem, it can also be the one that is set in an item under it.</param>
/// <param name="Socket">For a gem: the socket that it touches, empty or not, or else the nearest empty one of an item under it.</param>
/// <param name="IsOverStorage">It touches the box.</param>
/// <param name="Corner">The cell for its upper left corner.</param>
/// <param name="IsBack">It is a gem over an item that holds another one, and goes back to where it came from.</param>
readonly record struct DropTarget(
    BackPackItemGeZiCtrl? Partner, Transform? Socket, bool IsOverStorage, Cell? Corner = null, bool IsBack = false)
{
    /// <summary>The item that it would become a part of.</summary>
    public BackPackItemGeZiCtrl? Other =>
        Partner?.Host ?? Partner ?? (Socket?.Parent is { } root ? BackPackItemGeZiCtrl.On(root) : null);

    public static DropTarget Of(BackPackItemGeZiCtrl item) => Of(item, item.GetSpriteDragClick().GetCollisionSceneObjects());

    public static DropTarget Of(BackPackItemGeZiCtrl item, ContactMap contacts)
    {
        BackPackItemGeZiCtrl? partner = null, twinInSocket = null;
        Transform? touchedSocket = null, nearSocket = null;
        var (isOverStorage, isOverHost) = (false, false);
        foreach (var contact in contacts.Values)
        {
            switch (contact.Tag)
            {
                case BackPackItemGeZiCtrl.TAG_SHOP_OR_REPO:
                    isOverStorage = true;
                    break;
                case BackPackItemGeZiCtrl.TAG_XIANGQIANKONG when contact.Transform.Parent is { } touched:
                    if (CanHold(BackPackItemGeZiCtrl.On(touched.Parent!)!, item)) touchedSocket ??= touched;
                    break;
                case BackPackItemGeZiCtrl.TAG_ITEM_ITEMS when contact.GetComponent<BackPackItemGeZiCtrl>() is { } other:
                    if (item.MergesWith(other)) partner ??= other;
                    if (!CanHold(other, item)) break;
                    nearSocket ??= BackPackGeZiUtil.NearestEmptySocket(other.Root, item.Root.Position);
                    var gems = BackPackGeZiUtil.GemsIn(other.Root);
                    twinInSocket ??= gems.Find(item.MergesWith);
                    isOverHost |= gems.Count > 0;
                    break;
            }
        }
        var socket = touchedSocket ?? nearSocket;
        var target = new DropTarget(partner ?? (socket == null ? twinInSocket : null), socket, isOverStorage);
        if (target != default) return target;
        var corner = FindCorner(item, mayPush: !isOverHost);
        return new(null, null, false, corner, IsBack: isOverHost && corner == null);
    }

    // An item that isn't the player's yet would take the gem along when the box is cleared.
    static bool CanHold(BackPackItemGeZiCtrl host, BackPackItemGeZiCtrl gem) =>
        gem.IsGemStone() && !host.AwaitsAdvert && host.Place != ItemPlace.Nowhere;

    // It pushes others away only where it finds no room between them.
    static Cell? FindCorner(BackPackItemGeZiCtrl item, bool mayPush)
    {
        if (item.GetBackPackGeZiManager() is not { } board) return null;
        var cells = item.CoveredCells();
        if (cells.Count < item.takeUpCollisionGeZiCount) return null;
        var free = cells.FindAll(cell => !cell.HasOtherItemOnThisGeZi(item.SceneObject.InstanceId));
        return board.FindGeZiToAbleToPutInForItem(item, free, onlyGreen: false)
            ?? (mayPush ? board.FindGeZiToAbleToPutInForItem(item, cells, onlyGreen: false) : null)
            ?? (item.takeUpCollisionGeZiCount <= 0 ? NearestCorner(item, board) : null);
    }

    // For an item whose template asks for no cells under it: it is laid down wherever it is dropped.
    static Cell? NearestCorner(BackPackItemGeZiCtrl item, BackPackGeZiManager board)
    {
        var cells = new Vector3(-BackPackItemGeZiCtrl.GetSubGeZiCount(item.width), BackPackItemGeZiCtrl.GetSubGeZiCount(item.height), 0);
        var corner = item.Root.TransformPoint(cells * BackPackItemGeZiCtrl.GeZiSize);
        var nearest = board.GetNearestGeZiPos(corner, GuideGate.IsGuiding ? item.Row : null, item.SceneObject.InstanceId);
        return board.GetNearestGeZiPosCtrl(nearest);
    }
}

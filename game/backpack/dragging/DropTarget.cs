namespace Zolm.Logic.Ui;

/// <summary>What a dragged item would be dropped on, other than cells. Of these three, the first that is there wins.</summary>
/// <param name="Partner">An equal item to merge with.</param>
/// <param name="Socket">For a gem: the socket that it touches, empty or not, or else the nearest empty one of an item under it.</param>
/// <param name="IsOverStorage">It touches the box.</param>
readonly record struct DropTarget(BackPackItemGeZiCtrl? Partner, Transform? Socket, bool IsOverStorage)
{
    public static DropTarget Of(BackPackItemGeZiCtrl item) => Of(item, item.GetSpriteDragClick().GetCollisionSceneObjects());

    public static DropTarget Of(BackPackItemGeZiCtrl item, ContactMap contacts)
    {
        BackPackItemGeZiCtrl? partner = null;
        Transform? touchedSocket = null, nearSocket = null;
        var isOverStorage = false;
        foreach (var contact in contacts.Values)
        {
            switch (contact.Tag)
            {
                case BackPackItemGeZiCtrl.TAG_SHOP_OR_REPO:
                    isOverStorage = true;
                    break;
                case BackPackItemGeZiCtrl.TAG_XIANGQIANKONG when contact.Transform.Parent is { } socket:
                    if (CanHold(BackPackItemGeZiCtrl.On(socket.Parent!)!, item)) touchedSocket ??= socket;
                    break;
                case BackPackItemGeZiCtrl.TAG_ITEM_ITEMS when contact.GetComponent<BackPackItemGeZiCtrl>() is { } other:
                    if (item.MergesWith(other)) partner ??= other;
                    if (CanHold(other, item)) nearSocket ??= BackPackGeZiUtil.NearestEmptySocket(other.Root, item.Root.Position);
                    break;
            }
        }
        return new(partner, touchedSocket ?? nearSocket, isOverStorage);
    }

    // An item that isn't the player's yet would take the gem along when the box is cleared.
    static bool CanHold(BackPackItemGeZiCtrl host, BackPackItemGeZiCtrl gem) =>
        gem.IsGemStone() && !host.AwaitsAdvert && host.Place != ItemPlace.Nowhere;
}

namespace Zolm.Logic.Ui;

/// <summary>A place that an item has left, for it or another to take. It is kept in its parent's space, as the panel may slide.</summary>
public readonly record struct ItemOrigin(ItemPlace Place, Transform? Parent, int SiblingIndex, Vector3 LocalPosition, int Angle)
{
    public Vector3 Position => Parent.OrNull()?.TransformPoint(LocalPosition) ?? default;

    /// <summary>Whether an item counts there.</summary>
    public bool IsOnBoard => (Place == ItemPlace.Socket ? BackPackItemGeZiCtrl.On(Parent!.Parent!)?.Place : Place) == ItemPlace.Board;

    public static ItemOrigin Of(BackPackItemGeZiCtrl item) =>
        new(item.Place, item.Root.Parent, item.Root.SiblingIndex, item.Root.LocalPosition, item.Angle);

    /// <summary>Puts an item there. If the place is gone or taken, or was in mid-air, the item flies into the box.</summary>
    public void Receive(BackPackItemGeZiCtrl item)
    {
        switch (Parent == null ? ItemPlace.Nowhere : Place)
        {
            case ItemPlace.Board:
                item.MoveUnder(Parent!);
                (item.Root.LocalPosition, item.Angle, item.Pulse.RestScale) = (LocalPosition, Angle, 1);
                item.GetBackPackGeZiManager()!.Receive(item);
                break;
            case ItemPlace.Storage:
                Parent!.GetComponent<StorageShelf>()!.Take(item, SiblingIndex);
                break;
            case ItemPlace.Socket when BackPackGeZiUtil.IsEmpty(Parent!):
                item.SetIntoSocket(Parent!);
                break;
            default:
                item.FlyToStorage();
                break;
        }
    }
}

namespace Zolm.Logic.Ui;

/// <summary>
/// The gem sockets ("Kong") of backpack items. A socket is a child of the item's root; its first child is its mark "BgKong", and a gem
/// that is set is its second.
/// </summary>
public static partial class BackPackGeZiUtil
{
    /// <summary>Shows or hides the marks of the sockets below an item's root; gems that are set stay as they are.</summary>
    public static void SetBackpackItemQianRuKongsShowState(Transform childOfItem, bool show)
    {
        if (childOfItem.SceneObject.Tag != BackPackItemGeZiCtrl.TAG_ITEM_ITEMS) return;
        foreach (var mark in SocketsOf(childOfItem).Select(socket => socket.Find("BgKong")))
        {
            mark?.GetComponent<SpriteRenderer>()?.Enabled = show;
            mark?.GetComponent<TriggerCollider>()?.Enabled = show;
        }
    }

    public static void SetAllItemsQianRuKongsShowState(Transform allItemsParentTransform, bool show)
    {
        foreach (var root in allItemsParentTransform.Children) SetBackpackItemQianRuKongsShowState(root, show);
    }

    /// <summary>The first empty socket of an item's root.</summary>
    public static Transform? FindAbleToQianRuKong(Transform colliderGoParentTrans) =>
        SocketsOf(colliderGoParentTrans).FirstOrDefault(IsEmpty);

    /// <summary>The socket of that number, counted from 1, if it is empty.</summary>
    public static Transform? FindAbleToQianRuKong(Transform colliderGoParentTrans, int specifiedKongIndex) =>
        SocketsOf(colliderGoParentTrans).ElementAtOrDefault(specifiedKongIndex - 1) is { } socket && IsEmpty(socket) ? socket : null;

    internal static IEnumerable<Transform> SocketsOf(Transform root) => root.Children.Where(IsSocket);

    internal static List<BackPackItemGeZiCtrl> GemsIn(Transform root) =>
        [.. SocketsOf(root).Select(BackPackItemGeZiCtrl.On).OfType<BackPackItemGeZiCtrl>()];

    internal static bool IsEmpty(Transform socket) => socket.ChildCount == 1;

    // A plain loop, as it is asked in every frame of a gem's drag.
    internal static Transform? NearestEmptySocket(Transform root, Vector3 to)
    {
        Transform? nearest = null;
        for (var index = 0; index < root.ChildCount; index++)
        {
            var child = root.GetChild(index);
            if (!IsSocket(child) || !IsEmpty(child)) continue;
            if (nearest == null || Vector3.Distance(child.Position, to) < Vector3.Distance(nearest.Position, to)) nearest = child;
        }
        return nearest;
    }

    static bool IsSocket(Transform child) => child.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_XIANGQIANKONG;
}

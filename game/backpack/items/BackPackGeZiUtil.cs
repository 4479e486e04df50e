namespace Zolm.Logic.Ui;

/// <summary>
/// The gem sockets ("Kong") of backpack items, and the stars around them. A socket is a child of the item's root; its first child is its
/// mark "BgKong", and a gem that is set is its second.
/// </summary>
public static class BackPackGeZiUtil
{
    const string SocketName = "ItemXiangQianKong";

    /// <summary>Switches all colliders in an item's sockets.</summary>
    [Offered]
    public static void SetBackpackItemQianRuKongState(SceneObject go, bool enableQianRu)
    {
        foreach (var socket in go.Transform.Children.Where(child => child.Name.StartsWith(SocketName, StringComparison.Ordinal)))
            foreach (var collider in socket.GetComponentsInChildren<TriggerCollider>(includeInactive: true))
                collider.Enabled = enableQianRu;
    }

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

    /// <summary>Puts a marker on every star of the item.</summary>
    [Offered]
    public static void GenerateItemAroundStars(SceneObject geZiStarItemTemplateGo, BackPackItemGeZiCtrl itemGeZiCtrl, bool hideOnCreate)
    {
        if (itemGeZiCtrl.Row is not { } row || BackpackItemConfUtil.IsBag(row)) return;

        // Stars count from the item's upper left cell, markers from its middle.
        var upperLeft = new Vector2(1 - itemGeZiCtrl.width, itemGeZiCtrl.height - 1) / 2;
        foreach (var entry in BackpackItemConfUtil.GetItemSpriteStarXYs(row.Id).Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            var numbers = entry.Split(',');
            var star = new Vector2(StringUtils.GetInt32(numbers, 0), StringUtils.GetInt32(numbers, 1));
            var at = (upperLeft + star) * BackPackItemGeZiCtrl.GeZiSize;
            var isRect = StringUtils.GetInt32(numbers, 2) == 1;
            CreateStarItemSceneObject(geZiStarItemTemplateGo, itemGeZiCtrl.Root, at.X, at.Y, isRect, hideOnCreate);
        }
    }

    public static void CreateStarItemSceneObject(
        SceneObject template, Transform itemRoot, float x, float y, bool isStarAsRect, bool hideOnCreate)
    {
        var marker = template.CopyTo(itemRoot);
        marker.Transform.AnchoredPosition = new(x, y);
        marker.Transform.Find("RectDark")?.SceneObject.SetActive(isStarAsRect);
        marker.Transform.Find("StarDark")?.SceneObject.SetActive(!isStarAsRect);
        marker.SetActive(!hideOnCreate);
    }

    [Offered]
    public static void SetAllStarsShowHideState(Transform allItemsParentTransform, bool show)
    {
        foreach (var child in allItemsParentTransform.Children)
            if (child.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_STAR) child.SceneObject.SetActive(show);
    }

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

namespace Zolm.Logic.Ui;

public static partial class BackPackGeZiUtil
{
    const string SocketName = "ItemXiangQianKong";

    /// <summary>Switches all colliders in an item's sockets.</summary>
    public static void SetBackpackItemQianRuKongState(SceneObject go, bool enableQianRu)
    {
        foreach (var socket in go.Transform.Children.Where(child => child.Name.StartsWith(SocketName, StringComparison.Ordinal)))
            foreach (var collider in socket.GetComponentsInChildren<TriggerCollider>(includeInactive: true))
                collider.Enabled = enableQianRu;
    }

    /// <summary>Puts a marker on every star of the item.</summary>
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

    public static void SetAllStarsShowHideState(Transform allItemsParentTransform, bool show)
    {
        foreach (var child in allItemsParentTransform.Children)
            if (child.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_STAR) child.SceneObject.SetActive(show);
    }
}

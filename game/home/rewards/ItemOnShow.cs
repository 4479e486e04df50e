namespace Zolm.Logic.Ui;

/// <summary>A backpack item that is shown as a prize.</summary>
static class ItemOnShow
{
    const float CellSize = 200;

    /// <summary>Puts the item under the root, and scales the root until the item fills its rectangle.</summary>
    public static void Put(BackpackItemConf item, Transform root, bool insideMask = false, Action? onTap = null)
    {
        UiUtil.RemoveAllChildren(root, immediate: true);
        root.LocalScale = new Vector3(Math.Min(root.Width / item.SpriteWidth, root.Height / item.SpriteHeight) / CellSize);
        UiUtil.LoadBackpackItemSpriteForUIDisplay(item.Id, root, insideMask, onTap);
    }
}

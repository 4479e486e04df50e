namespace Zolm.Logic.Ui;

/// <summary>Puts a backpack item on show in its true shape, as large as its place allows. A tap describes it, or does as told.</summary>
static class ShownItem
{
    /// <summary>Larger, an item of one cell would outdo those of four.</summary>
    const float LargestScale = .72f;

    public static void Put(int itemId, Transform place, Label? name = null, bool insideMask = false, Action? onTap = null)
    {
        UiUtil.RemoveAllChildren(place, immediate: true);
        name?.Text = BackPackItemDescCtrl.GetItemIconName(itemId);
        if (BackpackItemConfTable.Instance.GetRecord(itemId) is not { } item) return;

        var cells = new Vector2(BackpackItemConfUtil.GetSpriteWidth(item), BackpackItemConfUtil.GetSpriteHeight(item));
        var fit = place.Size / (cells * BackPackItemGeZiCtrl.GeZiSize);
        place.LocalScale = new Vector3(Math.Min(LargestScale, Math.Min(fit.X, fit.Y)));
        UiUtil.LoadBackpackItemSpriteForUIDisplay(itemId, place, insideMask, onTap);
    }
}

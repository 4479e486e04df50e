namespace Zolm.Logic.Ui;

/// <summary>The items of recipes, which are only looked at.</summary>
static class RecipeItems
{
    /// <summary>The rows of those of the items that are in the game.</summary>
    public static List<BackpackItemConf> Enabled(IEnumerable<int>? ids) =>
        [.. (ids ?? []).Select(BackpackItemConfTable.Instance.GetRecord).OfType<BackpackItemConf>().Where(row => row.Disable == 0)];

    public static string Names(string separator, IEnumerable<BackpackItemConf> items) =>
        string.Join(separator, items.Select(item => BackPackItemDescCtrl.GetItemIconName(item.Id)));

    /// <summary>Adds a stand of the item's size at once, so that order and layout don't depend on when the item has loaded.</summary>
    public static Transform Show(BackpackItemConf item, Transform parent)
    {
        var stand = new SceneObject($"Item{item.Id}", parent).Transform;
        var cells = new Vector2(BackpackItemConfUtil.GetSpriteWidth(item), BackpackItemConfUtil.GetSpriteHeight(item));
        stand.Size = cells * BackPackItemGeZiCtrl.GeZiSize;
        var picture = new SceneObject("Picture", stand).AddComponent<Image>();
        UiUtil.LoadBackpackItemSpriteImageOnly(item.Id, picture, stand.Size, autoFitBestLaSheng: false);
        return stand;
    }
}

namespace Zolm.Logic.Ui;

/// <summary>The gem sockets of backpack items.</summary>
public static class BackPackGeZiUtil
{
    /// <summary>Shows or hides the marks of the sockets below an item's root; gems that are set stay as they are.</summary>
    public static void SetBackpackItemQianRuKongsShowState(Transform childOfItem, bool show)
    {
        if (childOfItem.SceneObject.Tag != BackPackItemGeZiCtrl.TAG_ITEM_ITEMS) return;
        foreach (var socket in childOfItem.Children.Where(child => child.SceneObject.Tag == BackPackItemGeZiCtrl.TAG_XIANGQIANKONG))
            socket.Find("BgKong")?.GetComponent<SpriteRenderer>()?.Enabled = show;
    }
}

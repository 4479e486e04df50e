namespace Zolm.Logic.Ui.Battle;

public sealed partial class ItemWithSmallHintCtrl
{
    /// <summary>Without a picture the icon is hidden.</summary>
    public void RefreshContent(Sprite? sprite, string hint)
    {
        Icon.Sprite = sprite;
        Icon.SceneObject.SetActive(sprite != null);
        RefreshContent(hint);
    }
}

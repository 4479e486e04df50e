namespace Zolm.Logic.Ui.Battle;

/// <summary>A picture with a short text.</summary>
public sealed class ItemWithSmallHintCtrl : Component
{
    public Image Icon = null!;
    public Label TextHint = null!;

    /// <summary>Without a picture the icon is hidden.</summary>
    [Offered]
    public void RefreshContent(Sprite? sprite, string hint)
    {
        Icon.Sprite = sprite;
        Icon.SceneObject.SetActive(sprite != null);
        RefreshContent(hint);
    }

    public void RefreshContent(string hint) => TextHint.Text = hint;
}

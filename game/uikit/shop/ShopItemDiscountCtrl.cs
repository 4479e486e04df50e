namespace ScriptsGame.Ui;

/// <summary>The tag that names an offer's discount.</summary>
public sealed class ShopItemDiscountCtrl : Component
{
    public Label TextDiscountData = null!;
    public Transform rootTransform = null!;

    /// <summary>Shows the text, or without one hides the tag.</summary>
    public void SetDiscountData(string? text)
    {
        if (!string.IsNullOrEmpty(text)) TextDiscountData.Text = text;
        rootTransform.SceneObject.SetActive(!string.IsNullOrEmpty(text));
    }
}

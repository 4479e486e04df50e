/*
 * Lists an item's materials as names joined by "+" and as pictures with plus signs between them. A
 * material that is needed twice appears twice.
 */
namespace Zolm.Logic.Ui;

/// <summary>The materials of one item, with a plus between them.</summary>
public sealed class PanelCompositeInfoCtrl : Component
{
    public Transform ScrollContentTransform = null!;
    public Label NeedItemsText = null!;
    public SceneObject HeChengJiaSceneObject = null!;

    /// <returns>Whether there are any.</returns>
    public bool ShowHeChengItemNeedInfo(int itemId)
    {
        // An unknown item yields null here, which Enabled turns into an empty list.
        var materials = RecipeItems.Enabled(BackpackItemConfTable.Instance.GetRecord(itemId)?.ComposeByItems);
        NeedItemsText.Text = RecipeItems.Names("+", materials);
        UiUtil.RemoveAllChildren(ScrollContentTransform, immediate: true);
        foreach (var (index, material) in materials.Index())
        {
            // Put before each material but the first, so three materials get two signs. The copy
            // is switched on in case the template is inactive.
            if (index > 0) HeChengJiaSceneObject.CopyTo(ScrollContentTransform).SetActive(true);
            RecipeItems.Show(material, ScrollContentTransform);
        }
        return materials.Count > 0;
    }
}

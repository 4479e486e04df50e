/*
 * Lists the products of an item as joined names and as pictures, leaving out those not in the
 * game. With no products, both are emptied and the result is false, so a caller can hide the
 * panel.
 */
namespace Zolm.Logic.Ui;

/// <summary>The items that one item is a material for.</summary>
public sealed class PanelAbleToCompositeCtrl : Component
{
    public Transform ScrollContentTransform = null!;
    public Label NeedItemsText = null!;

    /// <returns>Whether there are any.</returns>
    public bool ShowAbleToHeChengToItemsInfo(int itemId)
    {
        var products = RecipeItems.Enabled(BackpackItemConfUtil.GetItemCanComposedToAnotherItems(itemId));
        NeedItemsText.Text = RecipeItems.Names(LanguageTextManager.GetText(LanguageKeysConst.ui_text_recipe_separator) ?? "", products);
        UiUtil.RemoveAllChildren(ScrollContentTransform, immediate: true);
        foreach (var product in products) RecipeItems.Show(product, ScrollContentTransform);
        return products.Count > 0;
    }
}

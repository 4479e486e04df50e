namespace ScriptsGame.Util;

/// <summary>Pops up, over the items of a replayed fight, what they give or that they lack the stamina.</summary>
public sealed class ItemGotAttrSpriteEffectManager : Component
{
    const int MostAtOnce = 40;

    public ItemGotAttrSpriteEffectCtrl EffectTemplateSceneObject = null!;
    public FightAttrPictures AttrPictures = null!;

    // They are this object's children, not the item's: so they stand upright, and over its neighbours.
    readonly List<(Transform Item, ItemGotAttrSpriteEffectCtrl Effect)> shown = [];

    public void ShowAttrChangeEffect(BackpackAttr attr, int changeVal, Transform itemTransformParent)
    {
        if (changeVal == 0 || AttrPictures.Of(attr) is not { } picture || Make(itemTransformParent) is not { } effect) return;
        var number = shown.Count(each => each.Item == itemTransformParent);
        effect.ShowAttrChangeEffect(changeVal, itemTransformParent.Position, picture, number);
    }

    public void ShowStaminaOutOfUsage(Transform itemTransformParent) => Make(itemTransformParent)?.ShowStaminaOutOfUsageEffect();

    ItemGotAttrSpriteEffectCtrl? Make(Transform item)
    {
        shown.RemoveAll(each => each.Effect == null);
        if (shown.Count >= MostAtOnce) return null;
        var effect = EffectTemplateSceneObject.CopyTo(Transform);
        effect.Transform.Position = item.Position;
        effect.SceneObject.SetActive(true);
        shown.Add((item, effect));
        return effect;
    }
}

/*
 * Pops up a short-lived effect on an item for an attribute change or for spent stamina. Both take
 * a fresh copy of one template from MakeOn; a change also needs a picture and a number that tells
 * the copy where to appear. The copies destroy themselves when their animation ends, which lowers
 * the count for later ones.
 */
namespace ScriptsGame.Util;

/// <summary>Shows on an item of a replayed fight what it has just given or taken.</summary>
public sealed partial class ItemGotAttrSpriteEffectManager : Component
{
    public SceneObject EffectTemplateSceneObject = null!;
    public SpriteRenderer SpriteBlind = null!;
    public SpriteRenderer SpriteBlock = null!;
    public SpriteRenderer SpriteCold = null!;
    public SpriteRenderer SpriteEmpower = null!;
    public SpriteRenderer SpriteHeat = null!;
    public SpriteRenderer SpriteLuck = null!;
    public SpriteRenderer SpriteMana = null!;
    public SpriteRenderer SpritePoison = null!;
    public SpriteRenderer SpriteRegeneration = null!;
    public SpriteRenderer SpriteSpikes = null!;
    public SpriteRenderer SpriteVampirism = null!;

    /// <summary>Nothing shows for a change of 0, or for an attribute without a picture. The effects are numbered here.</summary>
    public void ShowChange(BackpackAttr attr, int changeVal, Transform itemTransformParent)
    {
        if (changeVal == 0 || PictureOf(attr) is not { } picture) return;
        // Counted before the new copy is made: with two effects still on the item, this one is
        // number 3. Copies are recognized by the template's name, so renaming one would take it
        // out of the count.
        var number = 1 + itemTransformParent.Children.Count(child => child.Name == EffectTemplateSceneObject.Name);
        MakeOn(itemTransformParent).ShowChange(changeVal, itemTransformParent.Position, picture, number);
    }

    public void ShowStaminaOutOfUsage(Transform itemTransformParent) => MakeOn(itemTransformParent).ShowStaminaOutOfUsageEffect();

    ItemGotAttrSpriteEffectCtrl MakeOn(Transform item)
    {
        var effect = EffectTemplateSceneObject.CopyTo(item).Transform;
        (effect.LocalScale, effect.Position) = (Vector3.One, item.Position);
        // Undoes the item's own turn, so that the text stands upright: an item at 90 degrees gets
        // an effect at -90.
        effect.LocalAngle = -item.LocalAngle;
        return effect.GetComponent<ItemGotAttrSpriteEffectCtrl>()!;
    }

    /// <summary>
    /// A further attribute needs an arm here and a picture; without them ShowChange drops its
    /// changes.
    /// </summary>
    SpriteRenderer? PictureOf(BackpackAttr attr) => attr switch
    {
        BackpackAttr.Empower => SpriteEmpower,
        BackpackAttr.Heat => SpriteHeat,
        BackpackAttr.Luck => SpriteLuck,
        BackpackAttr.Mana => SpriteMana,
        BackpackAttr.Regeneration => SpriteRegeneration,
        BackpackAttr.Spikes => SpriteSpikes,
        BackpackAttr.Vampirism => SpriteVampirism,
        BackpackAttr.Blind => SpriteBlind,
        BackpackAttr.Cold => SpriteCold,
        BackpackAttr.Poison => SpritePoison,
        BackpackAttr.Block => SpriteBlock,
        _ => null,
    };
}

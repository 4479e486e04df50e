/*
 * Makes the effects of a board by copying templates. One-off effects and quality glows go through
 * Spawn, which copies, places and switches on. Potion and card lights are remembered in two
 * dictionaries instead, until the Clear methods empty them: potion objects are parked under their
 * pool transform, card records go back to DataObjectPool. Covers for items are made apart from
 * this and start hidden.
 */
namespace Zolm.Logic.Ui;

/// <summary>The effects of one board. They hang under it, at points of the world; those that play once end by themselves.</summary>
public sealed partial class BackPackItemEffectsCtrl : Component
{
    const int CardRecordsAtFirst = 10;

    public SceneObject spriteLightingTemplateGo = null!;
    public SceneObject spriteGrayTemplateGo = null!;
    public SceneObject potionStarLightEffectGo = null!;
    public SceneObject? playingCardStarLightEffectGo;
    public Transform PoolPotionEffectsTransform = null!;
    public Transform? PoolPlayingCardEffectsTransform;
    public SceneObject itemNewEffectGo = null!;
    public SceneObject itemDisappearEffectGo = null!;
    public SceneObject itemActivatedEffectInShopGo = null!;
    public SceneObject itemPutDownEffectGo = null!;
    public SceneObject itemFlyEffectGo = null!;
    public SceneObject mergeMaxLevelEffectGo = null!;
    public SceneObject? effectItemPurpleQuality;
    public SceneObject? effectItemYellowQuality;

    readonly Dictionary<int, (SceneObject Effect, int LitBy)> potionLights = [];
    readonly Dictionary<int, PlayingCardStarLightInfoData> cardLights = [];

    /// <summary>Gives an item's picture the glow of its quality, unless it has one.</summary>
    public void ShowBackpackItemQualityEffect(int itemId, Transform parent)
    {
        // An unknown item gives null, which matches neither quality and so ends in no glow, like
        // all qualities below Epic.
        var template = (BackpackItemQuality?)BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality switch
        {
            > BackpackItemQuality.Epic => effectItemYellowQuality,
            BackpackItemQuality.Epic => effectItemPurpleQuality,
            _ => null,
        };
        // Any child counts as a glow already there, so the parent must hold nothing else.
        if (template != null && parent.ChildCount == 0) Spawn(template, parent, parent.Position);
    }

    /// <summary>A trail, for the caller to take along and to destroy.</summary>
    public SceneObject SpawnFlyEffectInShop(Vector3 position) => Spawn(itemFlyEffectGo, Transform, position);

    public void ShowItemPutDownEffectInShop(Vector3 position) => Spawn(itemPutDownEffectGo, Transform, position);

    public void ShowItemNewEffect(Vector3 position) => Spawn(itemNewEffectGo, Transform, position);

    public void ShowItemMergeMaxLevelEffectGo(Vector3 position) => Spawn(mergeMaxLevelEffectGo, Transform, position);

    public void ShowItemDisappearEffect(Vector3 position) => Spawn(itemDisappearEffectGo, Transform, position);

    public void ClearAllPotionEffectData()
    {
        foreach (var (effect, _) in potionLights.Values)
        {
            effect.SetActive(false);
            // The effect is parked, not destroyed, and keeps its local placement, now relative to
            // the pool. The entries are dropped afterwards, or they would still point to parked
            // effects.
            effect.Transform.SetParent(PoolPotionEffectsTransform, keepWorldPlacement: false);
        }
        potionLights.Clear();
    }

    public void ClearAllPlayingCardEffectData()
    {
        // After this nobody may hold on to a record: the pool can hand it out again, and
        // OnGetFromPool then resets its values.
        foreach (var light in cardLights.Values) DataObjectPool.Back(light);
        cardLights.Clear();
    }

    /// <summary>Lays a hidden cover over an item, made from one of the two cover templates.</summary>
    public static SpriteGrayCdCtrl Cover(BackPackItemGeZiCtrl item, SceneObject template)
    {
        // The copy hangs under the item before it is fitted to it. The template must carry a
        // SpriteGrayCdCtrl.
        var cover = template.CopyTo(item.Root).GetComponent<SpriteGrayCdCtrl>()!;
        cover.AutoSetGrayInitDataAfterParentAsItemSprite(item);
        cover.SceneObject.SetActive(false);
        return cover;
    }

    protected override void OnWake() => DataObjectPool.PreCreateSimpleObjectPool<PlayingCardStarLightInfoData>(CardRecordsAtFirst);

    static SceneObject Spawn(SceneObject template, Transform parent, Vector3 position)
    {
        var effect = template.CopyTo(parent);
        // Placed in world coordinates before it is switched on, so that an effect starting on
        // activation starts in the right spot.
        effect.Transform.Position = position;
        effect.SetActive(true);
        return effect;
    }
}

namespace Zolm.Logic.Ui;

public sealed partial class BackPackItemEffectsCtrl
{
    /// <summary>By the card's object id.</summary>
    public IReadOnlyDictionary<int, PlayingCardStarLightInfoData> PlayingCardStarLights => cardLights;

    public void ShowItemActivatedEffectInShop(Vector3 position) => Spawn(itemActivatedEffectInShopGo, Transform, position);

    /// <summary>A potion has one light; asked again, it moves.</summary>
    public void ShowPotionStarLightEffect(int objectId, int objectIdStarLight, Vector3 position)
    {
        if (!potionLights.TryGetValue(objectId, out var light))
        {
            var idle = PoolPotionEffectsTransform.Children is [var first, ..]
                ? first.SceneObject
                : potionStarLightEffectGo.CopyTo(Transform);
            potionLights[objectId] = light = (idle, objectIdStarLight);
        }
        light.Effect.Transform.SetParent(Transform, keepWorldPlacement: false);
        light.Effect.Transform.Position = position;
        light.Effect.SetActive(true);
    }

    public void RecordPlayingCardStarLightInfo(int objectId, int itemId, int objectIdStarLight, int itemIdStarLight, int geZiIndex)
    {
        if (!cardLights.TryGetValue(objectId, out var light))
            cardLights[objectId] = light = DataObjectPool.Factory<PlayingCardStarLightInfoData>();
        light.SetData(objectId, itemId, objectIdStarLight, itemIdStarLight, geZiIndex);
    }
}

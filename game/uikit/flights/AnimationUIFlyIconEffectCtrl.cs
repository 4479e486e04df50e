namespace Zolm.Logic.Ui.Animation;

/// <summary>One icon that pulls back, shoots to a bar with a trail behind it and bursts there. It destroys itself.</summary>
public sealed partial class AnimationUIFlyIconEffectCtrl : Component
{
    const float BurstSeconds = 3;

    public SceneObject FlyEffectDiamond = null!;
    public SceneObject FlyEffectCoin = null!;
    public SceneObject FlyEffectSoulStone = null!;
    public SceneObject FlyEffectZhiBi = null!;
    public SceneObject FlyEffectAdvPoint = null!;
    public SceneObject FlyToHitEffectDiamond = null!;
    public SceneObject FlyToHitEffectCoin = null!;
    public SceneObject FlyToHitEffectSoulStone = null!;
    public SceneObject FlyToHitEffectZhiBi = null!;
    public SceneObject FlyToHitEffectAdvPoint = null!;
    public Image ImageIcon = null!;

    /// <summary>In canvas units a second.</summary>
    public float FlySpeed = 1000;

    /// <summary>A gain on its way to its bar. The picture of a skill flies, too, but alone.</summary>
    public bool IsGainInTheAir { get; private set; }

    /// <summary>The change that the bars hear of when this icon lands.</summary>
    public ItemTimesChangedEvent? ItemChangedEvent { get; set; }

    /// <summary>Flies between two points of the world. Without a sprite it shows the item; with one, it has the coin's effects.</summary>
    public void ShowFlyItem(
        Transform parentEffectContainer, Sprite? sprite, int itemId, Vector3 beginPos, Vector3 toPos, int screenBeginFlyRange,
        float delay = 0)
    {
        var (trail, burst) = EffectsOf(sprite == null ? itemId : ItemConf.Coin);
        IsGainInTheAir = itemId > 0;
        Transform.SetParent(parentEffectContainer, keepWorldPlacement: false);
        Transform.Position = FlightSpace.Scattered(beginPos, screenBeginFlyRange);
        SceneObject.SetActive(true);
        trail.SetActive(true);
        ShowPicture(sprite, itemId);

        var seconds = (toPos - beginPos).AsVector2().Length() / FlightSpace.Unit / FlySpeed;
        ImageIcon.Transform.TweenScale(1.3f, seconds).Eased(Ease.InQuint).Delayed(delay);
        ImageIcon.Transform.TweenTurn(Chance.ForLooks.Range(90, 180), seconds).Eased(Ease.InQuint).Delayed(delay);
        Transform.TweenPosition(toPos, seconds).Eased(Ease.InBack).Delayed(delay).Then(() => Land(trail, burst));
    }

    (SceneObject Trail, SceneObject Burst) EffectsOf(int itemId) => itemId switch
    {
        ItemConf.Money => (FlyEffectDiamond, FlyToHitEffectDiamond),
        ItemConf.AdvPoint => (FlyEffectAdvPoint, FlyToHitEffectAdvPoint),
        ItemConf.Hp or ItemConf.BattleZhiBi => (FlyEffectZhiBi, FlyToHitEffectZhiBi),
        ItemConf.SoulStone => (FlyEffectSoulStone, FlyToHitEffectSoulStone),
        _ => (FlyEffectCoin, FlyToHitEffectCoin),
    };

    void ShowPicture(Sprite? sprite, int itemId)
    {
        if (sprite == null)
        {
            UiUtil.LoadItemIcon(ItemCategoryConf.Item, itemId, ImageIcon);
            return;
        }
        ImageIcon.Sprite = sprite;
        ImageIcon.SetNativeSize();
    }

    void Land(SceneObject trail, SceneObject burst)
    {
        IsGainInTheAir = false;
        burst.SetActive(true);
        trail.SetActive(false);
        // Hidden with its request: after a very short flight the picture may still be loading.
        PictureRequest.Replace(ImageIcon, null);
        Timer.Instance.AddTimerTask(BurstSeconds, SceneObject.Destroy);
        if (ItemChangedEvent is { } change) ItemChangeNotices.RefreshDisplayValue(change);
    }
}

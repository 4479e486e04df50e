namespace Zolm.Logic.Ui;

// The root's scale is the size that its place gives it, times one pulse. A new pulse ends the one before, so none is left half done.
public sealed partial class BackPackItemGeZiCtrl
{
    const float LuckyDelay = .1f;

    SpriteGrayCdCtrl? lightingCover;
    ProtoBackpackFightSceneObjectInfo? fightObject;
    Material? ownMaterial;
    Tween? pulse;
    float swell = 1;

    /// <summary>The grey cover that drains away during a cool-down.</summary>
    public SpriteGrayCdCtrl? spriteGrayCtrl { get; private set; }

    /// <summary>1 on the board and in the hand, less in the box.</summary>
    internal float RestScale
    {
        get;
        set
        {
            field = value;
            Swell(swell);
        }
    } = 1;

    public SpriteGrayCdCtrl? GetSpriteGrayCdCtrl() => spriteGrayCtrl;

    public void SetSpriteGrayCdCtrl(SpriteGrayCdCtrl? cover) => spriteGrayCtrl = cover;

    public SpriteGrayCdCtrl? GetSpriteLightingCtrl() => lightingCover;

    public void SetSpriteLightingCtrl(SpriteGrayCdCtrl? cover) => lightingCover = cover;

    public void SetProtoBackpackFightSceneObjectInfo(ProtoBackpackFightSceneObjectInfo? info) => fightObject = info;

    /// <summary>Shows or hides the glow of the item's quality.</summary>
    public void SetItemStaticEffectState(bool show, bool inMask = false)
    {
        foreach (var glow in Transform.Children) glow.SceneObject.SetActive(show);
        if (!show) return;
        if (board != null) board.ItemEffectsCtrl.ShowBackpackItemQualityEffect(ItemId, Transform);
        else UISystemNotify.Instance?.ShowBackpackItemQualityEffect(ItemId, Transform, inMask);
    }

    /// <summary>The item acts: it swells and lights up. Then its next cool-down begins, or it turns grey if it is used up.</summary>
    public void ShowItemActivateEffect(bool triggerLightingCdAfterDone, float halfTime)
    {
        var swelling = Pulse(1.2f, halfTime);
        var sprite = GetComponent<SpriteRenderer>()!;
        ownMaterial = sprite.Material;
        if (lightingCover != null) sprite.Material = lightingCover.itemSpriteGrayRenderer.Material;
        swelling.Then(() =>
        {
            StopPulse();
            if (IsBag) return;
            if (triggerLightingCdAfterDone && lightingCover != null) lightingCover.StartToShowGrayCdAnimation(true, 2 * halfTime);
            else if (fightObject is { Dead: true }) spriteGrayCtrl?.SetGraySpriteState(show: true, stopOnGoingAnimation: false);
        });
    }

    public void PlayItemActivatedEffectInShop(bool showLiZiEffect)
    {
        Pulse(.6f, .2f);
        if (showLiZiEffect) board?.ItemEffectsCtrl.ShowItemActivatedEffectInShop(Root.Position);
    }

    public void PlayItemStarEffectInShop() => Pulse(1.25f, .1f);

    public void PlayItemDragPutDownEffectInShop(bool showLiZiEffect)
    {
        Pulse(.8f, .1f);
        if (showLiZiEffect) board?.ItemEffectsCtrl.ShowItemPutDownEffectInShop(Root.Position);
    }

    public void ShowLuckyAnimationEffect(BLuckyHintCtrl luckyHintCtrl)
    {
        StartTask(ShowOnceInPlace());

        IEnumerator ShowOnceInPlace()
        {
            yield return new WaitForSeconds(LuckyDelay);
            luckyHintCtrl.ShowHint(Transform.Position);
        }
    }

    /// <summary>Shows or hides a playing card's exclamation mark.</summary>
    public void SetPlayingCardTanHaoState(bool show)
    {
        if (Root.Find("SpriteTanHao") is not { } mark) return;
        mark.SceneObject.SetActive(show);
        mark.LocalAngles = Root.LocalAngles;
    }

    /// <summary>The board calls this and the next when the tapped item changes; a tapped item looks like any other.</summary>
    public void ShowSpriteClickedColorChangeEffect() { }

    public void RevokeSpriteClickedColorChangeEffect() { }

    /// <summary>Springs to its size from a share of it.</summary>
    internal void SpringFrom(float share)
    {
        StopPulse();
        Swell(share);
        pulse = this.TweenValue(() => swell, Swell, 1, .35f).Eased(Ease.OutBack);
    }

    internal Tween Pulse(float to, float halfSeconds)
    {
        StopPulse();
        return pulse = this.TweenValue(() => swell, Swell, to, halfSeconds).Looped(2, backAndForth: true);
    }

    void StopPulse()
    {
        pulse?.Stop();
        Swell(1);
        if (ownMaterial is { } material) GetComponent<SpriteRenderer>()!.Material = material;
        ownMaterial = null;
    }

    void Swell(float factor)
    {
        swell = factor;
        Root.LocalScale = new Vector3(RestScale * swell);
    }
}

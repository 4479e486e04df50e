namespace Zolm.Logic.Ui;

// What an item shows: its covers and its pulses.
public sealed partial class BackPackItemGeZiCtrl
{
    const float LuckyDelay = .1f;
    SpriteGrayCdCtrl? lightingCover;
    ProtoBackpackFightSceneObjectInfo? fightObject;

    /// <summary>The grey cover that drains away during a cool-down.</summary>
    public SpriteGrayCdCtrl? spriteGrayCtrl { get; private set; }

    internal ItemPulse Pulse => field ??= new(this);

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
        var swelling = Pulse.Beat(1.2f, halfTime);
        if (lightingCover != null) Pulse.LightUp(lightingCover.itemSpriteGrayRenderer.Material);
        swelling.Then(() =>
        {
            Pulse.Stop();
            if (IsBag) return;
            if (triggerLightingCdAfterDone && lightingCover != null) lightingCover.StartCooldown(2 * halfTime);
            else if (fightObject is { Dead: true }) spriteGrayCtrl?.SetGraySpriteState(show: true, stopOnGoingAnimation: false);
        });
    }

    public void PlayItemDragPutDownEffectInShop(bool showLiZiEffect)
    {
        Pulse.Beat(.8f, .1f);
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

    /// <summary>Does nothing: the item that was tapped last looks like any other.</summary>
    public void ShowSpriteClickedColorChangeEffect() { }

    /// <inheritdoc cref="ShowSpriteClickedColorChangeEffect"/>
    public void RevokeSpriteClickedColorChangeEffect() { }
}

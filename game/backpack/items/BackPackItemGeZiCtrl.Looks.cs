namespace Zolm.Logic.Ui;

// What an item shows: its covers, its pulses and its stars.
public sealed partial class BackPackItemGeZiCtrl
{
    const float LuckyDelay = .1f;

    readonly List<int> rectStars = [];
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
            if (triggerLightingCdAfterDone && lightingCover != null) lightingCover.StartToShowGrayCdAnimation(true, 2 * halfTime);
            else if (fightObject is { Dead: true }) spriteGrayCtrl?.SetGraySpriteState(show: true, stopOnGoingAnimation: false);
        });
    }

    [Offered]
    public void PlayItemActivatedEffectInShop(bool showLiZiEffect)
    {
        Pulse.Beat(.6f, .2f);
        if (showLiZiEffect) board?.ItemEffectsCtrl.ShowItemActivatedEffectInShop(Root.Position);
    }

    public void PlayItemStarEffectInShop() => Pulse.Beat(1.25f, .1f);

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

    /// <summary>Shows or hides a playing card's exclamation mark.</summary>
    [Offered]
    public void SetPlayingCardTanHaoState(bool show)
    {
        if (Root.Find("SpriteTanHao") is not { } mark) return;
        mark.SceneObject.SetActive(show);
        mark.LocalAngles = Root.LocalAngles;
    }

    /// <summary>Does nothing: the item that was tapped last looks like any other.</summary>
    public void ShowSpriteClickedColorChangeEffect() { }

    /// <inheritdoc cref="ShowSpriteClickedColorChangeEffect"/>
    public void RevokeSpriteClickedColorChangeEffect() { }

    // No screen shows the stars by itself, as they have no effect in a run.

    public bool IsNeedToShowStars() => Row is { } row && !BackpackItemConfUtil.IsBag(row)
        && (BackpackItemConfUtil.IsPotion(row) || BackpackItemConfUtil.GetItemSpriteStarXYs(ItemId) != "");

    public bool HasColliderBuZhenGeZi() => GetSpriteDragClick().GetCollisionSceneObjects().CountTagged(TAG_GEZI) > 0;

    /// <summary>Shows the item's stars and lights them.</summary>
    /// <param name="checkColliderUpGeZi">Only while it touches a cell.</param>
    /// <param name="autoHideAllBackGroundStarsFirst">Hides those of other items.</param>
    [Offered]
    public void ShowAroundGeZiStars(bool checkColliderUpGeZi, bool autoHideAllBackGroundStarsFirst)
    {
        if (autoHideAllBackGroundStarsFirst) HideAllBackGroundGeZiStars();
        if (IsNeedToShowStars() && (!checkColliderUpGeZi || HasColliderBuZhenGeZi())) ShowStarsIfNeed(Root);
    }

    public void HideAllBackGroundGeZiStars() => board?.HideAllBackGroundGeZiStars();

    /// <summary>After a snap, wherever it ends, the marks of the drag go and no new ones come.</summary>
    [Offered]
    public void DoShowItemsStarsIfNeededFollowXiFuLogic(Transform root, ContactMap collisions)
    {
        if (IsNeedToShowStars()) HideAllBackGroundGeZiStars();
    }

    public void ShowStarsIfNeed(Transform root)
    {
        if (Row is not { } row || board?.GetNearestGeZiPosCtrl(root.Position) is not { } nearest) return;
        board.GetPanelBackPackBuJuCtrl()?.ResetAllTempValueForItemStarCalculation();
        board.GetComponent<LineupBoard>()?.ResetAllTempValueForItemStarCalculation();
        board.ShareRowCount();
        CalculateStarRectData(row);
        foreach (var (index, star) in StarCells.Of(this, row, root, nearest).Index())
        {
            var (x, y) = ((int)star.X, (int)star.Y);
            if (!BackPackGeZiManager.IsInBound(x, y)) continue;
            var isRect = !BackpackItemConfUtil.IsPotion(row) && IsStarRect(index);
            board.ShowGeZiDarkStar(this, BackPackGeZiManager.CalculatePosIndex(x, y), isRect);
        }
    }

    public void CalculateStarRectData(BackpackItemConf row)
    {
        rectStars.Clear();
        foreach (var (index, entry) in BackpackItemConfUtil.GetItemSpriteStarXYs(row.Id).Split('|').Index())
            if (entry.Split(',') is [_, _, var shape] && StringUtils.ToInt32(shape) == 1) rectStars.Add(index);
    }

    public bool IsStarRect(int index) => rectStars.Contains(index);
}

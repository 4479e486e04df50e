namespace Zolm.Logic.Ui;

public sealed partial class BackPackItemGeZiCtrl
{
    readonly List<int> rectStars = [];

    public void PlayItemActivatedEffectInShop(bool showLiZiEffect)
    {
        Pulse.Beat(.6f, .2f);
        if (showLiZiEffect) board?.ItemEffectsCtrl.ShowItemActivatedEffectInShop(Root.Position);
    }

    public void PlayItemStarEffectInShop() => Pulse.Beat(1.25f, .1f);

    /// <summary>Shows or hides a playing card's exclamation mark.</summary>
    public void SetPlayingCardTanHaoState(bool show)
    {
        if (Root.Find("SpriteTanHao") is not { } mark) return;
        mark.SceneObject.SetActive(show);
        mark.LocalAngles = Root.LocalAngles;
    }

    // No screen shows the stars by itself, as they have no effect in a run.

    public bool IsNeedToShowStars() => Row is { } row && !BackpackItemConfUtil.IsBag(row)
        && (BackpackItemConfUtil.IsPotion(row) || BackpackItemConfUtil.GetItemSpriteStarXYs(ItemId) != "");

    public bool HasColliderBuZhenGeZi() => GetSpriteDragClick().GetCollisionSceneObjects().CountTagged(TAG_GEZI) > 0;

    /// <summary>Shows the item's stars and lights them.</summary>
    /// <param name="checkColliderUpGeZi">Only while it touches a cell.</param>
    /// <param name="autoHideAllBackGroundStarsFirst">Hides those of other items.</param>
    public void ShowAroundGeZiStars(bool checkColliderUpGeZi, bool autoHideAllBackGroundStarsFirst)
    {
        if (autoHideAllBackGroundStarsFirst) HideAllBackGroundGeZiStars();
        if (IsNeedToShowStars() && (!checkColliderUpGeZi || HasColliderBuZhenGeZi())) ShowStarsIfNeed(Root);
    }

    public void HideAllBackGroundGeZiStars() => board?.HideAllBackGroundGeZiStars();

    /// <summary>After a snap, wherever it ends, the marks of the drag go and no new ones come.</summary>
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

namespace ScriptsGame.Util;

/// <summary>
/// The arrangement ("BuJu", "BuZhen") of a run: a board, the storage box under it, and the run's items in both. This is what the round
/// home and the battle talk to; the classes beside it do the work.
/// </summary>
public sealed partial class PanelBackPackBuJuCtrl : Component
{
    static readonly PerWorld<float> zhenRongChangedLatestTime = new();
    static readonly PerWorld<bool> zhenRongHasChanged = new();

    public BackPackGeZiManager backPackGeZiManager = null!;
    public BBagPropsOverViewCtrl BagPropsOverViewCtrl = null!;
    public BUpgradeMaxLevelHint UpgradeMaxLevelHintCtrl = null!;

    /// <summary>Says what a gem gives, over its socket.</summary>
    public BUpgradeMaxLevelHint GemHintCtrl = null!;

    public BLuckyHintCtrl LuckyHintCtrl = null!;

    /// <summary>The badge of an item that an advert gives.</summary>
    public SceneObject? BagItemWatchAdvGo;

    public PanelWatchAdvToGetBagItemCtrl? WatchAdvToGetBagItemCtrl;

    /// <summary>The line between two items that belong together.</summary>
    public SceneObject? heChengHintEffectGo;

    /// <summary>The arrow on an item that has an equal.</summary>
    public SceneObject? TwinMarkGo;

    public Transform? CoinGotFlyToTransform;
    public Sprite? CoinGotFlySprite;
    public Transform? CapsGotFlyToTransform;
    public Sprite? CapsGotFlySprite;

    readonly HashSet<int> luckyObjectIds = [];
    readonly List<int> storedObjectIds = [];
    readonly List<BackPackItemGeZiCtrl> skillTargets = [];
    bool haveItemsChanged;

    /// <summary>The real time at which an item was last moved, bought or removed.</summary>
    public static float ZhenRongChangedLatestTime
    {
        get => zhenRongChangedLatestTime.Value;
        private set => zhenRongChangedLatestTime.Value = value;
    }

    public static bool ZhenRongHasChanged { get => zhenRongHasChanged.Value; internal set => zhenRongHasChanged.Value = value; }

    /// <summary>All items, wherever they lie, in the order in which they were made.</summary>
    public ItemRegistry Items { get; } = new();

    /// <summary>The attributes that the items on the board give.</summary>
    public UnitData bagEquipedOnlyUnitData => Totals.Attributes;

    internal bool AreItemsDraggable { get; private set; } = true;

    internal ItemMaker Maker => field ??= new(this);

    internal BagTotals Totals => field ??= new(this);

    internal AdvertItems Adverts => field ??= new(this);

    internal Lineup Lineup => field ??= new(this);

    internal MergeHints Hints => field ??= new(this);

    Merges Merges => field ??= new(this);

    Takings Takings => field ??= new(this);

    public static void SetZhenRongChangedLatestTimeNow() => (ZhenRongChangedLatestTime, ZhenRongHasChanged) = (Time.RealTime, true);

    public void ShowBuZHenStorageSpace(float animationTime) => BoardSlide.To(Transform, 0, animationTime);

    public void HideBuZHenStorageSpace(float animationTime) => BoardSlide.To(Transform, BoardSlide.BoxHidden, animationTime);

    public void HideBuZhenAll(float animationTime) => BoardSlide.To(Transform, BoardSlide.AllHidden, animationTime);

    public int GetNextObjectId() => Items.NextObjectId();

    /// <summary>The next call refills the same list.</summary>
    public List<int> GetStorageSpaceAllItemObjectIds()
    {
        storedObjectIds.Clear();
        storedObjectIds.AddRange(Items.In(ItemPlace.Storage).Select(item => item.GetProtoBackpackItem()!.ObjectId));
        return storedObjectIds;
    }

    public bool HasOwn(int itemId) => Items.Any(item => item.ItemId == itemId);

    public bool IsMergeAble(int itemId) =>
        HasOwn(itemId) && BackpackItemConfTable.Instance.GetRecord(itemId) is { NextHighLevelItem: not "" };

    /// <summary>The items on the board that a skill aims at; with a count above 0, at most so many. The list is reused.</summary>
    public List<BackPackItemGeZiCtrl> FindBagUsingItem(BattleSkillEffectTargetCondition targetSearchCondition, int affectCount)
    {
        var cells = targetSearchCondition - BattleSkillEffectTargetCondition.BagInternalItems;
        var matches = Items.In(ItemPlace.Board).Where(item => cells == 0 || (cells <= 4 && item.Footprint.Count == cells));
        skillTargets.Clear();
        skillTargets.AddRange(affectCount > 0 ? matches.Take(affectCount) : matches);
        return skillTargets;
    }

    /// <summary>The one of the items at which such a skill aims that gains the most by a level; none if all are at the top.</summary>
    public BackPackItemGeZiCtrl? FindItemToRaise(BattleSkillEffectTargetCondition targetSearchCondition) =>
        FindBagUsingItem(targetSearchCondition, affectCount: 0).FindAll(item => MergeChains.NextLevelOf(item.Row) != null)
            .MaxBy(item => MergeChains.GainOfNextLevel(item.Row!));

    public void RecordLuckyObjectId(int objectId) => luckyObjectIds.Add(objectId);

    public bool IsLuckyObject(int objectId) => luckyObjectIds.Contains(objectId);

    // Making items. They appear when their template has loaded.

    public void PutItemToQianRuToTargetItem(ProtoBackpackItem backpackItem, string qianRuToObjectId) =>
        Maker.MakeInSocket(backpackItem, qianRuToObjectId);

    /// <summary>Where the record says; a gem in a socket has to wait for its host.</summary>
    public void PutItemToBagOrStorage(ProtoBackpackItem backpackItem)
    {
        if (backpackItem.QianRuToObjectId != "") return;
        if (backpackItem is { SpaceIndex: < 0, TakeUpGeZi.Count: 0 }) Maker.MakeForStorage(backpackItem);
        else Maker.MakeOnCell(backpackItem);
    }

    /// <summary>Makes all items anew from the run's records.</summary>
    public void RebuildItems(bool immediate)
    {
        LogUtil.Info("=======InitBackPackItems=======");
        Lineup.Rebuild(immediate);
        OnItemsChanged();
        ZhenRongHasChanged = false;
        StartTask(FinishRebuilding());
    }

    // Removing items

    /// <summary>Forgets an item and leaves its object alone.</summary>
    public void OnBackPackItemSoldOut(int objectId) => Items.Forget(objectId);

    /// <summary>Removes an item and answers what it is worth, sold or not, with the gems that go with it. Paying is the caller's.</summary>
    public int OnItemRemoved(
        UIBackPackBattleRoundHome? roundHome, int objectId, bool sell, bool showDisappearEffect, bool keepXiangQianItem)
    {
        if (Items.Find(objectId) is not { } item) return 0;
        var gems = keepXiangQianItem ? [] : BackPackGeZiUtil.GemsIn(item.Root);
        var value = gems.Append(item).Sum(each => Takings.WorthOf(each.GetProtoBackpackItem()!, roundHome));
        if (sell && value > 0) Takings.ShowSale(value, item.Root.Position);
        if (showDisappearEffect) backPackGeZiManager.ItemEffectsCtrl.ShowItemDisappearEffect(item.Root.Position);
        OnItemRemoved(item, keepXiangQianItem);
        return value;
    }

    /// <summary>Empties the box, with all that is still on its way there, and answers what that is worth.</summary>
    public int ClearStorage(UIBackPackBattleRoundHome? roundHome, bool sell)
    {
        foreach (var item in Items.ToList()) item.ComeToRest();
        return Maker.RecallFromStorage().Sum(record => Takings.WorthOf(record, roundHome))
            + GetStorageSpaceAllItemObjectIds().ToArray().Sum(objectId => OnItemRemoved(roundHome, objectId, sell, sell, false));
    }

    /// <summary>Removes an item. Its gems fly into the box, or else go with it.</summary>
    public void OnItemRemoved(BackPackItemGeZiCtrl itemGeZiCtrl, bool keepXiangQianItem) => Maker.Unmake(itemGeZiCtrl, keepXiangQianItem);

    // All items at once

    /// <summary>Switched off, it also puts back the item in the hand and lands those in flight.</summary>
    public void SetAllBuZhenItemsDragState(bool dragable)
    {
        AreItemsDraggable = dragable;
        foreach (var item in Items.ToList())
        {
            item.GetSpriteDragClick().enableDragging = dragable && !item.AwaitsAdvert;
            if (!dragable) item.ComeToRest();
        }
        OnItemsChanged();
    }

    public void SetAllItemsEffectShowState(bool show)
    {
        foreach (var item in Items) item.SetItemStaticEffectState(show);
    }

    // Taps and icons

    public void OnBackPackItemClicked(SpriteDragClick spriteDragClick)
    {
        var record = spriteDragClick.GetBackPackItemGeZiCtrl().GetProtoBackpackItem()!;
        if (IsBagItemNeedToGetByAdv(record.ObjectId)) WatchAdvToGetBagItemCtrl?.RefreshContent(this, record.ObjectId, record.ItemId);
        else UiUtil.ShowUIBackPackItemDescription(record.ItemId);
    }

    public void ShowBattleCoinGotAnimation(int gotCount, Vector3 flyPos) => Takings.ShowNotes(gotCount, flyPos);

    public void ShowBattleCapsGotAnimation(int gotCount, Vector3 flyPos) => Takings.ShowCoins(gotCount, flyPos);

    // Merging ("HeCheng")

    /// <summary>Puts the main item's next level in its place, and uses up the other item, if there is one.</summary>
    public void AutoHeChengItemsForNextLevel(BackPackItemGeZiCtrl mainCostGeZiCtrl, BackPackItemGeZiCtrl? other) =>
        Merges.Merge(mainCostGeZiCtrl, other);

    /// <summary>Draws a line from the item to each one that it can be merged or combined with.</summary>
    public void ShowItemHeChengHintEffect(BackPackItemGeZiCtrl? sourceItemGeZiCtrl) => Hints.Show(sourceItemGeZiCtrl);

    public void HideAllHeChengHintEffects() => Hints.Hide();

    public void SetInitBackpackItemsPropData() => Totals.Show(exclude: null, animate: false);

    /// <summary>A total that has changed jumps, unless an item is left out.</summary>
    public void RefreshBackpackItemsPropData(BackPackItemGeZiCtrl? exclude) => Totals.Show(exclude, animate: exclude == null);

    // Items for an advert

    /// <summary>May add one item to the box that only an advert gives.</summary>
    public void RerollOneStorageAdvItem(
        int round, float oddsOwnLevel2, float oddsLevel2Item, float oddsLevel1Quality3, IEnumerable<int>? playerInitEquipItems,
        IEnumerable<int>? extraNewDropItems) =>
        Adverts.Offer(oddsOwnLevel2, oddsLevel2Item, oddsLevel1Quality3, leastQuality => BackPackForgeUtil.RefreshOneItem(
            round, BackpackItemRefreshDropPosType.ShopStorageAdv, playerInitEquipItems, extraNewDropItems, (int)leastQuality, null));

    public bool IsBagItemNeedToGetByAdv(int objectId) => Adverts.IsLocked(objectId);

    public void InitAdvHintForBagItem(BackPackItemGeZiCtrl itemGeZiCtrl) => Adverts.PinBadge(itemGeZiCtrl);

    public void ClaimAdvRewardItem(int objectId) => Adverts.Claim(objectId);

    // The lineup ("ZhenRong"): all records together

    /// <summary>Writes the item's place into its record, and adds that to the list. An item in the air is left out.</summary>
    public void ReCalculateItemProtoData(BackPackItemGeZiCtrl itemGeZiCtrl, ProtoBackpackItemsData? backpackItems)
    {
        if (Lineup.Record(itemGeZiCtrl)) backpackItems?.Item.Add(itemGeZiCtrl.GetProtoBackpackItem());
    }

    /// <summary>None while a cell is red, unless forced.</summary>
    public ProtoBackpackItemsData? ExportBuZhenBackPackItems(bool forceExportIgnoreRed) => Lineup.Export(forceExportIgnoreRed);

    /// <summary>Items have come, moved or gone, or can be dragged now. Records, totals and marks follow once for all of a frame.</summary>
    internal void OnItemsChanged() => haveItemsChanged = true;

    protected override void OnWake()
    {
        BWar.Instance.BagItemsRootTransform = backPackGeZiManager.allItemsParentTransform;
        (ZhenRongChangedLatestTime, ZhenRongHasChanged) = (Time.RealTime, false);
    }

    protected override void OnLateUpdate()
    {
        if (!haveItemsChanged) return;
        haveItemsChanged = false;
        backPackGeZiManager.RefreshCells();
        foreach (var item in Items) Lineup.Record(item);
        RefreshBackpackItemsPropData(exclude: null);
        Hints.MarkTwins();
    }

    protected override void OnDestroy()
    {
        if (!World.Current.IsQuitting) BWar.Instance.BagItemsRootTransform = null;
    }

    IEnumerator FinishRebuilding()
    {
        yield return Lineup.SetGemsIn();
        EnterShopIfNeeded();
    }

    static void EnterShopIfNeeded()
    {
        if (BackpackDataService.LatestBackpackData is { EnteredShopFlag: false }) SocketManager.SendReq(new ProtoBackpackEnterShopReq());
    }
}

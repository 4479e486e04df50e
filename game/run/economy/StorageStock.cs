namespace Zolm.Logic.Ui;

/// <summary>What comes into the storage box and what leaves it.</summary>
public sealed class StorageStock(UIBackPackBattleRoundHome home)
{
    static CurrentRun Run => CurrentRun.Instance;

    PanelBackPackBuJuCtrl Board => home.BuJuCtrl;

    /// <summary>Buys a fresh draw; if notes are missing, asks whether diamonds shall make up for them.</summary>
    public void Refresh()
    {
        if (BackpackDataService.LatestBackpackData == null) return;
        var price = Run.RefreshPrice;
        if (Run.Notes >= price)
        {
            home.Money.Spend(price);
            Refill();
        }
        else if (Run.CanPay(price)) home.DiamondRefreshCtrl.ShowCostHint(Run.DiamondsToPay(price), home, null, null);
        else UiUtil.ShowHintInfoCurrencyNotEnough(ItemConf.BattleZhiBi);
    }

    /// <summary>The first refresh of a day has the lowest price again.</summary>
    public void ResetPrice()
    {
        Run.Refreshes = 0;
        home.Money.ShowRefreshPrice();
    }

    /// <summary>Swaps what lies in the box for these items or, without any, for a fresh draw; only that counts as a refresh.</summary>
    public void Refill(IReadOnlyList<int>? itemIds = null)
    {
        var isDrawn = itemIds is not { Count: > 0 };
        Replace(RowsOf(itemIds ?? []));
        if (isDrawn) PutDrawnItems();
        if (IsAdvertItemDue(Run.Refreshes)) OfferAdvertItem();
        if (isDrawn) Run.Refreshes++;
        home.Money.ShowRefreshPrice();
    }

    /// <summary>Nothing is paid for what lay there.</summary>
    public void Replace(IEnumerable<BackpackItemConf> items)
    {
        if (BackpackDataService.LatestBackpackData == null) return;
        Board.ClearStorage(home, sell: false);
        foreach (var item in items) Put(item);
    }

    /// <summary>The notes are counted a second later, when they have flown to the bar.</summary>
    public void SellAll()
    {
        if (Board.ClearStorage(home, sell: true) is > 0 and var notes) home.StartTask(CountTakings(notes));
    }

    public void Put(BackpackItemConf item, bool isLucky = false)
    {
        var objectId = Board.GetNextObjectId();
        // Before the item is made: one whose template is at hand comes to life inside the call.
        if (isLucky) Board.RecordLuckyObjectId(objectId);
        Board.Maker.MakeNew(item, objectId);
    }

    /// <summary>May add an item to the box that only an advert frees.</summary>
    public void OfferAdvertItem() => Board.RerollOneStorageAdvItem(
        home.GetCurrentRound(),
        ConstConfTable.GetFloat(ConstConf.BackpackRerollAdvOddsBuZhenOwnLevel2),
        ConstConfTable.GetFloat(ConstConf.BackpackRerollAdvOddsLevel2),
        ConstConfTable.GetFloat(ConstConf.BackpackRerollAdvOddsLevel1QualityHighItem),
        home.playerInitItems,
        BackpackDataService.GetCurrentStageConf().NewDropItem);

    public static IEnumerable<BackpackItemConf> RowsOf(IEnumerable<int> itemIds) =>
        itemIds.Select(itemId => BackpackItemConfTable.Instance.GetRecord(itemId)).OfType<BackpackItemConf>();

    IEnumerator CountTakings(int notes)
    {
        GameSoundManager.Instance.PlaySfxItemGot();
        yield return new WaitForSeconds(1);
        home.Money.Add(notes, showAnimation: true);
    }

    void PutDrawnItems()
    {
        var left = BackPackForgeUtil.BoxItems;
        var luck = GameUtil.Whole(home.unitDataPlayer.GetAttrVal(BattleAttr.BattleAttrLuck));
        if (GameUtil.odds(luck / 100f) && Draw(BackpackItemQuality.Epic) is { } lucky)
        {
            Put(lucky, isLucky: true);
            left--;
        }
        for (; left > 0; left--)
            if (Draw(BackpackItemQuality.Rare) is { } item) Put(item);
    }

    BackpackItemConf? Draw(BackpackItemQuality atLeast) => BackPackForgeUtil.DrawForStage(
        home.GetCurrentRound(), BackpackItemRefreshDropPosType.ShopStorageNormal, home.playerInitItems,
        BackpackDataService.GetCurrentStageConf(), (int)atLeast);

    static bool IsAdvertItemDue(int refreshes)
    {
        if (refreshes == 0) return GameUtil.odds(ConstConfTable.GetFloat(ConstConf.BackpackRerollAdvItemChanceOddsPerRound));
        var every = ConstConfTable.GetInt(ConstConf.BackpackRerollAdvItemChancePerManuallyRefrechCount);
        return every >= 1 && refreshes % every == 0
            && GameUtil.odds(ConstConfTable.GetFloat(ConstConf.BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount));
    }
}

using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

// Coins are spent in the run, on the box and on food; caps go home with the player; diamonds make up for missing coins.
public sealed partial class UIBackPackBattleRoundHome
{
    const int CoinIconItem = 12;

    static readonly PerWorld<int> tempRoundRefreshTalentAttrCount = new();

    public PanelBackPackBattleRoundResCtrl resCtrl = null!;
    public Button ButtonForge = null!;
    public Label TextForgePriceHint = null!;
    public SceneObject ownDiamondHintGo = null!;
    public Label TextOwnDiamond = null!;
    public SceneObject? ownTempCapsHintGo;
    public PanelDiamondRefreshCtrl DiamondRefreshCtrl = null!;

    public Transform DayNightCoinFlyPosTransform = null!;
    public Transform DayNightCapsFlyPosTransform = null!;
    public SceneObject resCoinPosGo = null!;
    public SceneObject resShangRenPosGo = null!;

    /// <summary>How often the talents on offer have been drawn anew in this run.</summary>
    public static int TempRoundRefreshTalentAttrCount
    {
        get => tempRoundRefreshTalentAttrCount.Value;
        private set => tempRoundRefreshTalentAttrCount.Value = value;
    }

    public void IncreaseTempRoundRefreshTalentAttrCount() => TempRoundRefreshTalentAttrCount++;

    /// <inheritdoc cref="RunPurse.Raised"/>
    public int ApplyCoinGainFactor(int num) => RunPurse.Raised(num, unitDataPlayer.GetCoinGainFactor());

    public void AddGotCoin(int num, bool showAnimation)
    {
        // An item that is still in the air can earn after the run's document was closed.
        if (Phase == RunPhase.Over) return;
        RunPurse.Add(num);
        ShowCoins(showAnimation);
    }

    /// <summary>Takes at most what there is.</summary>
    public void CostCoin(int num) => AddGotCoin(-num, showAnimation: false);

    public void ResetCoinToInitValue()
    {
        RunPurse.Empty();
        ShowCoins(showAnimation: false);
    }

    /// <summary>Coins, raised by the player's factor, that fly to the bar from a place on the screen.</summary>
    public void OnGotCoinInBattlingByBackpackItem(int gotCount, Vector3 flyPos)
    {
        var coins = ApplyCoinGainFactor(gotCount);
        AddGotCoin(coins, showAnimation: false);
        BuJuCtrl.ShowBattleCoinGotAnimation(coins, flyPos);
        ShowGain(coins, flyPos);
    }

    /// <inheritdoc cref="OnGotCoinInBattlingByBackpackItem"/>
    public void OnGotZhiBiFromSkill(int gotCount, Vector3 flyPos) => OnGotCoinInBattlingByBackpackItem(gotCount, flyPos);

    /// <summary>Caps, in spite of its name.</summary>
    public void OnGotCoinFromSkill(int gotCount, Vector3 flyPos)
    {
        BWarSceneCtrl.Instance.AddCapsRewardTempVal(gotCount);
        BuJuCtrl.ShowBattleCapsGotAnimation(gotCount, flyPos);
        ShowGain(gotCount, flyPos);
    }

    /// <summary>The income of a night.</summary>
    public void GiveDayNightRewards()
    {
        if (Phase == RunPhase.Over) return;
        var coins = GameUtil.Whole(unitDataPlayer.GetCoinDayNightIncome());
        var caps = GameUtil.Whole(unitDataPlayer.GetCapsDayNightIncome() + ConstConfTable.GetInt(ConstConf.BattleRoundRewardCoinNum));
        if (coins >= 1) OnGotCoinInBattlingByBackpackItem(coins, DayNightCoinFlyPosTransform.Position);
        if (caps >= 1) OnGotCoinFromSkill(caps, DayNightCapsFlyPosTransform.Position);
    }

    public void RefreshUICapsReward(int val, bool showAnimation) => resCtrl.UpdateTempRewardCaps(val, showAnimation);

    /// <summary>Only the picture: nothing is added.</summary>
    public void PlayGotCoinFlyEffect(int count)
    {
        var from = resShangRenPosGo.Transform.Position;
        UiUtil.ShowIconFlyEffect(BuJuCtrl.CoinGotFlySprite, CoinIconItem, count, from, resCoinPosGo.Transform.Position, 150);
        ShowGain(count, from);
    }

    /// <summary>Spending has no picture: the number on the bar just drops.</summary>
    public void PlayCostCoinFlyEffect(int count) { }

    /// <summary>Spends diamonds that the player is known to have; their count then stays in view or goes.</summary>
    public void CostDiamond(int costNum, bool show)
    {
        MockItemDataService.Instance.CostDiamond(costNum, pushNotify: true, saveToDbDisk: true);
        SetDiamondResShowState(show);
    }

    /// <summary>Shows the diamonds in place of the caps, or the caps again.</summary>
    public void SetDiamondResShowState(bool show)
    {
        ownDiamondHintGo.SetActive(show);
        ownTempCapsHintGo?.SetActive(!show);
        if (show) RefreshUIDiamondNum(Purse.Diamonds);
    }

    public void RefreshUIDiamondNum(long num) => TextOwnDiamond.Text = num.ToString(CultureInfo.InvariantCulture);

    [Offered] public int GetRefreshStorageSpacePrice() => RunPurse.RefreshPrice;

    /// <summary>Buys a fresh box; if coins are missing, asks whether diamonds shall make up for them.</summary>
    public void RefreshStorageSpaceItems()
    {
        if (BackpackDataService.LatestBackpackData == null) return;
        var price = RunPurse.RefreshPrice;
        if (RunPurse.Coins >= price)
        {
            CostCoin(price);
            DoForgeRefreshAction(null);
        }
        else if (RunPurse.CanPay(price)) DiamondRefreshCtrl.ShowCostHint(RunPurse.DiamondsToPay(price), this, null, null);
        else UiUtil.ShowHintInfoCurrencyNotEnough();
    }

    /// <inheritdoc cref="StorageStock.Refill"/>
    public void DoForgeRefreshAction(IReadOnlyList<string>? specifiedGenItems = null)
    {
        stock.Refill(specifiedGenItems);
        RefreshForgeButtonState();
    }

    /// <summary>Swaps what lies in the box for these items.</summary>
    public void DoForgeDirectly(IEnumerable<BackpackItemConf> forgeItems)
    {
        if (BackpackDataService.LatestBackpackData != null) stock.Replace(forgeItems);
    }

    [Offered] public void DoForgeAction() => DoForgeDirectly(BackPackForgeUtil.GetRefreshForgeItems(BackPackForgeUtil.BoxItems));

    /// <summary>May add an item to the box that only an advert frees.</summary>
    [Offered] public void RerollOneStorageAdvItem() => stock.OfferAdvertItem();

    [Offered] public void IncreaseForgeCounter() => RunPurse.Refreshes++;

    public void ResetForgeCounter()
    {
        RunPurse.Refreshes = 0;
        RefreshForgeButtonState();
    }

    [Offered] public void SetButtonRefreshStorageItemState(bool show) => ButtonForge.SceneObject.SetActive(show);

    public void RefreshForgeButtonState() =>
        RefreshButtonNormalOrGrayStateByCoinNum(ButtonForge.TargetImage, TextForgePriceHint, RunPurse.RefreshPrice);

    /// <summary>Shows a price; its button is grey if coins and diamonds together don't reach it.</summary>
    public void RefreshButtonNormalOrGrayStateByCoinNum(Image? ButtonImage, Label? TextPriceHint, int costNum)
    {
        if (BackpackDataService.LatestBackpackData == null) return;
        TextPriceHint?.Text = costNum.ToString(CultureInfo.InvariantCulture);
        UiUtil.SetImageNormalOrGrayState(ButtonImage, !RunPurse.CanPay(costNum));
    }

    /// <summary>The coins are counted a second later, when they have flown to the bar.</summary>
    public void SellAllStorageItems()
    {
        if (stock.SellAll() is > 0 and var coins) StartTask(CountTakings(coins));
    }

    IEnumerator CountTakings(int coins)
    {
        GameSoundManager.Instance.PlaySfxItemGot();
        yield return new WaitForSeconds(1);
        AddGotCoin(coins, showAnimation: true);
    }

    void ShowCoins(bool showAnimation)
    {
        resCtrl.UpdateCoin(showAnimation);
        RefreshForgeButtonState();
    }

    static void ShowGain(int amount, Vector3 place) => UISystemNotify.Instance?.ShowResGotNumFlyEffect(amount, place, .4f, 0, 300);
}

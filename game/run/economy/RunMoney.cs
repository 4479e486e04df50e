using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>
/// The run's money as the player sees it come and go. Notes are spent in the run, on the box and on food; coins go home with him;
/// diamonds make up for missing notes.
/// </summary>
public sealed partial class RunMoney(UIBackPackBattleRoundHome home)
{
    static CurrentRun Run => CurrentRun.Instance;

    PanelBackPackBuJuCtrl Board => home.BuJuCtrl;

    /// <summary>A gain with the player's factor.</summary>
    public int Raised(int notes) => WholeGains.Notes(notes, home.unitDataPlayer.GetCoinGainFactor());

    public void Add(int notes, bool showAnimation = false)
    {
        // An item that is still in the air can earn after the run's document was closed.
        if (home.Course.IsOver) return;
        Run.AddNotes(notes);
        ShowNotes(showAnimation);
    }

    /// <summary>Takes at most what there is.</summary>
    public void Spend(int notes) => Add(-notes);

    public void Empty()
    {
        Run.AddNotes(-Run.Notes);
        ShowNotes(showAnimation: false);
    }

    /// <summary>Notes, raised by the player's factor, that fly to the bar from a place on the screen.</summary>
    public void Earn(int notes, Vector3 from)
    {
        var raised = Raised(notes);
        Add(raised);
        Board.ShowBattleCoinGotAnimation(raised, from);
        ShowGain(raised, from, ItemConf.BattleZhiBi);
    }

    public void EarnCoins(int coins, Vector3 from)
    {
        BWarSceneCtrl.Instance.AddCapsRewardTempVal(coins);
        Board.ShowBattleCapsGotAnimation(coins, from);
        ShowGain(coins, from, ItemConf.Coin);
    }

    /// <summary>The income of a night.</summary>
    public void EarnNightly()
    {
        var notes = GameUtil.Whole(home.unitDataPlayer.GetCoinDayNightIncome());
        var coins = GameUtil.Whole(home.unitDataPlayer.GetCapsDayNightIncome() + ConstConfTable.GetInt(ConstConf.BattleRoundRewardCoinNum));
        if (notes >= 1) Earn(notes, home.DayNightCoinFlyPosTransform.Position);
        if (coins >= 1) EarnCoins(coins, home.DayNightCapsFlyPosTransform.Position);
    }

    /// <summary>Spends diamonds that the player is known to have; their count then stays in view or goes.</summary>
    public void SpendDiamonds(int count, bool staysInView)
    {
        Purse.Pay(ItemConf.Money, count);
        ShowDiamonds(staysInView);
    }

    /// <summary>Shows the diamonds in place of the coins, or the coins again.</summary>
    public void ShowDiamonds(bool areShown)
    {
        home.ownDiamondHintGo.SetActive(areShown);
        home.ownTempCapsHintGo?.SetActive(!areShown);
        if (areShown) ShowDiamondCount(Purse.Diamonds);
    }

    public void ShowDiamondCount(long count) => home.TextOwnDiamond.Text = count.ToString(CultureInfo.InvariantCulture);

    public void ShowRefreshPrice() => ShowPrice(Run.RefreshPrice, home.ButtonForge.TargetImage, home.TextForgePriceHint);

    /// <summary>It is red while the notes don't reach it, and its button grey while the diamonds don't either.</summary>
    public void ShowPrice(int price, Image? button, Label? text)
    {
        if (BackpackDataService.LatestBackpackData == null) return;
        text?.Text = price.ToString(CultureInfo.InvariantCulture);
        text?.GetComponent<FontMultiColor>()?.SetColorIndex(Run.Notes < price ? 1 : 0);
        UiUtil.SetImageNormalOrGrayState(button, !Run.CanPay(price));
    }

    void ShowNotes(bool showAnimation)
    {
        home.resCtrl.UpdateCoin(showAnimation);
        ShowRefreshPrice();
    }

    static void ShowGain(int amount, Vector3 place, int itemId) =>
        UISystemNotify.Instance?.ShowResGotNumFlyEffect(amount, place, .4f, 0, 300, itemId);
}

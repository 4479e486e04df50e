using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The trader's cart with three dishes, each to be bought as often as the player can pay. Diamonds change the menu once.</summary>
public sealed class PanelFoodSelectCtrl : RunSubPanel
{
    const float WalkSeconds = 2.5f;
    const float SecondsUntilOpen = 1.8f;

    static readonly WaitForSeconds Glance = new(.2f);

    public SceneObject ContentTotalRootGo = null!;
    public Transform RootTransform = null!;
    public BattleFoodItemSelectCtrl supplyItemGo = null!;
    public Transform supplyParentTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonRefresh = null!;
    public Label TextRefreshPrice = null!;
    public Label TextNotes = null!;
    public Label TextCoins = null!;
    public Label TextDiamonds = null!;
    public Skeleton Trader = null!;

    /// <summary>Coins fly here while the cart stands before their place at the head of the night.</summary>
    public Transform CoinsIcon = null!;

    List<BattleFoodItemSelectCtrl> Dishes => supplyParentTransform.GetComponentsInChildren<BattleFoodItemSelectCtrl>(true);

    static int RefreshPrice => ConstConfTable.GetInt(ConstConf.BackpackFoodSkillRefreshPrice);

    /// <summary>Two different common dishes and a legendary one; none of the menu before, unless there is no other.</summary>
    public static int[] DrawMenu(params int[] before)
    {
        var first = Draw(quality: 1);
        return [first, Draw(quality: 1, first), Draw(quality: 2)];

        int Draw(int quality, params int[] except) =>
            SkillDraw.Food(quality, [.. before, .. except]) is not 0 and var dish ? dish : SkillDraw.Food(quality, except);
    }

    public void ShowUI(UIBackPackBattleRoundHome battleRoundHome)
    {
        DoRefreshAction();
        if (supplyParentTransform.ChildCount == 0)
        {
            SkipEvent();
            return;
        }
        TextRefreshPrice.Text = RefreshPrice.ToString(CultureInfo.InvariantCulture);
        ButtonRefresh.SceneObject.SetActive(true);
        ContentTotalRootGo.SetActive(false);
        Open();
        StartTask(AwaitTrader(battleRoundHome));
    }

    /// <summary>Sells a new menu.</summary>
    public void DoRefresh()
    {
        if (!Purse.CanPay(ItemConf.Money, RefreshPrice))
        {
            UiUtil.ShowHintInfoCurrencyNotEnough();
            return;
        }
        RoundHome.Money.SpendDiamonds(RefreshPrice, true);
        ButtonRefresh.SceneObject.SetActive(false);
        DoRefreshAction([.. Dishes.Select(dish => dish.GetSkillConf().Code)]);
    }

    /// <param name="before">The menu that this one replaces.</param>
    public void DoRefreshAction(params int[] before)
    {
        UiUtil.RemoveAllChildren(supplyParentTransform, immediate: true);
        foreach (var dish in DrawMenu(before)) LoadItem(dish);
        SkillCard.EvenOut(Dishes);
        ShowPurse();
    }

    /// <summary>Adds a dish, if there is such a skill.</summary>
    public void LoadItem(int skillId)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) == null) return;
        supplyItemGo.CopyTo(supplyParentTransform, $"Dish{supplyParentTransform.ChildCount + 1}").RefreshContent(RoundHome, this, skillId);
    }

    /// <summary>Serves a dish that is paid for. Its picture flies off from a place in the world.</summary>
    public void OnSelect(SkillConf skill, Vector3 position)
    {
        RoundHome.Skills.Take(skill, position);
        Trader.Play("cheer", track: 1);
        ShowPurse();
    }

    protected override void OnWake()
    {
        ButtonRefresh.OnTap(DoRefresh);
        ButtonClose.OnTap(() =>
        {
            RoundHome.Money.ShowDiamonds(false);
            FinishEvent();
        });
    }

    protected override void OnEnable() => SwapPlacesOfCoins();

    protected override void OnDisable()
    {
        base.OnDisable();
        SwapPlacesOfCoins();
    }

    void SwapPlacesOfCoins()
    {
        if (BWar.Instance.BattleRoundHome is { BuJuCtrl: { CapsGotFlyToTransform: { } usual } board })
            (board.CapsGotFlyToTransform, CoinsIcon) = (CoinsIcon, usual);
    }

    // He comes to stand where the hero's bubble is. The diamonds wait for him: the night's coins are still flying to their place.
    IEnumerator AwaitTrader(UIBackPackBattleRoundHome roundHome)
    {
        roundHome.playerTalkDialogCtrl.SetPlayerTalkDataShowState(false);
        BWarSceneCtrl.Instance.DoFoodSellerAnimationShowUp(WalkSeconds);
        for (var openAt = Time.SeenTime + SecondsUntilOpen; Time.SeenTime < openAt;) yield return null;
        roundHome.playerTalkDialogCtrl.SetPlayerTalkDataShowState(true);
        roundHome.Money.ShowDiamonds(true);
        ContentTotalRootGo.SetActive(true);
        ComeAnew();
        PopIn(RootTransform);

        // What a dish does to the hero or his pack comes a moment after its sale, and decides what else is worth buying.
        while (true)
        {
            yield return Glance;
            ShowPurse();
        }
    }

    void ShowPurse()
    {
        TextNotes.Text = CurrentRun.Instance.Notes.ToString(CultureInfo.InvariantCulture);
        TextCoins.Text = BWarSceneCtrl.Instance.GetCurrentCapsRewardTempVal().ToString(CultureInfo.InvariantCulture);
        TextDiamonds.Text = Purse.Diamonds.ToString(CultureInfo.InvariantCulture);
        UiUtil.RefreshButtonNormalOrGrayStateByOwnDiamond(ButtonRefresh.TargetImage!, RefreshPrice);
        foreach (var dish in Dishes) dish.RefreshButtonState();
    }
}

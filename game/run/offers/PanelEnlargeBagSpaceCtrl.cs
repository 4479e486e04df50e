namespace Zolm.Logic.Ui.Battle;

/// <summary>Offers one more cell of the backpack for an advert.</summary>
public sealed class PanelEnlargeBagSpaceCtrl : RunSubPanel
{
    public Transform RootTransform = null!;
    public Button ButtonEnlarge = null!;
    public Button ButtonClose = null!;

    Action? openCell;
    int _enlargeCounter;

    /// <summary>The cells opened here in this run.</summary>
    public int GetEnlargeCounter() => _enlargeCounter;

    /// <summary>Lets a cell that can be opened here appear on the board, by the luck of the day and not too often in a run.</summary>
    public void OfferCell()
    {
        if (GetEnlargeCounter() < ConstConfTable.GetInt(ConstConf.BackpackEnlargeBagSpaceAdvMaxCount)
            && GameUtil.odds(ConstConfTable.GetFloat(ConstConf.BackpackEnlargeBagSpaceAdvChanceOddsPerRound)))
            RoundHome.backPackGeZiManager.TryOpenGeZiByAdv();
    }

    /// <summary>Makes the offer; the callback opens the cell.</summary>
    public void Show(Action callback)
    {
        openCell = callback;
        Open(isAsked: true);
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(Hide);
        ButtonEnlarge.OnTap(() => EarnByAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_EXPAND_BAG, Enlarge));
    }

    protected override void OnEnable() => PopIn(RootTransform);

    void Enlarge()
    {
        openCell?.Invoke();
        _enlargeCounter++;
        Hide();
    }
}

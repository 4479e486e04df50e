namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// A panel that lies inactive in the round home until it is opened. Whatever it has set going (an advert, the block on input)
/// ends with the opening it belongs to.
/// </summary>
public abstract class RunSubPanel : ComponentBase
{
    int opening;
    bool blocksInput;

    public bool IsOpen => SceneObject.ActiveSelf;

    protected static UIBackPackBattleRoundHome RoundHome => BWar.Instance.BattleRoundHome!;

    public void Hide()
    {
        Afterimage.Leave(SceneObject);
        SceneObject.SetActive(false);
    }

    /// <summary>Shows an advert, unless the player has bought freedom from them. A reward that comes too late does nothing.</summary>
    /// <param name="scenario">The constant that names the advert's place.</param>
    /// <param name="grant">Gives what was offered, and closes the panel.</param>
    public void EarnByAdvert(string scenario, Action grant)
    {
        if (PlayerDataService.HasEnableNoAds()) grant();
        else ShowAdvert(scenario, grant);
    }

    protected void ShowAdvert(string scenario, Action grant)
    {
        var offeredIn = opening;
        AdvManager.Instance.ShowRewardedAd(ConstConfTable.GetString(scenario), () =>
        {
            if (this != null && opening == offeredIn && !RunExit.HasBegun) grant();
        });
    }

    protected static void PopIn(Transform root) => UiUtil.ShowUIPopAnimation(root);

    /// <summary>Opens the panel, anew if it is open. Windows that lie over the run make way, or it would be asking unseen.</summary>
    protected void Open()
    {
        UIManager.CloseAllOver(RoundHome);
        UiUtil.Restart(SceneObject);
    }

    /// <summary>Closes the panel and lets the night's next event come.</summary>
    protected void FinishEvent()
    {
        Hide();
        RoundHome.OnBattleEventDone();
    }

    /// <summary>Passes over an event that the tables leave empty, so that the run goes on.</summary>
    protected void SkipEvent()
    {
        LogUtil.Warn("{0} has nothing to offer", Name);
        FinishEvent();
    }

    /// <summary>Never in a pause: the entrance that lifts the block would stand still, and the pause could not be left.</summary>
    protected void BlockInput(bool isBlocked)
    {
        blocksInput = isBlocked && Time.Scale > 0;
        UISystemNotify.Instance?.SetOperMaskState(blocksInput);
    }

    protected override void OnDisable()
    {
        opening++;
        if (blocksInput) BlockInput(false);
    }
}

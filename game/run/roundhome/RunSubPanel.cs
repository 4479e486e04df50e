namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// A panel that lies inactive in the round home until it is opened. An advert that it has set going is worth nothing after the opening
/// that it belongs to.
/// </summary>
public abstract class RunSubPanel : ComponentBase
{
    int opening;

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
    public void EarnByAdvert(Constant<string> scenario, Action grant) =>
        AdvManager.Instance.Earn(ConstConfTable.GetString(scenario), InThisOpening(grant));

    protected void ShowAdvert(Constant<string> scenario, Action grant) =>
        AdvManager.Instance.ShowRewardedAd(ConstConfTable.GetString(scenario), InThisOpening(grant));

    protected static void PopIn(Transform root) => UiUtil.ShowUIPopAnimation(root);

    /// <summary>
    /// Opens the panel, anew if it is open. Windows that lie over the run make way, or it would be asking unseen; but a search for an
    /// opponent stays, as nobody else would hear that its fight has come.
    /// </summary>
    /// <param name="isAsked">The player has asked for just this panel, and it answers at once.</param>
    protected void Open(bool isAsked = false)
    {
        UIManager.CloseAllOver(RoundHome, except: UIManager.Instance.GetUILogicScript(nameof(UIBattleMatching)));
        SceneObject.GetOrAddComponent<MustBeSeen>().Enabled = !isAsked;
        UiUtil.Restart(SceneObject);
        if (!isAsked) ComeAnew();
    }

    /// <summary>What the panel is about comes into view only now.</summary>
    protected void ComeAnew()
    {
        // However lately the player has clicked, it was for something else.
        foreach (var mark in GetComponentsInChildren<MustBeSeen>()) mark.ComeAnew(isSurprise: mark.WaitsForPause);
    }

    /// <summary>To be asked in each frame about a button that can end the run: once it has been covered, it has to be seen again.</summary>
    /// <remarks>A window can still come over an open panel, such as the pause, whose button was being pressed.</remarks>
    protected static bool IsInReach(Button button)
    {
        var isInReach = HitTest.At(Camera.Main!.WorldToScreenPoint(button.Transform.Position)).Control == button.Transform;
        if (!isInReach) button.GetComponentInParent<MustBeSeen>()!.ComeAnew();
        return isInReach;
    }

    /// <summary>Closes the panel and lets the night's next event come.</summary>
    protected void FinishEvent()
    {
        Hide();
        RoundHome.Course.EndEvent();
    }

    /// <summary>Passes over an event that the tables leave empty, so that the run goes on.</summary>
    protected void SkipEvent()
    {
        LogUtil.Warn("{0} has nothing to offer", Name);
        FinishEvent();
    }

    protected override void OnDisable() => opening++;

    Action InThisOpening(Action grant)
    {
        var offeredIn = opening;
        return () =>
        {
            if (this != null && opening == offeredIn && RoundHome is { Course.IsClosed: false }) grant();
        };
    }
}

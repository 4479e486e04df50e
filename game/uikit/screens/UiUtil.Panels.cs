namespace Zolm.Logic.Ui;

public static partial class UiUtil
{
    /// <summary>Whether a window may open unasked: not in a pause, over the start screen, or under the guide's mask.</summary>
    public static bool CanInterrupt =>
        Time.Scale > 0 && !GuideManager.IsGuideRunning() && !UIManager.IsUIOpenOrLoading<UIGameEnter>();

    /// <summary>Opens the dialog that tells why the connection is gone and offers to log in again.</summary>
    public static void ShowManualReLoginHint(string? messageHint)
    {
        UIManuallyReLoginCtrl.HintError = messageHint;
        UIManager.OpenUIAsync<UIManuallyReLoginCtrl>();
    }

    /// <summary>Opens the panel that describes a backpack item.</summary>
    public static void ShowUIBackPackItemDescription(int itemId)
    {
        UIBackPackItemDescription.ItemId = itemId;
        UIManager.OpenUIAsync<UIBackPackItemDescription>();
    }

    /// <summary>Closes what must not lie over a run that starts or resumes.</summary>
    public static void CloseConflictUIForEnterBattleShop() => UIManager.CloseUI<UIBackPackItemDescription>();

    /// <summary>Tells the screens that a battle's result has arrived.</summary>
    public static void ShowBattleSceneResult() => EventManager.FireEvent(ZolmEvent.UIFightDataReady);
}

using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Tells the player that a function has opened. Until it has been closed by its button, it comes again at each start.</summary>
public sealed class UINewFunctionOpenHint : UIPanelLogic
{
    public SceneObject TitleDescGo = null!;
    public Button ButtonGot = null!;
    public Image ImageFunctionIcon = null!;
    public SceneObject EffectLightingLoopGo = null!;
    public Label TextFunctionName = null!;
    public Label TextMeaning = null!;

    static readonly PerWorld<Announcement?> Pending = new();

    Announcement? announcement;

    /// <summary>Announces a function on the home page, or opens the panel that its row names; then the callback isn't used.</summary>
    public static void ShowUI(string functionKey, Action? onClosed = null)
    {
        if (NewFunctionOpenConfTable.Instance.GetRecord(functionKey) is not { } row)
        {
            LogUtil.Error("Not found function conf by key: {0}", functionKey);
        }
        else if (row.FunctionOpenUIName != "")
        {
            UIManager.OpenUIAsync(row.FunctionOpenUIName);
            if (row.FunctionPopUI == 1) MarkAnnounced(row);
        }
        else if (row.AutoTrigger == 1 && MockDb.GetPlayersBean().HasFunctionOpened(functionKey))
        {
            EngineLog.Info($"Ignore open new function for opened yet before! {functionKey}");
        }
        else if (!IsMainHomePageActive())
        {
            EngineLog.Info($"Ignore this time to pop new function for main home page not active to function id: {functionKey}");
        }
        else
        {
            Pending.Value = new(row, onClosed);
            UIManager.OpenUIAsync<UINewFunctionOpenHint>();
        }
    }

    public static bool IsMainHomePageActive() => UIGameHome.Instance is { PanelHomeGo.ActiveInHierarchy: true };

    public override void OnUIAwake()
    {
        (announcement, Pending.Value) = (Pending.Value, null);
        ButtonGot.OnTap(Acknowledge);
    }

    // Not on waking: the panel still counts as loading then, and can't be closed.
    public override void OnUIStart()
    {
        if (IsMainHomePageActive()) return;
        var functionKey = announcement?.Row.FunctionKey;
        EngineLog.Info($"Close it this time to pop new function for main home page not active to function id: {functionKey}");
        UIManager.CloseUI<UINewFunctionOpenHint>();
    }

    public override void OnUIEnable()
    {
        if (announcement == null || !IsMainHomePageActive()) return;
        GameSoundManager.Instance.PlaySfxNewFuncOpen();
        UiUtil.LoadImageSprite(ImageFunctionIcon.Transform, ImageFunctionIcon, $"FunctionIcon/{announcement.Row.FunctionIcon}.png");
        TextFunctionName.Text = LanguageTextManager.GetText(LanguageKeysConst.FunctionName(announcement.Row.FunctionKey)) ?? "";
        TextMeaning.Text = LanguageTextManager.GetText(LanguageKeysConst.FunctionMeaning(announcement.Row.FunctionKey)) ?? "";
        StartTask(Reveal());
    }

    IEnumerator Reveal()
    {
        var icon = ImageFunctionIcon.Transform;
        icon.LocalScale = Vector3.Zero;
        ButtonGot.SceneObject.SetActive(false);
        EffectLightingLoopGo.SetActive(false);
        SpringUp(TitleDescGo.Transform, .4f);
        SpringUp(TextFunctionName.Transform, .4f);
        yield return new WaitForSeconds(.1f);

        icon.TweenScale(1.5f, .25f).Then(() => icon.TweenScale(1, .15f).Then(() => EffectLightingLoopGo.SetActive(true)));
        yield return new WaitForSeconds(.4f);

        ButtonGot.SceneObject.SetActive(true);
        SpringUp(ButtonGot.Transform, .25f);
    }

    static void SpringUp(Transform part, float seconds)
    {
        part.StopTweens();
        part.LocalScale = new Vector3(.1f);
        part.TweenScale(1, seconds).Eased(Ease.OutBack);
    }

    void Acknowledge()
    {
        // Closed first, as the callback may announce the next function.
        UIManager.CloseUI<UINewFunctionOpenHint>();
        if (announcement == null) return;
        MarkAnnounced(announcement.Row);
        announcement.OnClosed?.Invoke();
        if (announcement.Row.TriggerNewUserGuideGroup is not "" and var guide) GuideManager.Instance.StartGuideGroup(guide);
    }

    static void MarkAnnounced(NewFunctionOpenConf row) => MockDb.ChangePlayer(player => player.AddOpenedFunction(row.FunctionKey));

    sealed record Announcement(NewFunctionOpenConf Row, Action? OnClosed);
}

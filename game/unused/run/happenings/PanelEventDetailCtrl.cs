namespace Zolm.Logic.Ui.Battle;

/// <summary>An event with its price, to be chosen or only to be looked at. No shipped stage has such events.</summary>
public sealed class PanelEventDetailCtrl : RunSubPanel
{
    public Transform rootTransform = null!;
    public Image ImageIcon = null!;
    public Label TextDesc = null!;
    public Label? TextTitle;
    public ItemWithSmallHintCtrl SmallHintCtrl = null!;
    public Button ButtonChoose = null!;
    public Button ButtonClose = null!;

    BattleEventConf? shown;
    Action? ended;

    /// <summary>Pays the event's price, carries out its actions and ends it, without waiting for the panels that they open.</summary>
    public static IEnumerator IEDoExecuteButtonActionLogic(BattleEventConf eventConf, PanelEventDetailCtrl? eventDetailCtrl)
    {
        if (eventConf.EventCostSkills != "") DoExecuteSkill(eventConf.EventCostSkills, costSkill: true, eventDetailCtrl);
        if (eventConf.EventActionLogic.Length == 0) yield return null;
        new EventActions(RoundHome, skill => DoExecuteSkill(skill, costSkill: false, eventDetailCtrl)).Run(eventConf.EventActionLogic);
        OnEventEnd(eventDetailCtrl);
    }

    public static void DoExecuteSkill(string skillId, bool costSkill, PanelEventDetailCtrl? eventDetailCtrl)
    {
        LogUtil.Info("skill id: {0}", skillId);
        var panel = eventDetailCtrl.OrNull();
        var from = costSkill ? panel?.SmallHintCtrl.Icon.Transform : panel?.ButtonChoose.Transform;
        if (SkillOf(skillId) is { } skill) RoundHome.Skills.Suffer(skill.Code, from);
        else LogUtil.Error("Not found skill: {0}", skillId);
    }

    public static void OnEventEnd(PanelEventDetailCtrl? eventDetailCtrl)
    {
        if (eventDetailCtrl == null) return;
        eventDetailCtrl.ended?.Invoke();
        eventDetailCtrl.CloseUI();
    }

    /// <summary>The callback hears that the event was chosen and is over, whether it worked or not.</summary>
    public void RefreshContent(BattleEventConf eventConf, Action? callback, bool preview)
    {
        (shown, ended) = (eventConf, callback);
        PictureRequest.Replace(ImageIcon, $"{eventConf.Icon}.png");
        TextDesc.Text = eventConf.Desc;
        var title = preview ? LanguageKeysConst.ui_text_event_preview : LanguageKeysConst.ui_text_event;
        TextTitle?.Text = LanguageTextManager.GetText(title) ?? "";

        var price = SkillOf(eventConf.EventCostSkills);
        SmallHintCtrl.SceneObject.SetActive(price != null);
        SmallHintCtrl.RefreshContent(price?.LocalDescription ?? "");
        PictureRequest.Replace(SmallHintCtrl.Icon, price?.IconPath);
        UiUtil.AllowButton(ButtonChoose, isAllowed: true);
        ButtonChoose.SceneObject.SetActive(!preview);
        Open();
    }

    public void DoExecuteEvent()
    {
        if (shown == null) return;
        UiUtil.AllowButton(ButtonChoose, isAllowed: false);
        if (GameUtil.odds(shown.EventOdds))
        {
            StartTask(IEDoExecuteButtonActionLogic(shown, this));
            return;
        }
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_event_failed);
        OnEventEnd(this);
    }

    public void CloseUI() => Hide();

    protected override void OnWake()
    {
        ButtonChoose.OnTap(DoExecuteEvent);
        ButtonClose.OnTap(CloseUI);
    }

    protected override void OnEnable() => PopIn(rootTransform);

    static SkillConf? SkillOf(string code) => SkillConfTable.Instance.GetRecord(code);
}

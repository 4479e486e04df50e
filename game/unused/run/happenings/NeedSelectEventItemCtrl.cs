namespace Zolm.Logic.Ui.Battle;

/// <summary>The icon of an event that waits to be chosen, once.</summary>
public sealed class NeedSelectEventItemCtrl : Component
{
    public Image ImageIcon = null!;
    public Button ButtonIcon = null!;
    public SceneObject hintExecutedGo = null!;
    public SceneObject redPointGo = null!;

    BattleEventConf? row;

    public void RefreshContent(string eventId)
    {
        row = BattleEventConfTable.Instance.GetRecord(eventId);
        PictureRequest.Replace(ImageIcon, row == null ? null : $"{row.Icon}.png");
        ShowDone(false);
        SceneObject.SetActive(true);
    }

    public void OnEventExecuted() => ShowDone(true);

    protected override void OnWake() => ButtonIcon.OnTap(() =>
    {
        if (row == null) return;
        if (hintExecutedGo.ActiveSelf) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_event_done);
        else BWar.Instance.BattleRoundHome?.EventDetailCtrl.RefreshContent(row, OnEventExecuted, preview: false);
    });

    void ShowDone(bool isDone)
    {
        hintExecutedGo.SetActive(isDone);
        redPointGo.SetActive(!isDone);
        UiUtil.SetImageNormalOrGrayState(ImageIcon, isDone);
    }
}

namespace Zolm.Logic.Ui.Battle;

/// <summary>The icon of an event that comes on a later day.</summary>
public sealed class NeedPreHintEventItemCtrl : Component
{
    public Image ImageIcon = null!;
    public Button ButtonIcon = null!;
    public Label TextDayHint = null!;

    BattleEventConf? row;

    public void RefreshContent(int day, string eventId)
    {
        row = BattleEventConfTable.Instance.GetRecord(eventId);
        PictureRequest.Replace(ImageIcon, row == null ? null : $"{row.Icon}.png");
        TextDayHint.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_today, day) ?? "";
        SceneObject.SetActive(true);
    }

    protected override void OnWake() => ButtonIcon.OnTap(() =>
    {
        if (row != null) BWar.Instance.BattleRoundHome?.EventDetailCtrl.RefreshContent(row, null, preview: true);
    });
}

namespace Pip.Tools;

/// <summary>What the notification layer lays over any screen.</summary>
sealed class NotificationSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Notice("HintTextTemplateGo", _ => UiUtil.ShowHintInfoItemNumNotEnough(ItemConf.SoulStone)),
        Notice("HintTextQianSeTemplateGo", layer =>
            layer.ShowHintInfoQinSe(LanguageTextManager.GetText(LanguageKeysConst.ui_text_panel_train_first_open_hint))),
        Notice("PayOperMaskGo", layer => layer.SetPayOperMaskSceneObjectState(true)),
    ];

    static Sample Notice(string name, Action<UISystemNotify> show) =>
        new(name, _ => show(UISystemNotify.Instance!)) { Leave = [], Seconds = 1 };
}

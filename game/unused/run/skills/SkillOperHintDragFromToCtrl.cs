namespace Zolm.Logic.Ui.Battle;

public sealed partial class SkillOperHintDragFromToCtrl
{
    public void ShowHint(Transform fromTransform, Vector2 screenPos, bool showLog, SkillConf skillConf) =>
        ShowHint(fromTransform, screenPos, skillConf);
}

namespace Zolm.Logic.Ui;

public sealed partial class PanelHomeTrainingPanelPropsGroupCtrl
{
    public bool IsAttrUnlocked(BattleAttr attr) => unlocked.Contains(attr);
}

namespace Zolm.Logic.Ui.Battle;

public sealed partial class PanelOperSkillCtrl
{
    public bool HasEmptySlotForSummon() => true;
}

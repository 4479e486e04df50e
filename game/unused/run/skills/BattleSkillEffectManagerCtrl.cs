namespace Zolm.Logic.Ui.Battle;

public sealed partial class BattleSkillEffectManagerCtrl
{
    public void OnPlayerSelectSkill(UnitData playerUnitData, int skillId, Vector3 flyPos) =>
        OnPlayerSelectSkill(playerUnitData, SkillConfTable.Instance.GetRecord(skillId), flyPos);
}

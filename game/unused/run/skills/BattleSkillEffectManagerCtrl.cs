namespace Zolm.Logic.Ui.Battle;

public sealed partial class BattleSkillEffectManagerCtrl
{
    public void OnPlayerSelectSkill(UnitData playerUnitData, int skillId, Vector3 flyPos) =>
        OnPlayerSelectSkill(playerUnitData, SkillConfTable.Instance.GetRecord(skillId), flyPos);

    public void ExecuteSkillEffect(
        BUnitCtrl? casterUnit, SkillConf skillConf, SkillEffectConf effectConf, BUnitCtrl? targetUnit, float skillSpecifiedDamage) =>
        ExecuteSkillEffect(casterUnit, effectConf, targetUnit, skillSpecifiedDamage);

    public void ExecuteSkillEffectToPos(
        BUnitCtrl? casterUnit, SkillConf skillConf, SkillEffectConf effectConf, Vector3 toPos, Vector3 flyFromPos) =>
        ExecuteSkillEffectToPos(casterUnit, effectConf, toPos, flyFromPos);
}

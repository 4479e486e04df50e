namespace Zolm.Logic.Ui.Battle.Skill;

public sealed partial class BBattleSkillEffectCtrl
{
    /// <summary>A bounce lands as the first bullet does.</summary>
    public void OnNextEjectBulletProjectileComplete(object? orbit)
    {
        if (orbit == null) LogUtil.Error("Bug: should not happen");
        OnProjectileComplete(orbit);
    }

    public void StartEffect(
        BUnitCtrl casterUnit, SkillConf skillConf, SkillEffectConf effectConf, BUnitCtrl targetUnit, float skillSpecifiedDamage) =>
        StartEffect(casterUnit, effectConf, targetUnit, skillSpecifiedDamage);

    public void StartEffectByToTargetPos(
        BUnitCtrl casterUnit, SkillConf skillConf, SkillEffectConf effectConf, Vector3 targetPos, Vector3 flyFromPos,
        float skillSpecifiedDamage) =>
        StartEffectByToTargetPos(casterUnit, effectConf, targetPos, flyFromPos, skillSpecifiedDamage);
}

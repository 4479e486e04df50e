namespace Zolm.Logic.Ui.Battle.Skill;

public sealed partial class BBattleSkillEffectCtrl
{
    /// <summary>A bounce lands as the first bullet does.</summary>
    public void OnNextEjectBulletProjectileComplete(object? orbit)
    {
        if (orbit == null) LogUtil.Error("Bug: should not happen");
        OnProjectileComplete(orbit);
    }
}

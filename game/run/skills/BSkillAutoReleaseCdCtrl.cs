namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>Casts one skill whenever its cooldown has passed. That is real time, so the speed-up doesn't hurry it.</summary>
public sealed class BSkillAutoReleaseCdCtrl : Component
{
    const float UsualSeconds = 4;

    BUnitCtrl? caster;
    SkillConf? skill;
    float cooldownSeconds = UsualSeconds;
    float lastCastAt;

    /// <summary>The first cast comes one cooldown from now.</summary>
    public void SetAutoReleaseSkill(BUnitCtrl casterUnit, int skillId, float defaultCd)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) is not { } row) return;
        cooldownSeconds = row.CooldownTimeSecond > 0 ? row.CooldownTimeSecond : defaultCd > 0 ? defaultCd : UsualSeconds;
        (caster, skill, lastCastAt) = (casterUnit, row, BattleClock.Now);
    }

    public bool IsCdReady() => BattleClock.Now - lastCastAt >= cooldownSeconds;

    protected override void OnUpdate()
    {
        if (skill == null || caster == null || !IsCdReady() || !BWarSceneCtrl.Instance.IsWorking()) return;
        if (caster.IsDeath() || caster.GetUnitData().GetHp() <= 0) return;
        lastCastAt = BattleClock.Now;
        BWar.Instance.SkillEffectManagerCtrl.CasterSkill(caster, skill.Code, targetUnit: null, 0);
    }
}

using static zolm.confapi.BattleSkillEffectValType;

namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>What one effect does to the units that it reaches: damage, cure, attributes and control. It is used again and again.</summary>
sealed class SkillImpact
{
    /// <summary>A skill that takes life as its price takes double what its row says.</summary>
    public const int NegativeCureFactor = 2;

    /// <summary>An effect for one unit that has none, or has lost it, takes one this near.</summary>
    const float StandInRadius = 1;

    // The caster's attributes at the cast: the effect may outlive him.
    readonly UnitData strength = new();
    readonly List<BUnitCtrl> reached = [];
    readonly PassingChanges passing = new();
    readonly SkillGrip grip = new();
    SkillEffectConf row = null!;
    BUnitCtrl? caster;
    UnitLegion side;
    float specifiedDamage;

    /// <summary>None for an effect that is aimed at a point.</summary>
    public BUnitCtrl? Target { get; private set; }

    /// <summary>For how long a vortex will hold those it catches.</summary>
    public float HoldSeconds { get; set; }

    bool IsArea => row.AoeRadius != "";
    bool HitsOtherSide => row.Target == BattleSkillEffectTarget.Enemy;

    /// <summary>The damage or cure that an effect promises. What a caster has left is lost with him, his maximum isn't.</summary>
    public static float ValueOf(SkillEffectConf effect, UnitData? caster, UnitData strength)
    {
        var value = StringUtils.ToSingle(effect.EffectVal);
        return effect.EffectValType == Fix ? value : value * effect.EffectValType switch
        {
            HpMaxPercentage => (caster ?? strength).GetHpMax(),
            LostHpPercentage => Math.Max((caster ?? strength).GetHpMax() - (caster?.GetHp() ?? 0), 0),
            CurrentShieldPercentage => caster?.GetShield() ?? 0,
            CurrentDefensePercentage => caster?.GetDefense() ?? 0,
            _ => 0,
        } / 100;
    }

    public void Begin(SkillEffectConf effect, BUnitCtrl casterUnit, BUnitCtrl? target, float damage)
    {
        (row, caster, side, Target, specifiedDamage) = (effect, casterUnit, casterUnit.Legion, target, damage);
        strength.CopyFrom(casterUnit.GetUnitData());
        grip.Begin(effect);
    }

    public void Apply(Vector3 middle, bool isRepeat)
    {
        var changesAttributes = row.ChangeAttrs is not [] && !(isRepeat && row.DisableTimerAttrChange == 1);
        if (changesAttributes && row.ApplyAttrsFirst == 1) ChangeAttributes(middle);
        foreach (var unit in Reach(middle, takesStandIn: true))
        {
            if (row.Category == BattleSkillEffectCategory.Damage) Damage(unit);
            else if (row.Category == BattleSkillEffectCategory.Cure) Cure(unit);
        }
        if (changesAttributes && row.ApplyAttrsFirst == 0) ChangeAttributes(middle);
    }

    /// <summary>Blasts, whirls, pushes or marks those in reach. The hero is spared.</summary>
    public void Control(BattleSkillEffectFrameCtrlTargetType kind, Vector3 middle, bool isFirst)
    {
        if (kind == BattleSkillEffectFrameCtrlTargetType.NotCtrl) return;
        foreach (var unit in Reach(middle, takesStandIn: false))
        {
            if (unit.IsPlayerRole() || grip.HasMoved(unit)) continue;
            if (kind != BattleSkillEffectFrameCtrlTargetType.ApplyAttrs) grip.Move(unit, kind, middle, isFirst, HoldSeconds);
            else
                foreach (var entry in row.CtrlTargetParameters)
                    if (AttrBonus<BattleAttr>.TryParse(entry, out var mark)) passing.Make(unit, [mark]);
        }
    }

    /// <summary>Takes the nearest other unit as its target; false if there is none.</summary>
    public bool TurnToNextTarget(Vector3 from) =>
        (Target = BWarSceneCtrl.Instance.FindNearBy(side, HitsOtherSide, from, -1, Target)) != null;

    /// <summary>Takes back what was meant to last only as long as the effect, and lets go of those it holds.</summary>
    public void End()
    {
        if (row.RevokeAttrChangesOnEnd == 1) passing.TakeBack();
        grip.Release();
    }

    public void Clear()
    {
        (caster, Target) = (null, null);
        reached.Clear();
        passing.Clear();
        grip.Clear();
    }

    List<BUnitCtrl> Reach(Vector3 middle, bool takesStandIn)
    {
        var scene = BWarSceneCtrl.Instance;
        reached.Clear();
        if (IsArea) scene.FindRangeTargets(reached, side, HitsOtherSide, middle, StringUtils.ToSingle(row.AoeRadius), 0);
        else if (Target != null && !Target.IsDeath()) reached.Add(Target);
        else if (takesStandIn) scene.FindRangeTargets(reached, side, HitsOtherSide, middle, StandInRadius, 1);
        return reached;
    }

    void Damage(BUnitCtrl unit)
    {
        var damage = specifiedDamage > 0 ? specifiedDamage : Value();
        strength.SetAttrVal(BattleAttr.BattleAttrAtkExtra, GameUtil.Whole(damage));
        if (!Blow.Strike(unit, strength, damage, IsArea, row.Penetrate == 1, out var dealt, out var isCritical)) return;
        if (caster != null) unit.OnDamageVo(caster, caster.GetUnitData(), dealt, isCritical, true, row.RecoverHpRate);
        else unit.OnDamageVo(null, strength, dealt, isCritical, true, 0);
    }

    // No bonus applies to a negative cure.
    void Cure(BUnitCtrl unit)
    {
        var value = Value();
        unit.Heal(value > 0 ? WholeGains.Raised(value, unit.GetUnitData().GetHPRegenFactor()) : GameUtil.Whole(NegativeCureFactor * value));
        if (value < 0) unit.CheckDeathOrNot();
    }

    float Value() => ValueOf(row, caster.OrNull()?.GetUnitData(), strength);

    void ChangeAttributes(Vector3 middle)
    {
        foreach (var unit in Reach(middle, takesStandIn: true))
        {
            if (row.RevokeAttrChangesOnEnd == 1) passing.Make(unit, row.ChangeAttrs);
            else BattleSkillEffectManagerCtrl.AddAttrOfEffect(row, unit.GetUnitData(), needRevoke: false);
        }
    }
}

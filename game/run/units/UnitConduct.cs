using System.Diagnostics.CodeAnalysis;

namespace Zolm.Logic.Ui.Battle;

/// <summary>What a unit does of its own accord: it walks down its lane until somebody is in reach, and then strikes at intervals.</summary>
sealed class UnitConduct(BUnitCtrl unit, UnitMotion motion)
{
    /// <summary>So near the hero's depth, a monster leaves its lane and walks along the fence.</summary>
    const float LaneEnd = .5f;

    bool walks;
    BUnitCtrl? goal;
    BUnitCtrl? victim;
    float lastAttackTime = float.MinValue;

    public AvatarState State { get; private set; }

    public float AttackInterval
    {
        get
        {
            var data = unit.GetUnitData();
            var seconds = data.GetAttrVal(BattleAttr.BattleAttrAtkCooltime, unit.attackIntervalSeconds) / data.GetAtkSpeedFactor();
            return unit.IsOurBuilding() ? seconds / Hero.GetUnitData().GetAtkSpeedFactor() : seconds;
        }
    }

    static BUnitCtrl Hero => BWar.Instance.BattlePlayerCtrl.UnitCtrl;

    /// <summary>A tower guards the hero, and so measures from him.</summary>
    BUnitCtrl Lookout => unit.IsOurBuilding() ? Hero : unit;

    /// <summary>All towers of a kind reach as far as the best of them; 0 for any other unit.</summary>
    float TowerReach =>
        unit.IsOurBuilding() ? BWarBattleUnitPosManager.Instance.GetBuildingAtkMaxRadius(unit.GetHeroConf()!.BuildingCategory) : 0;

    public void Walk(BUnitCtrl? target) => (walks, goal) = (true, target);

    public void Stand(bool isArmed) => (walks, victim, State) = (false, null, isArmed ? AvatarState.Attacking : AvatarState.Idle);

    public void Step()
    {
        if (State == AvatarState.Attacking) KeepAttacking();
        else if (State == AvatarState.Moving) Advance();
        else if (walks && FindGoal()) SetOff();
    }

    public BUnitCtrl? FindAttackTarget()
    {
        var manner = unit.GetHeroConf()?.AtkAffectTarget ?? BattleAffectTarget.EnemyNearby;
        return BWarSceneCtrl.Instance.FindTarget(Lookout, manner, TowerReach is > 0 and var reach ? reach : unit.GetAtkRange());
    }

    public bool Reaches(BUnitCtrl target)
    {
        var (from, to) = (Lookout.Transform.Position, target.Transform.Position);

        // The fence is as wide as the field: who strikes it in any lane, strikes the hero.
        if (target.IsPlayerRole() && unit.GetHeroConf() is not { DistantAttack: not 0 }) to.X = from.X;
        return Vector3.Distance(from, to) <= (TowerReach is > 0 and var reach ? reach : unit.GetStopDistance(target));
    }

    public void Attack(BUnitCtrl target)
    {
        unit.SetUnitLookAt(target);
        var skill = unit.GetHeroConf()?.ActiveSkillCode ?? "";
        if (skill == "" && !walks) return;
        Swing();
        if (skill == "") unit.ApplySingleDamageToTarget(target);
        else Cast(StringUtils.ToInt32(skill), target);
    }

    /// <summary>The motion of an attack, from which the next one is timed.</summary>
    public void Swing()
    {
        lastAttackTime = BattleClock.Now;
        unit.Avatar.PlayAttack();
    }

    public void SetOff()
    {
        if (!walks) return;
        State = AvatarState.Moving;
        unit.Avatar.PlayWalk();
    }

    static bool IsAlive([NotNullWhen(true)] BUnitCtrl? other) => other != null && !other.IsDeath();

    void Cast(int skill, BUnitCtrl target)
    {
        var data = unit.GetUnitData();
        BWar.Instance.SkillEffectManagerCtrl.CasterSkill(unit, skill, target, Blow.Force(data, data.GetSingleDamage(), area: false, out _));
    }

    bool FindGoal()
    {
        if (IsAlive(goal)) return true;
        goal = unit.FindMoveToTarget();
        if (goal != null) unit.SetUnitLookAt(goal);
        return goal != null;
    }

    // One that outranges the hero sees him before it may stop. Were that enough, it would stand beyond his reach for ever.
    BUnitCtrl? FindVictim() => FindAttackTarget() is { } seen && Reaches(seen) ? seen : null;

    void KeepAttacking()
    {
        if (!IsAlive(victim) || !Reaches(victim))
        {
            victim = FindVictim();
            if (victim == null) SetOff();
            return;
        }
        var wait = lastAttackTime + AttackInterval - BattleClock.Now;
        if (wait <= 0) Attack(victim);
        else if (walks) unit.Avatar.WindUp(wait);
    }

    void Advance()
    {
        if (motion.StepBack() || !FindGoal()) return;

        victim = Reaches(goal!) ? goal : FindVictim();
        if (victim != null)
        {
            State = AvatarState.Attacking;
            Attack(victim);
            return;
        }

        var way = goal!.Transform.Position - unit.Transform.Position;
        if (goal.IsPlayerRole() && Math.Abs(way.Z) >= LaneEnd) way.X = 0;
        motion.Walk(way, unit.GetMoveSpeed());
    }
}

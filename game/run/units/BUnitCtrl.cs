using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Anybody on the battlefield: hero, monster, pet or tower. It holds the attributes; its <see cref="UnitConduct"/> decides where to go
/// and strikes, <see cref="UnitMotion"/> moves it, <see cref="Wounds"/> takes the damage and its <see cref="UnitAvatar"/> shows it all.
/// </summary>
public sealed partial class BUnitCtrl : Component
{
    public UnitLegion Legion = UnitLegion.Enemy;
    public UnitAvatar Avatar = null!;
    public Transform HitPointTransform = null!;
    public Transform HeadHpBarTransform = null!;
    public Transform HeadDropItemTransform = null!;
    public Transform StunPointTransform = null!;

    /// <summary>For a unit whose row gives none.</summary>
    public float attackIntervalSeconds = 4;

    readonly UnitData data = new();
    readonly UnitConduct conduct;
    readonly UnitMotion motion;
    readonly UnitMarks marks;
    HeroConf? row;
    bool isPlayerRole;

    public BUnitCtrl()
    {
        (motion, marks) = (new UnitMotion(this), new UnitMarks(this));
        conduct = new UnitConduct(this, motion);
    }

    public bool BossFlag { get; set; }

    public AvatarState avatarState => conduct.State;

    public bool ControledByBlastFly => motion.IsBlasted;

    public bool ControledByVortex => motion.IsInVortex;

    public bool ControledByKnockBack => motion.IsPushed;

    /// <summary>Where the figure is seen to stand. The hero's is well behind the fence, at which he is struck.</summary>
    public Vector3 FeetPosition => Avatar.Transform.Parent!.Position;

    /// <summary>Straight back along the lane, whether or not there is anybody to walk to.</summary>
    internal Vector3 Backwards => Legion == UnitLegion.Enemy ? Vector3.UnitZ : -Vector3.UnitZ;

    /// <summary>Makes this a unit that walks, with the attributes of its row.</summary>
    public void SetUnitInitData(int heroId, BUnitCtrl? targetToMove)
    {
        conduct.Walk(targetToMove);
        LoadAttributes(heroId);
        row = HeroConfTable.Instance.GetRecord(heroId);
        if (row != null) Avatar.Show(row);
    }

    /// <summary>Makes this a unit that stands, and attacks only by its row's skill.</summary>
    /// <param name="preLoadForBattleBegin">It is only shown, and doesn't look for targets yet.</param>
    public void SetUnMovableHeroInfo(bool preLoadForBattleBegin, HeroConf heroConf, bool loadHeroAttr)
    {
        row = heroConf;
        if (loadHeroAttr) LoadAttributes(heroConf.Code);
        conduct.Stand(isArmed: !preLoadForBattleBegin && heroConf.ActiveSkillCode != "");
        Avatar.Show(heroConf);
    }

    public void SetAsPlayerRole() => isPlayerRole = true;

    public bool IsPlayerRole() => isPlayerRole;

    public HeroConf? GetHeroConf() => row;

    public UnitData GetUnitData() => data;

    public float GetAvatarScale() => row is { AvatarScale: > 0 } ? row.AvatarScale : 1;

    public float GetAtkRange() => data.GetAttackRange();

    public float GetMoveSpeed() => IsHeldStill ? 0 : data.GetMoveSpeed();

    public bool IsBuilding() => row?.SubCategory == HeroCategory.Building;

    public bool IsOurBuilding() => IsBuilding() && Legion == UnitLegion.Own;

    public bool IsOurBuildingAbleToUpgrade() =>
        IsOurBuilding() && row!.Level < BattleBuildingUtil.GetBuildingMaxLevel(row.BuildingCategory);

    public bool IsDeath() => data.GetAttrVal(BattleAttrStateDeath) > 0;

    public void MarkAsDeath() => data.SetAttrVal(BattleAttrStateDeath, 1);

    // Bars and signs.
    public void SetHpBarCtrl(HpBarCtrl? bar)
    {
        marks.Bar = bar;
        SetInitShieldValueUI();
        marks.RefreshBar();
    }

    public void SetInitShieldValueUI() => marks.ShowFirstShield();

    /// <summary>Shows that it has been struck.</summary>
    internal void Flinch()
    {
        Avatar.Flinch();
        marks.Bar?.ShowForAMoment();
    }

    public void ShowFooterStateBuff()
    {
        if (Legion == UnitLegion.Enemy) marks.ShowFootSigns();
    }

    // Walking and striking.
    public BUnitCtrl? FindMoveToTarget() => BWarSceneCtrl.Instance.FindTarget(this, BattleAffectTarget.EnemyNearby, 0);

    /// <summary>Nobody keeps beyond the hero's reach.</summary>
    public float GetStopDistance(BUnitCtrl target) =>
        target.IsPlayerRole() && GetAtkRange() > target.GetAtkRange() ? target.GetAtkRange() - .5f : GetAtkRange();

    public void SetUnitLookAt(BUnitCtrl target) => Avatar.Face(left: target.Transform.Position.X < Transform.Position.X);

    public void PlayIdleAnimation() => Avatar.PlayIdle();

    public void PlayMoveAnimation() => Avatar.PlayWalk();

    /// <summary>The hero's throws don't put his own skill off.</summary>
    public void DoAttackAnimationForPlayerRole() => Avatar.PlayAttack();

    public void OnKnockback() => FallBack(Recoil.FromHit(data));

    public void OnPlayerReviveToMoveBack() => FallBack(Recoil.FromRevival());

    // Being hurt.
    public void ApplySingleDamageToTarget(BUnitCtrl? target) => ApplySingleDamageToTarget(this, target);

    /// <summary>A unit's own plain hit.</summary>
    public static void ApplySingleDamageToTarget(BUnitCtrl? caster, BUnitCtrl? target)
    {
        if (caster == null || target == null) return;
        var pierces = caster.data.GetAttrVal(BattleAttrStateIgnoreDefense) > 0;
        if (!Blow.Strike(target, caster.data, caster.data.GetSingleDamage(), area: false, pierces, out var damage, out var crit)) return;
        if (target.IsPlayerRole()) BWar.Instance.BattlePlayerCtrl.ShowBlowOf(caster);
        if (damage >= 1 && target.IsPlayerRole()) BWar.Instance.BattlePlayerCtrl.ShakeLiBa();
        target.OnDamage(caster, damage, crit, reflectable: true);
    }

    public void OnDamage(BUnitCtrl from, float damage, bool crit, bool reflectable) =>
        OnDamageVo(from, from.data, damage, crit, reflectable, extraLifesteal: 0);

    /// <summary>Where every hit ends, after defence and reduction. Without an attacker nothing is reflected and no life stolen.</summary>
    public void OnDamageVo(BUnitCtrl? from, UnitData fromData, float damage, bool crit, bool reflectable, float extraLifesteal) =>
        new Wounds(this).Take(from.OrNull(), fromData, damage, crit, reflectable, extraLifesteal);

    /// <summary>One second of burning and poison; false when no life is left. The caller looks for the death.</summary>
    public bool ApplyOnTimerAutoDamage() => new Wounds(this).Fester();

    /// <summary>Heals a living unit up to its maximum; beside the hero the whole amount pops up.</summary>
    public void Heal(int amount)
    {
        if (IsDeath()) return;
        data.AddAttrVal(BattleAttrHp, amount);
        if (isPlayerRole) BWar.Instance.PlayerKeyBuffCtrl.ShowRecoverHpEffect(amount);
    }

    public void CheckDeathOrNot()
    {
        if (data.GetHp() > 0 || IsDeath()) return;
        MarkAsDeath();
        if (data.GetAttrVal(BattleAttrReviveCounter) > 0)
        {
            data.SubAttrVal(BattleAttrReviveCounter, 1);
            if (isPlayerRole) BWarSceneCtrl.Instance.OnPlayerRevivedSuccess(manuallyRevived: false);
            else
            {
                // Otherwise nothing but its bar would tell that it has been beaten once.
                ShowDeathEffect();
                Avatar.PopUp();
                OnRevive();
            }
        }
        else if (isPlayerRole) Avatar.FallOver();
        else OnDeath();
    }

    public void OnRevive()
    {
        data.ClearNegativeAttrsAndStateAttrsOnRevive();
        data.SetAttrVal(BattleAttrHp, data.GetHpMax());
        Avatar.GetUp();
        if (row is { OnReviveSkillCode: not "" and var skill })
            BWar.Instance.SkillEffectManagerCtrl.CasterSkill(this, StringUtils.ToInt32(skill), null, 0);
    }

    public void OnDeath()
    {
        ShowDeathEffect();
        if (Legion == UnitLegion.Enemy) BWar.Instance.TaskMissionCtrl.OnKillOneMonster();
        if (BossFlag) BWarSceneCtrl.Instance.BossDead = true;
        HeadDropItemTransform.GetComponentInChildren<MonsterHeadDropItemCtrl>()?.ShowDropAnimation();
        marks.RefreshBar();
        marks.GiveBack();
    }

    // Being thrown about by skills. Each is ignored while the same is going on.
    public void PlayZhaFeiEffect(Vector3 centre, float time, float height, float flyRange, float flyRangeOffset) =>
        motion.Blast(centre, time, height, flyRange, flyRangeOffset);

    public void PlayVortexEffect(Vector3 centre, float duration, float speed, float heightMin, float heightMax) =>
        motion.Swirl(centre, duration, speed, heightMin, heightMax);

    public void OnVortexEnd() => motion.EndSwirl();

    /// <summary>Along its lane.</summary>
    public void PushBack(float duration, float range) => motion.Push(duration, range);

    /// <summary>Sends it along the depth of the field, between two places of the field's own.</summary>
    internal void MarchIn(float start, float end, float seconds) => motion.MarchIn(start, end, seconds);

    /// <summary>The unit is gone at once; its figure stays for a last moment.</summary>
    internal void LeaveField()
    {
        Avatar.Perish(Transform.Parent!);
        SceneObject.DestroyNow();
    }

    bool IsHeldStill => data.HasStateStun() || data.HasStateFrozen();

    protected override void OnUpdate()
    {
        marks.FollowLife();
        if (IsDeath() || motion.Step()) return;
        var isHeldStill = IsHeldStill;
        marks.ShowStun(data.HasStateStun());
        Avatar.ShowStates(data, isHeldStill);
        if (!isHeldStill && Time.DeltaTime > 0 && BWarSceneCtrl.Instance.IsWorking()) conduct.Step();
    }

    protected override void OnDisable()
    {
        if (!World.Current.IsQuitting) marks.GiveBack();
    }

    void ShowDeathEffect()
    {
        if (row != null) BWarSceneCtrl.Instance.OnHitEffectCtrl.ShowOnDeathEffect(row.OnDeathEffectType, Transform.Position);
    }

    void FallBack(Recoil recoil)
    {
        motion.FallBack(recoil);
        conduct.SetOff();
    }

    void LoadAttributes(int heroId)
    {
        BWar.SinkHeroBaseAttrs(data, heroId);
        data.SetAttrVal(BattleAttrHp, data.GetHpMax());
    }
}

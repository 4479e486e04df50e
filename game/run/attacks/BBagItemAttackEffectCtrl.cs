using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Fights a battle for one item of the backpack. Whenever the item has cooled down it throws it at a monster, casts its skill,
/// or, if the item is meant for the hero, tosses it up and lets it shield, heal or pay.
/// </summary>
public sealed partial class BBagItemAttackEffectCtrl : Component
{
    const int CastsInsteadOfThrow = 1;
    const int CastsAtLanding = 2;
    const float DefaultFlySpeed = 10;

    /// <summary>A tossed item acts shortly before the top of its way.</summary>
    const float ActsAtShareOfRise = .8f;

    public ThrownItem Look = null!;
    public float halfUpTime = .5f;
    public float upHeight = 4;
    public AudioSource? throwAudioSource;

    readonly List<BUnitCtrl> blastTargets = [];
    BackpackItemConf? itemConf;
    BBattleBagItemCtrl bagItem = null!;
    BBattlePlayerCtrl player = null!;
    HitAction[] throwActions = [];
    HitAction[] hitActions = [];
    Action<object>? onLanding;
    TaskHandle? selfTask;
    TaskHandle? cooldownTask;
    bool isLoading;
    bool isInFlight;

    public int itemId { get; private set; }

    public bool ReadyToWork { get; private set; }

    /// <summary>The damage that the item has gained in this battle.</summary>
    public int tempAddAtk { get; set; }

    BackpackItemConf Row => itemConf!;
    BUnitCtrl Hero => player.UnitCtrl;
    float CooldownSeconds => player.GetAdjustCd(Row.CoolDownTime);
    int Damage => Row.DamageVal + tempAddAtk;
    bool CanShow => itemConf != null && Look.HasPicture;
    bool MayAct => ReadyToWork && !isInFlight && CanShow && BWarSceneCtrl.Instance.IsWorking() && Hero.GetUnitData().GetHp() > 0;

    /// <summary>Takes an item and loads its picture. An item without row or picture sits the battle out.</summary>
    public void PreLoadItemModel(BackpackItemConf? row, BBattleBagItemCtrl battleBagItemCtrl)
    {
        StopSelfEffect();
        bagItem = battleBagItemCtrl;
        itemId = row?.Id ?? bagItem.GetBackPackItemGeZiCtrl().ItemId;
        itemConf = row ?? BackpackItemConfTable.Instance.GetRecord(itemId);
        if (itemConf == null)
        {
            LogUtil.Error("Not found item : {0}", itemId);
            return;
        }
        (throwActions, hitActions) = (HitAction.Read(Row.ThrowEffect), HitAction.Read(Row.HitTargetEffect));
        isLoading = true;
        SceneObject.SetActive(true);
        Look.Load(Row, done: () => isLoading = false);
    }

    /// <summary>True after a failure, too: the battle waits for this.</summary>
    public bool IsItemModelLoaded() => !isLoading;

    public void DoBattleAttacking(BBattlePlayerCtrl battlePlayerCtrl)
    {
        (player, ReadyToWork) = (battlePlayerCtrl, true);
        bagItem.MakeReady();
    }

    /// <summary>Attacks and starts the cooldown, if a monster is in range.</summary>
    public void TryToAttack()
    {
        if (player.FindTarget(Row.AffectTarget, Hero.GetAtkRange()) is not { } target) return;
        AttackTarget(target, target.HitPointTransform.OrNull() ?? target.Transform, player.HitPointTransform.Position);

        // After the throw, which deactivates this object for a moment and so ends its tasks.
        cooldownTask = StartTask(bagItem.IEShowGrayCdAndItemActivateEffect(CooldownSeconds));
    }

    public void AttackTarget(BUnitCtrl target, Transform aimTransform, Vector3 beginPos)
    {
        if (!RequireModel()) return;
        Hero.SetUnitLookAt(target);
        Hero.DoAttackAnimationForPlayerRole();
        if (Row.ReleaseSkillCode != "" && Row.ReleaseSkillTriggerType == CastsInsteadOfThrow) CastSkill(target);
        else Throw(target, aimTransform, beginPos);
    }

    /// <summary>The thrown item has landed.</summary>
    public void OnProjectileComplete(object? orbit)
    {
        if (Row.OnHitTargetShakeCameraTime > 0) BattleCameraCtrl.Instance.Shake(Row.OnHitTargetShakeCameraTime);
        isInFlight = false;
        if (orbit is not ShellOrbit path) return;
        if (path.Target.OrNull() is not { } target)
        {
            Look.Hide();
            return;
        }

        Transform.Position = path.GetTargetPosition();
        Look.Land();
        var effects = BWarSceneCtrl.Instance.OnHitEffectCtrl;
        effects.ShowOnHitEffect(Row.OnHitTargetEffectType, Transform.Position);
        if ((Row.Aoe == 1 ? StrikeAround(target) : StrikeOne(target)) is Outcome.Critical) effects.ShowCriticalEffect(Transform.Position);
        else effects.Sounds.PlayHitOf(Row);

        if (Row.ReleaseSkillTriggerType == CastsAtLanding) CastSkill(target);
        if (MayAct && bagItem.GetBackPackItemGeZiCtrl().HasAttrAbleToAttackAgain()) TryToAttack();
    }

    public void StopSelfEffect()
    {
        selfTask?.Stop();
        selfTask = null;
    }

    public void EndGrayCdEffect()
    {
        cooldownTask?.Stop();
        bagItem.EndGrayCdEffect();
    }

    protected override void OnUpdate()
    {
        if (ReadyToWork && !bagItem.IsBattling()) Rest();
        if (!MayAct) return;
        if (Row.AffectTarget == BattleAffectTarget.MySelf) selfTask ??= StartTask(ServeHero());
        else if (bagItem.IsCdReady() && !Hero.GetUnitData().HasStateStun()) TryToAttack();
    }

    // The day is over, and the board comes back: no item on it should still look grey.
    void Rest()
    {
        ReadyToWork = false;
        StopSelfEffect();
        EndGrayCdEffect();
    }

    bool RequireModel()
    {
        if (!CanShow) LogUtil.Error("Please preload item model first!");
        return CanShow;
    }

    void Throw(BUnitCtrl target, Transform aim, Vector3 from)
    {
        var arches = Row.ParabolicHeight != 0;
        var seconds = Vector3.Distance(from, aim.Position) / (Row.FlySpeed > 0 ? Row.FlySpeed : DefaultFlySpeed);
        ShellOrbit.Create(arches ? OrbitType.Parabolic : OrbitType.Line, SceneObject, seconds, aim, aim.Position, isTrackTarget: true)
            .SetPosition(from).SetHeight(Row.ParabolicHeight).SetTarget(target).SetOnEnd(onLanding ??= OnProjectileComplete).Begion();
        if (arches) Look.FlySpinning();
        else Look.FlyPointing(aim.Position - from);

        if (throwAudioSource != null) throwAudioSource.Play();
        else BWarSceneCtrl.Instance.OnHitEffectCtrl.Sounds.Play(SoundNames.Thrown);
        isInFlight = true;
        foreach (var action in throwActions) action.ActOnTarget(target.GetUnitData());
        foreach (var action in throwActions) action.ActOnHero(Hero, this);
    }

    Outcome StrikeOne(BUnitCtrl target)
    {
        var outcome = Strike(target);
        if (outcome != Outcome.Missed)
            foreach (var action in hitActions) action.ActOnHero(Hero, this);
        return outcome;
    }

    // What helps the player happens once, however many are hit. The answer is the best of the outcomes.
    Outcome StrikeAround(BUnitCtrl middle)
    {
        foreach (var action in hitActions) action.ActOnHero(Hero, this);

        var best = Outcome.Missed;
        var radius = Hero.GetUnitData().GetBlastRadius() / 100;
        foreach (var unit in BWarSceneCtrl.Instance.FindRangeTargets(blastTargets, Hero.Legion, true, middle.Transform.Position, radius, 0))
        {
            var outcome = Strike(unit);
            if (outcome > best) best = outcome;
        }
        return best;
    }

    Outcome Strike(BUnitCtrl target)
    {
        if (!Blow.Strike(target, Hero.GetUnitData(), Damage, Row.Aoe == 1, Row.PenetrateDamage == 1, out var dealt, out var isCritical))
            return Outcome.Missed;
        target.OnDamage(Hero, dealt, isCritical, true);
        foreach (var action in hitActions) action.ActOnTarget(target.GetUnitData());
        return isCritical ? Outcome.Critical : Outcome.Hit;
    }

    void CastSkill(BUnitCtrl target)
    {
        if (Row.ReleaseSkillCode == "") return;
        BWar.Instance.SkillEffectManagerCtrl.CasterSkill(
            Hero, StringUtils.ToInt32(Row.ReleaseSkillCode), Row.SkillUseMyTarget == 1 ? target : null, CalculateSkillSpecifiedDamage());
    }

    float CalculateSkillSpecifiedDamage()
    {
        if (Row.SkillUseBagItemValue != 1) return 0;
        return Damage > 0 ? Blow.Force(Hero.GetUnitData(), Damage, Row.Aoe == 1, out _) : Row.ShieldVal;
    }

    IEnumerator ServeHero()
    {
        var height = Row.ThrowHeightOnUpHead > 0 ? Row.ThrowHeightOnUpHead : upHeight;
        if (Row.CoolDownTime <= 0)
        {
            if (Row.ShieldVal > 0 || Row.HealValPer > 0 || Row.MoneyVal > 0) Look.Toss(height, halfUpTime);
            GiveToHero();
            yield break;
        }

        while (true)
        {
            if (!BWarSceneCtrl.Instance.IsWorking() || !bagItem.IsCdReady())
            {
                yield return null;
                continue;
            }
            var riseSeconds = Math.Min(halfUpTime, CooldownSeconds / 3);
            Look.Toss(height, riseSeconds);
            cooldownTask = StartTask(bagItem.IEShowGrayCdAndItemActivateEffect(CooldownSeconds));
            yield return new WaitForSeconds(riseSeconds * ActsAtShareOfRise);
            GiveToHero();
            CastSkill(Hero);
        }
    }

    void GiveToHero()
    {
        var hero = Hero.GetUnitData();
        if (Row.ShieldVal > 0) hero.AddAttrVal(BattleAttrShield, WholeGains.Raised(Row.ShieldVal, hero.GetShieldGainExtraRate()));
        if (Row.HealValPer > 0) Hero.Heal(WholeGains.Raised(Row.HealValPer, hero.GetHPRegenFactor()));
        if (Row.MoneyVal > 0) HitAction.GiveNotes(Hero, Row.MoneyVal);
    }

    enum Outcome
    {
        Missed,
        Hit,
        Critical,
    }
}

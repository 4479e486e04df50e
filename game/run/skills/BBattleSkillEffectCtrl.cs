namespace Zolm.Logic.Ui.Battle.Skill;

/// <summary>
/// Plays one effect of a skill through its phases and then returns to the pool: preparing; a bullet and its bounces, or a spell
/// that lasts and repeats; the end. Whom it reaches and what happens to them is up to its <see cref="SkillImpact"/>.
/// </summary>
public sealed partial class BBattleSkillEffectCtrl : PooledEntityComponent
{
    const float EndResourceSeconds = 3.5f;

    /// <summary>Each bounce adds this share of the first bullet's speed.</summary>
    const float SpeedGainPerBounce = .3f;

    readonly SkillImpact impact = new();
    SkillEffectConf row = null!;
    BUnitCtrl? caster;
    Vector3 casterPosition;
    Vector3 targetPosition;
    Vector3? flyFrom;
    Action<object>? onLanding;
    SceneObject? bullet;
    bool isBulletUnderWay;
    bool repeats;
    bool controlsEachFrame;
    float lastedSeconds;
    int repeated;

    /// <summary>Counts the effects that this object has played, so that a bullet that loads late is known for an earlier one's.</summary>
    int use;

    static BUnitCtrl Hero => BWar.Instance.BattlePlayerCtrl.UnitCtrl;

    Vector3 CasterPoint => flyFrom ?? (caster != null ? caster.Transform.Position : casterPosition);
    Vector3 TargetPoint => impact.Target != null ? impact.Target.Transform.Position : targetPosition;

    /// <summary>Draws all of an object above the units.</summary>
    public static void SetRenderLayerToEffectRes(SceneObject sceneObject)
    {
        var layer = sceneObject.GetOrAddComponent<RenderLayer>();
        if (layer is { sortingLayer: SortingLayer.VFX, sortingOrder: 0 }) return;
        (layer.sortingLayer, layer.sortingOrder) = (SortingLayer.VFX, 0);
        layer.Set();
    }

    /// <summary>Lets an object return to the pool after some game time.</summary>
    public static void AddDelayDestroyToPoolToEffectRes(SceneObject sceneObject, float seconds) =>
        sceneObject.GetOrAddComponent<DelayDestroyToPool>().DelayTime = seconds;

    public void StartEffect(BUnitCtrl casterUnit, SkillEffectConf effectConf, BUnitCtrl targetUnit, float skillSpecifiedDamage)
    {
        (targetPosition, flyFrom) = (targetUnit.Transform.Position, null);
        Begin(casterUnit, effectConf, targetUnit, skillSpecifiedDamage);
    }

    public void StartEffectByToTargetPos(
        BUnitCtrl casterUnit, SkillEffectConf effectConf, Vector3 targetPos, Vector3 flyFromPos, float skillSpecifiedDamage)
    {
        (targetPosition, flyFrom) = (targetPos, flyFromPos);
        Begin(casterUnit, effectConf, target: null, skillSpecifiedDamage);
    }

    /// <summary>The bullet has landed.</summary>
    public void OnProjectileComplete(object? orbit)
    {
        // Not where the bullet is: that is up to a frame short, and a blast would reach others at another frame rate.
        Transform.Position = orbit is ShellOrbit path ? path.GetTargetPosition() : TargetPoint;
        WarPool.Instance.Despawn(bullet);
        (bullet, isBulletUnderWay) = (null, false);
    }

    protected override void OnUpdate()
    {
        if (repeats) RepeatIfDue();
        if (controlsEachFrame) impact.Control(row.CtrlTargetTypePerFrame, Transform.Position, isFirst: false);
    }

    protected override void OnReset()
    {
        use++;
        (caster, bullet, lastedSeconds, repeated) = (null, null, 0, 0);
        repeats = controlsEachFrame = isBulletUnderWay = false;
        impact.Clear();
    }

    void Begin(BUnitCtrl casterUnit, SkillEffectConf effect, BUnitCtrl? target, float specifiedDamage)
    {
        (row, caster, casterPosition, enableUpdate) = (effect, casterUnit, casterUnit.Transform.Position, true);
        impact.Begin(effect, casterUnit, target, specifiedDamage);
        StartTask(IEApplyEffect());
    }

    IEnumerator IEApplyEffect()
    {
        Transform.Position = CasterPoint;
        if (row.EffectResPreparingTimeSecond > 0)
        {
            BattleEffects.Show(row.EffectResPreparing, SeenPoint(CasterPoint), row.EffectResPreparingTimeSecond);
            yield return PerformanceUtil.NewWaitForSeconds(row.EffectResPreparingTimeSecond);
        }
        yield return row.EffectBulletFlySpeed > 0 ? Shoot() : Linger();

        if (row.DeathThenTriggerNextEffect != "") LogUtil.Error("触发下一个技能效果暂未实现");
        impact.End();
        WarPool.Instance.Despawn(SceneObject);
    }

    IEnumerator Shoot()
    {
        for (var bounces = 0; ; bounces++)
        {
            Launch(bounces == 0 ? CasterPoint : Transform.Position, row.EffectBulletFlySpeed * (1 + SpeedGainPerBounce * bounces));
            while (isBulletUnderWay) yield return null;

            Strike(isFirst: bounces == 0, row.DurationSecond);
            BattleEffects.Show(row.EffectEndOrBulletBlastRes, Transform.Position, EndResourceSeconds);
            if (bounces >= row.BulletExtraEjectCount || !impact.TurnToNextTarget(Transform.Position)) yield break;
            targetPosition = TargetPoint;
        }
    }

    IEnumerator Linger()
    {
        Transform.Position = TargetPoint;
        var shownAt = BattleClock.Now;
        BattleEffects.Show(row.EffectMainRes, SeenPoint(TargetPoint), row.DurationSecond);
        repeats = row.TimerPerSecond > 0;
        if (row.DelaySecondToTakeEffect > 0) yield return PerformanceUtil.NewWaitForSeconds(row.DelaySecondToTakeEffect);

        controlsEachFrame = row.CtrlTargetTypePerFrame != BattleSkillEffectFrameCtrlTargetType.NotCtrl;
        var secondsLeft = Math.Max(row.DurationSecond - (BattleClock.Now - shownAt), 0);
        Strike(isFirst: true, secondsLeft);
        if (secondsLeft > 0) yield return new WaitForSeconds(secondsLeft);

        repeats = controlsEachFrame = false;
        BattleEffects.Show(row.EffectEndOrBulletBlastRes, SeenPoint(Transform.Position), EndResourceSeconds);
    }

    // By the plan and not by the frames, so that every machine deals as many blows. None falls on the very end.
    void RepeatIfDue()
    {
        var dueAt = (repeated + 1) * row.TimerPerSecond;
        if ((lastedSeconds += Time.DeltaTime) < dueAt || dueAt >= row.DurationSecond) return;
        repeated++;
        impact.Apply(Transform.Position, isRepeat: true);
    }

    void Strike(bool isFirst, float holdSeconds)
    {
        impact.HoldSeconds = holdSeconds;
        impact.Apply(Transform.Position, isRepeat: false);
        impact.Control(row.CtrlTargetOfFirstApply, Transform.Position, isFirst);
        if (isFirst && row.FirstApplyShakeTimeSecond > 0) BattleCameraCtrl.Instance.Shake(row.FirstApplyShakeTimeSecond);
    }

    // The rules have the hero at his fence, but what he casts or is cast on him belongs to his figure.
    static Vector3 SeenPoint(Vector3 point) => point == Hero.Transform.Position ? Hero.FeetPosition : point;

    void Launch(Vector3 from, float speed)
    {
        isBulletUnderWay = true;
        if (row.EffectFlyBulletRes == "") OnProjectileComplete(orbit: null);
        else
            BattleEffects.Spawn(row.EffectFlyBulletRes, (effect: this, use, from, speed), static (made, shot) =>
            {
                if (shot.effect == null || shot.use != shot.effect.use) WarPool.Instance.Despawn(made);
                else shot.effect.Fly(made, shot.from, shot.speed);
            });
    }

    // A bullet that can't be shown still hits.
    void Fly(SceneObject? made, Vector3 from, float speed)
    {
        bullet = made;
        if (made == null)
        {
            OnProjectileComplete(orbit: null);
            return;
        }
        var (shape, target) = (row.EffectBulletFlyType == 0 ? OrbitType.Parabolic : OrbitType.Line, impact.Target.OrNull());
        ShellOrbit.Create(shape, made, Vector3.Distance(from, TargetPoint) / speed, target?.Transform, TargetPoint, isTrackTarget: true)
            .SetPosition(SeenPoint(from)).SetHeight(row.EffectBulletFlyHeight + BWarSceneCtrl.Instance.GetMapGroundParabolicBaseY())
            .SetCaster(caster).SetTarget(target).SetOnEnd(onLanding ??= OnProjectileComplete).Begion();
    }
}

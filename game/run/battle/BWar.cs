namespace Zolm.Logic.Ui.Battle;

/// <summary>The hub of a battle: each of its parts enters itself here when it wakes, and finds the others.</summary>
public sealed class BWar : SingletonComponent<BWar>
{
    public const int NoBattleResult = -1;
    public const int BattleLost = 0;
    public const int BattleWon = 1;

    static readonly PerWorld<int> lastBattleResultTypeForFunctionOpenCheck = new(NoBattleResult);

    /// <summary>How the last run ended, until the home screen has chosen an offer by it. Giving up counts as lost.</summary>
    public static ref int LastBattleResultTypeForFunctionOpenCheck => ref lastBattleResultTypeForFunctionOpenCheck.Value;

    /// <summary>From a battle's start until it is won, lost or given up; also while a revival is on offer.</summary>
    public bool battling { get; set; }

    /// <summary>What is added to every monster of this run.</summary>
    public UnitData EnemyInitUnitData { get; } = new();

    // The field. These are there from the first run on.
    public BBattlePlayerCtrl BattlePlayerCtrl { get; set; } = null!;
    public BTaskMissionCtrl TaskMissionCtrl { get; set; } = null!;
    public DangerHintCtrl DangerHintCtrl { get; set; } = null!;
    public BBattleDayNightCtrl BattleDayNightCtrl { get; set; } = null!;
    public BMonsterDropItemManageCtrl MonsterDropItemManageCtrl { get; set; } = null!;
    public BBattleMapCtrl BattleMapCtrl { get; set; } = null!;
    public BBattleSceneEnvEffectCtrl BattleSceneEnvEffectCtrl { get; set; } = null!;

    // Bars, numbers and skills.
    public BHpBarManagerCtrl HpBarManagerCtrl { get; set; } = null!;
    public BPlayerHpBarCtrl PlayerHpBarCtrl { get; set; } = null!;
    public BPlayerKeyBuffCtrl PlayerKeyBuffCtrl { get; set; } = null!;
    public HitHintEffectGroupCtrl DamageTextHintEffectGroupCtrl { get; set; } = null!;
    public BattleSkillEffectManagerCtrl SkillEffectManagerCtrl { get; set; } = null!;

    // The run's screen. These come and go with it.
    public UIBackPackBattleRoundHome? BattleRoundHome { get => field.OrNull(); set; }
    public PanelEnlargeBagSpaceCtrl? EnlargeBagSpaceCtrl { get => field.OrNull(); set; }
    public Transform? BagItemsRootTransform { get => field.OrNull(); set; }

    /// <inheritdoc cref="BaseAttributes.Neutral"/>
    public static UnitData GetKeyBaseInitAttrData() => BaseAttributes.Neutral;

    /// <inheritdoc cref="BaseAttributes.Fill"/>
    public static UnitData SinkHeroBaseAttrs(UnitData unitData, int heroId) => BaseAttributes.Fill(unitData, heroId);

    /// <summary>The point among the screen elements that lies over a point of the battlefield.</summary>
    public static Vector3 ToUIWorldPos(Vector3 position) =>
        UIManager.Instance.camera.ScreenToWorldPoint(BattleCameraCtrl.Instance.ToScreenPos(position)) with { Z = 0 };

    /// <summary>Lets the number of a hit rise from its target.</summary>
    public void ShowDamageVoFlyText(BUnitCtrl? targetUnitCtrl, float damageV, bool crit)
    {
        var colour = targetUnitCtrl?.IsPlayerRole() == true ? PopTextColorType.DamageRed
            : crit ? PopTextColorType.DamageCritYellow
            : PopTextColorType.DamageNormalWhite;
        ShowNumber(targetUnitCtrl, Math.Max(GameUtil.Whole(damageV), 0), crit, colour);
    }

    /// <summary>The same for a second of burning or poison, which shows one number for all monsters.</summary>
    public void ShowTimerDamageVoFlyText(BUnitCtrl? targetUnitCtrl, float damage, PopTextColorType colorType)
    {
        var number = GameUtil.Whole(damage);
        if (targetUnitCtrl is not { Legion: UnitLegion.Enemy }) ShowNumber(targetUnitCtrl, number, crit: false, colorType);
        else DamageTextHintEffectGroupCtrl.SumUp(number, colorType, ToUIWorldPos(targetUnitCtrl.HitPointTransform.Position));
    }

    public void ShowBlastReflectDamageEffect(Vector3 position) => BWarSceneCtrl.Instance.OnHitEffectCtrl.ShowFanTanEffect(position);

    void ShowNumber(BUnitCtrl? target, int number, bool crit, PopTextColorType colour)
    {
        if (target == null) return;

        // From his chest, the hero's numbers would rise behind his life bar; from his feet, red over his brown pack.
        var start = target.IsPlayerRole() ? target.FeetPosition - Vector3.UnitZ * 2 : target.HitPointTransform.Position;
        DamageTextHintEffectGroupCtrl.ShowPopNum(number, crit, colour, ToUIWorldPos(start));
    }
}

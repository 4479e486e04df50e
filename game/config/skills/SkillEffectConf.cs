namespace zolm.confapi;

/// <summary>One thing that a skill does, and how it looks. The fields ending in "Res" name templates below "Effect/".</summary>
public sealed class SkillEffectConf : KeyAbleConf<string>
{
    public string Code = "";
    public BattleSkillEffectTarget Target;
    public BattleSkillEffectTargetCondition TargetSearchCondition;
    public float SearchRadius;

    /// <summary>How many items, buildings or summons; -1 for all buildings.</summary>
    public int AffectCount;

    /// <summary>A number; empty for a single target.</summary>
    public string AoeRadius = "";

    /// <summary>The chance from 0 to 1 that the effect happens at all.</summary>
    public float Odds;

    public BattleSkillEffectCategory Category;
    public BattleSkillEffectValType EffectValType;

    /// <summary>A number, read as <see cref="EffectValType"/> says; for buildings their <see cref="BuildingCategory"/>.</summary>
    public string EffectVal = "";

    /// <summary>For the targets. The file joins them by "|".</summary>
    public AttrBonus<BattleAttr>[] ChangeAttrs = [];

    /// <summary>1: the attributes change before the damage or cure, not after.</summary>
    public int ApplyAttrsFirst;

    /// <summary>1: the damage ignores defence.</summary>
    public int Penetrate;

    /// <summary>The percentage of the damage that heals the caster.</summary>
    public float RecoverHpRate;

    /// <summary>1: the attributes change back at the end.</summary>
    public int RevokeAttrChangesOnEnd;

    /// <summary>0 an arc, else a straight line.</summary>
    public int EffectBulletFlyType;

    /// <summary>Units a second; 0 for no bullet.</summary>
    public float EffectBulletFlySpeed;

    public float EffectBulletFlyHeight;

    /// <summary>Bounces to further targets.</summary>
    public int BulletExtraEjectCount;

    public string EffectFlyBulletRes = "";
    public string EffectEndOrBulletBlastRes = "";

    /// <summary>Shown at the caster for <see cref="EffectResPreparingTimeSecond"/> before the effect starts.</summary>
    public string EffectResPreparing = "";

    public float EffectResPreparingTimeSecond;

    /// <summary>Shown at the target.</summary>
    public string EffectMainRes = "";

    public float FirstApplyShakeTimeSecond;

    /// <summary>How long an effect without a bullet lasts.</summary>
    public float DurationSecond;

    /// <summary>Seconds between repeats while it lasts; 0 applies it once.</summary>
    public float TimerPerSecond;

    public BattleSkillEffectFrameCtrlTargetType CtrlTargetOfFirstApply;
    public BattleSkillEffectFrameCtrlTargetType CtrlTargetTypePerFrame;

    /// <summary>
    /// Knock-back: seconds, distance. Vortex: speed, low, high. Blast: seconds, height, distance, scatter. Or attribute entries.
    /// </summary>
    public string[] CtrlTargetParameters = [];

    /// <summary>1: repeats leave the attributes alone.</summary>
    public int DisableTimerAttrChange;

    /// <summary>Seconds between showing and acting.</summary>
    public float DelaySecondToTakeEffect;

    // Part of the file's form, but without effect on the game.
    public string DeathThenTriggerNextEffect = "";

    public override string GetConfKey() => Code;
}

public sealed class SkillEffectConfTable : ConfTable<SkillEffectConfTable, string, SkillEffectConf>;

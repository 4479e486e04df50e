using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Whether a skill would do a fair part of what its card says, were it taken now. All that a run draws, deals and sells asks here.
/// </summary>
static class SkillPromise
{
    /// <summary>A chance of so many percent can't grow.</summary>
    const float Certain = 100;

    /// <summary>What a skill must do, at the least, of all that it says.</summary>
    const float FairPart = 1 / 3f;

    static BWarBattleUnitPosManager Camp => BWarBattleUnitPosManager.Instance;

    public static bool Holds(SkillConf skill) =>
        skill.ExecutableTimeFrameAfterSelect != 0
        || BWar.Instance.BattleRoundHome is not { } run
        || PartsKept(run, skill).DefaultIfEmpty(1).Average() >= FairPart;

    /// <summary>Whether a deal at this price would take with one hand what it gives with the other.</summary>
    public static bool IsUndoneBy(SkillConf gain, SkillConf price) => Changed(gain).Intersect(Changed(price)).Any();

    /// <summary>What a skill builds, or raises when no plot is free.</summary>
    public static BuildingCategory? BuildingOf(SkillConf skill) =>
        EffectsOf(skill).FirstOrDefault(effect => effect.Target == BattleSkillEffectTarget.OurBuilding) is { } effect
            ? BattleBuildingUtil.KindOf(effect)
            : null;

    /// <summary>The item that a skill would raise by a level.</summary>
    public static BackPackItemGeZiCtrl? ItemRaisedBy(SkillConf skill) =>
        EffectsOf(skill).FirstOrDefault(effect => effect.Category == BattleSkillEffectCategory.UpgradeItem) is { } effect
            ? BWar.Instance.BattleRoundHome?.BuJuCtrl.FindItemToRaise(effect.TargetSearchCondition)
            : null;

    static IEnumerable<SkillEffectConf> EffectsOf(SkillConf skill) =>
        skill.Effects.Select(code => SkillEffectConfTable.Instance.GetRecord(code)).OfType<SkillEffectConf>();

    static UnitData ChangesOf(SkillConf skill)
    {
        var change = new UnitData();
        BattleSkillEffectManagerCtrl.AddAttrs(skill.AddPlayerAttrs, change, needRevoke: false);
        return change;
    }

    // The three attributes behind the maximum of life are one to the player.
    static IEnumerable<BattleAttr> Changed(SkillConf skill) => ChangesOf(skill).attrs.Keys
        .Select(attr => attr is BattleAttrMaxHPAddPercentage or BattleAttrMaxHPSubPercentage ? BattleAttrMaxHP : attr);

    /// <summary>How much of each thing that it says would come true. Coins are no use to the run.</summary>
    static IEnumerable<float> PartsKept(UIBackPackBattleRoundHome run, SkillConf skill)
    {
        foreach (var (attr, change) in ChangesOf(skill).attrs)
            yield return attr is BattleAttrCriticalChanceRate or BattleAttrLuck ? PartOf(change, Certain - TotalOf(run, attr)) : 1;
        if (skill.GetBattleExp > 0) yield return run.EventSelectCtrl.IsOnLastLevel ? 0 : 1;
        foreach (var effect in EffectsOf(skill))
            yield return effect.Category == BattleSkillEffectCategory.Cure ? PartHealed(skill, effect) : Works(run, effect) ? 1 : 0;
    }

    static float TotalOf(UIBackPackBattleRoundHome run, BattleAttr attr)
    {
        var total = new UnitData();
        run.SinkAllBattleTotalAttrsData(total);
        return total.GetAttrVal(attr);
    }

    static bool Works(UIBackPackBattleRoundHome run, SkillEffectConf effect) => effect switch
    {
        { Category: BattleSkillEffectCategory.UpgradeItem } => run.BuJuCtrl.FindItemToRaise(effect.TargetSearchCondition) != null,
        { Category: BattleSkillEffectCategory.ReplaceBuilding } => Camp.HasOtherBuildingExceptCategory(BattleBuildingUtil.KindOf(effect)),
        { Target: BattleSkillEffectTarget.OurBuilding } =>
            Camp.StepsLeftFor(BattleBuildingUtil.KindOf(effect)) >= Math.Max(effect.AffectCount, 1),
        { Target: BattleSkillEffectTarget.OurTroop } => Camp.FindEmptySlotForHeroOrPet() != null,
        _ => true,
    };

    // After the skill's own attributes, which bring life of their own.
    static float PartHealed(SkillConf skill, SkillEffectConf effect)
    {
        var hero = new UnitData();
        hero.CopyFrom(BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData());
        BattleSkillEffectManagerCtrl.Strengthen(hero, skill);
        return PartOf(SkillImpact.ValueOf(effect, hero, hero), hero.GetHpMax() - hero.GetHp());
    }

    static float PartOf(float said, float possible) => said > 0 ? Math.Clamp(possible / said, 0, 1) : 1;
}

using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Whether a skill would do what its card says, were it taken now. All that a run draws, deals and sells asks here.</summary>
static class SkillPromise
{
    /// <summary>A chance of so many percent can't grow.</summary>
    const float Certain = 100;

    /// <summary>A smaller wound isn't seen on the life bar.</summary>
    const float SmallestWound = 1;

    static BWarBattleUnitPosManager Camp => BWarBattleUnitPosManager.Instance;

    public static bool Holds(SkillConf skill) =>
        skill.ExecutableTimeFrameAfterSelect != 0
        || BWar.Instance.BattleRoundHome is not { } run
        || (Changed(skill).All(attr => CanGrow(run, attr)) && EffectsOf(skill).All(effect => Works(run, skill, effect)));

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

    // The three attributes behind the maximum of life are one to the player.
    static IEnumerable<BattleAttr> Changed(SkillConf skill)
    {
        var change = new UnitData();
        BattleSkillEffectManagerCtrl.AddAttrs(skill.AddPlayerAttrs, change, needRevoke: false);
        return change.attrs.Keys
            .Select(attr => attr is BattleAttrMaxHPAddPercentage or BattleAttrMaxHPSubPercentage ? BattleAttrMaxHP : attr);
    }

    static bool CanGrow(UIBackPackBattleRoundHome run, BattleAttr attr)
    {
        if (attr is not (BattleAttrCriticalChanceRate or BattleAttrLuck)) return true;
        var total = new UnitData();
        run.SinkAllBattleTotalAttrsData(total);
        return total.GetAttrVal(attr) < Certain;
    }

    static bool Works(UIBackPackBattleRoundHome run, SkillConf skill, SkillEffectConf effect) => effect switch
    {
        { Category: BattleSkillEffectCategory.Cure } => HasLifeToRestore(skill),
        { Category: BattleSkillEffectCategory.UpgradeItem } => run.BuJuCtrl.FindItemToRaise(effect.TargetSearchCondition) != null,
        { Category: BattleSkillEffectCategory.ReplaceBuilding } => Camp.HasOtherBuildingExceptCategory(BattleBuildingUtil.KindOf(effect)),
        { Target: BattleSkillEffectTarget.OurBuilding } =>
            Camp.StepsLeftFor(BattleBuildingUtil.KindOf(effect)) >= Math.Max(effect.AffectCount, 1),
        { Target: BattleSkillEffectTarget.OurTroop } => Camp.FindEmptySlotForHeroOrPet() != null,
        _ => true,
    };

    // After the skill's own attributes, for a stew makes the room that it fills.
    static bool HasLifeToRestore(SkillConf skill)
    {
        var hero = new UnitData();
        hero.CopyFrom(BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData());
        BattleSkillEffectManagerCtrl.AddAttrs(skill.AddPlayerAttrs, hero, needRevoke: false);
        return hero.GetHpMax() - hero.GetHp() >= SmallestWound;
    }
}

namespace Zolm.Logic.Ui.Battle;

/// <summary>A fallen hero gets up with all of his life, but pays with some of it: so says the skill that his row names for it.</summary>
public static class Revival
{
    /// <summary>What he has left, from 0 to 1.</summary>
    public static float ShareOfLife(HeroConf hero) => ShareOfLife(
        SkillConfTable.Instance.GetRecord(hero.OnReviveSkillCode)?.Effects
            .Select(code => SkillEffectConfTable.Instance.GetRecord(code)).OfType<SkillEffectConf>() ?? []);

    /// <summary>The same for the effects of that skill.</summary>
    public static float ShareOfLife(IEnumerable<SkillEffectConf> effects) => 1 + effects
        .Where(effect => effect is { Category: BattleSkillEffectCategory.Cure, EffectValType: BattleSkillEffectValType.HpMaxPercentage })
        .Sum(effect => Skill.SkillImpact.NegativeCureFactor * StringUtils.ToSingle(effect.EffectVal) / 100);
}

using Velk.Util;
using Zolm.Logic.Ui.Battle;
using static zolm.confapi.BattleAttr;

namespace Pip.Content;

/// <summary>
/// The first hero as he comes to a stage: with each lesson that he can pay from one win before it, and any item that he can have found.
/// </summary>
sealed class StageHero
{
    /// <summary>Of life, so that no blow is stopped by its end.</summary>
    const float Plenty = 100_000;

    readonly UnitData trained = BaseAttributes.NewNeutral();
    readonly List<BackpackItemConf> items;
    readonly float monstersBlow;

    public StageHero(TableFiles tables, BackpackStageConf stage)
    {
        Stage = stage.StageCode;
        monstersBlow = stage.BossDamage;
        var past = tables.Rows<BackpackStageConf>().Where(other => other.StageCode < Stage).ToList();
        items = ItemsFrom(tables, [.. past, stage], past);

        if (tables.Rows<HeroConf>().FirstOrDefault(unit => unit.SubCategory == HeroCategory.Hero) is not { } hero) return;
        trained.AddAttrVal(BattleAttrMaxHP, hero.InitHp);
        foreach (var (attribute, value) in hero.InitPlayerAttrs) trained.AddAttrVal(attribute, value);

        var nightsPay = tables.Rows<ConstConf>().Where(constant => constant.Name == ConstConf.BattleRoundRewardCoinNum)
            .Sum(constant => constant.IntValue);
        var purse = past.Select(won => won.Rounds * nightsPay).DefaultIfEmpty().Max();
        var doors = tables.Rows<BattleAttrTrainUnlockConf>().ToList();
        Lessons = [.. tables.Rows<BattleAttrTrainConf>().Where(lesson => PriceOf(lesson) <= purse)];
        foreach (var lesson in Lessons) trained.AddAttrVal((BattleAttr)lesson.TrainAttrId, lesson.AttrAddDeltaVal);

        int PriceOf(BattleAttrTrainConf lesson) => lesson.TrainCoinPrice
            + (lesson.Level > 1 ? 0 : doors.Where(door => door.UnlockOpenAttrs.Contains(lesson.TrainAttrId)).Sum(door => door.UnlockPrice));
    }

    public int Stage { get; }

    public IReadOnlyList<BattleAttrTrainConf> Lessons { get; } = [];

    public bool CanHave(BackpackItemConf item) => items.Contains(item);

    /// <summary>Whether rounding leaves him anything of a gain in place of another, with his lessons as without them.</summary>
    public bool Feels(BattleAttr attribute, float gain, float insteadOf = 0) =>
        IsFelt(trained, attribute, gain, insteadOf) && FeelsUntrained(attribute, gain, insteadOf);

    /// <summary>The same, if he has had no lesson in that attribute.</summary>
    public bool FeelsUntrained(BattleAttr attribute, float gain, float insteadOf)
    {
        var hero = new UnitData();
        hero.CopyFrom(trained);
        foreach (var lesson in Lessons)
            if (lesson.TrainAttrId == (int)attribute) hero.SubAttrVal(attribute, lesson.AttrAddDeltaVal);
        return IsFelt(hero, attribute, gain, insteadOf);
    }

    /// <summary>What a throw or a hit does, beside its damage.</summary>
    public float Worth(HitAction action) => action.Kind switch
    {
        BattleActionEffectType.AddSelfAtk => WholeGains.AddedDamage(action.First),
        BattleActionEffectType.RecoverHpByHpMax => WholeGains.ShareOfLife(trained.GetHpMax(), action.First),
        BattleActionEffectType.AddTargetAttr => GameUtil.Whole(action.Second ?? 0),
        _ => GameUtil.Whole(action.First),
    };

    bool IsFelt(UnitData hero, BattleAttr attribute, float gain, float insteadOf)
    {
        return !EffectsOf(gain).SequenceEqual(EffectsOf(insteadOf));

        IEnumerable<float> EffectsOf(float value)
        {
            var raised = new UnitData();
            raised.CopyFrom(hero);
            raised.AddAttrVal(attribute, value);
            return EffectsIn(raised, attribute);
        }
    }

    /// <summary>All that an attribute does for a hero, in the numbers that a run counts.</summary>
    IEnumerable<float> EffectsIn(UnitData hero, BattleAttr attribute) => attribute switch
    {
        BattleAttrPowerFactor or BattleAttrDistanceDamageFactor or BattleAttrCriticalDamage =>
            from blow in BlowsOf(hero)
            from force in new[] { 1, hero.GetCritDamage() / 100 }
            select (float)WholeGains.LifeLeft(Plenty, blow * force),
        BattleAttrLifestealPercentageFactor =>
            BlowsOf(hero).Select(blow => (float)WholeGains.Stolen(blow, hero.GetLifestealPercentageFactor())),
        BattleAttrDefense => [WholeGains.LifeLeft(Plenty, monstersBlow - hero.GetDefense())],
        BattleAttrShieldGainFactor => items.Select(item => (float)WholeGains.Raised(item.ShieldVal, hero.GetShieldGainExtraRate())),
        BattleAttrHPRegenFactor => items.Select(item => (float)WholeGains.Raised(item.HealValPer, hero.GetHPRegenFactor())),
        BattleAttrCoinGainFactor => [WholeGains.Notes(GameUtil.Whole(hero.GetCoinDayNightIncome()), hero.GetCoinGainFactor())],
        BattleAttrMaxHP or BattleAttrMaxHPAddPercentage => [GameUtil.Whole(hero.GetHpMax())],
        BattleAttrLuck or BattleAttrNightIncome or BattleAttrBagExpansion => [GameUtil.Whole(hero.GetAttrVal(attribute))],
        _ => [hero.GetAttrVal(attribute)],
    };

    IEnumerable<float> BlowsOf(UnitData hero) =>
        items.Select(item => item.DamageVal * (item.Aoe == 1 ? hero.GetRangeDamageRate() : hero.GetSingleDamageRate()));

    /// <summary>At all their levels.</summary>
    static List<BackpackItemConf> ItemsFrom(TableFiles tables, BackpackStageConf[] met, List<BackpackStageConf> won)
    {
        var known = tables.Rows<ConstConf>().Where(constant => constant.Name == ConstConf.BackpackStageRerollBaseItems)
            .SelectMany(constant => constant.StringArrayValue)
            .Concat(met.SelectMany(stage => stage.NewDropItem).Select(id => $"{id}"))
            .Concat(won.Select(stage => stage.PassDropItem)).ToHashSet();

        // The rows of a chain stand in its order.
        var items = new List<BackpackItemConf>();
        foreach (var item in tables.Rows<BackpackItemConf>())
        {
            if (!known.Contains($"{item.Id}")) continue;
            items.Add(item);
            known.Add(item.NextHighLevelItem);
        }
        return items;
    }
}

using static zolm.confapi.BattleSkillEffectCategory;
using static zolm.confapi.BattleSkillEffectTarget;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// The one way to cast a skill. What changes attributes, items, buildings or troops is done when the call returns;
/// what acts on units is handed to a <see cref="BBattleSkillEffectCtrl"/>, which plays it out.
/// </summary>
public sealed partial class BattleSkillEffectManagerCtrl : Component
{
    const string EffectTemplate = "template/BattleSkillEffect";
    const int All = -1;
    const int BuildingStepsForAll = 8;

    static BUnitCtrl Hero => BWar.Instance.BattlePlayerCtrl.UnitCtrl;

    public static void AddAttrOfEffect(SkillEffectConf effectConf, UnitData unitData, bool needRevoke) =>
        AddAttrs(effectConf.ChangeAttrs, unitData, needRevoke);

    public static void AddAttrs(AttrBonus<BattleAttr>[] attrs, UnitData unitData, bool needRevoke)
    {
        foreach (var (attr, value) in attrs) unitData.AddAttrVal(attr, value, needRevoke);
    }

    /// <summary>Gives the hero what a picked skill adds. His life grows at once with its maximum, and never stays above it.</summary>
    public static void Strengthen(UnitData hero, SkillConf skillConf)
    {
        var maximum = hero.GetHpMax();
        AddAttrs(skillConf.AddPlayerAttrs, hero, needRevoke: false);
        hero.AddAttrVal(BattleAttr.BattleAttrHp, Math.Max(hero.GetHpMax() - maximum, 0));
    }

    /// <summary>The player has picked a skill that acts at once. Its attributes go onto the run's record, and so last.</summary>
    public void OnPlayerSelectSkill(UnitData playerUnitData, SkillConf? skillConf, Vector3 flyPos)
    {
        if (skillConf == null) return;
        if (playerUnitData != Hero.GetUnitData()) AddAttrs(skillConf.AddPlayerAttrs, playerUnitData, needRevoke: false);

        // The hero gets the run's record only at the next battle, and till then his life would stop at the old maximum.
        Strengthen(Hero.GetUnitData(), skillConf);

        var home = BWar.Instance.BattleRoundHome;
        if (skillConf.GetBattleCoin > 0) home?.Money.EarnCoins(skillConf.GetBattleCoin, flyPos);
        if (skillConf.GetBattleZhiBi > 0) home?.Money.Earn(skillConf.GetBattleZhiBi, flyPos);
        if (skillConf.GetBattleExp > 0) PanelEventSelectCtrl.Instance.OrNull()?.OnExpRewardGot(skillConf.GetBattleExp);

        foreach (var code in skillConf.Effects)
            if (SkillEffectConfTable.Instance.GetRecord(code) is { } effect) ExecuteSkillEffect(Hero, effect, Hero, 0);
    }

    /// <summary>Casts at a unit; without one, each effect finds its own. A damage above 0 replaces that of the effects.</summary>
    public void CasterSkill(BUnitCtrl casterUnit, int skillId, BUnitCtrl? targetUnit, float skillSpecifiedDamage)
    {
        if (BeginCast(casterUnit, skillId) is not { } skill) return;
        foreach (var code in skill.Effects)
            if (EffectOf(code) is { } effect) ExecuteSkillEffect(casterUnit, effect, targetUnit, skillSpecifiedDamage);
    }

    /// <summary>Casts at a point of the field.</summary>
    public void CasterSkill(BUnitCtrl casterUnit, int skillId, Vector3 toPos, Vector3 flyFromPos)
    {
        if (BeginCast(casterUnit, skillId) is not { } skill) return;
        foreach (var code in skill.Effects)
            if (EffectOf(code) is { } effect) ExecuteSkillEffectToPos(casterUnit, effect, toPos, flyFromPos);
    }

    public void ExecuteSkillEffect(BUnitCtrl? casterUnit, SkillEffectConf effectConf, BUnitCtrl? targetUnit, float skillSpecifiedDamage)
    {
        if (!GameUtil.odds(effectConf.Odds)) return;
        if (effectConf.Target is not (Self or Enemy) || casterUnit == null)
        {
            ApplyAtOnce(effectConf, complainsOfNoItem: false);
            return;
        }

        var target = targetUnit.OrNull() ?? BWarSceneCtrl.Instance.FindTarget(
            casterUnit, effectConf.Target == Enemy, (int)effectConf.TargetSearchCondition, effectConf.SearchRadius);
        if (target == null) return;
        var wanted = (casterUnit, effectConf, target, skillSpecifiedDamage);
        BattleEffects.SpawnTemplate(EffectTemplate, wanted, static (made, cast) =>
            Started(made, cast.casterUnit != null && cast.target != null)
                ?.StartEffect(cast.casterUnit!, cast.effectConf, cast.target!, cast.skillSpecifiedDamage));
    }

    public void ExecuteSkillEffectToPos(BUnitCtrl? casterUnit, SkillEffectConf effectConf, Vector3 toPos, Vector3 flyFromPos)
    {
        if (!GameUtil.odds(effectConf.Odds)) return;
        if (effectConf.Target is not (Self or Enemy) || casterUnit == null)
        {
            ApplyAtOnce(effectConf, complainsOfNoItem: true);
            return;
        }

        BattleEffects.SpawnTemplate(EffectTemplate, (casterUnit, effectConf, toPos, flyFromPos), static (made, cast) =>
            Started(made, cast.casterUnit != null)
                ?.StartEffectByToTargetPos(cast.casterUnit!, cast.effectConf, cast.toPos, cast.flyFromPos, 0));
    }

    protected override void OnWake() => BWar.Instance.SkillEffectManagerCtrl = this;

    static SkillConf? BeginCast(BUnitCtrl caster, int skillId)
    {
        var skill = SkillConfTable.Instance.GetRecord(skillId);
        if (skill == null) LogUtil.Error("Not found skill: {0}", skillId);
        else AddAttrs(skill.AddPlayerAttrs, caster.GetUnitData(), needRevoke: false);
        return skill;
    }

    static SkillEffectConf? EffectOf(string code)
    {
        var effect = SkillEffectConfTable.Instance.GetRecord(code);
        if (effect == null) LogUtil.Error("Not found effect {0}", code);
        return effect;
    }

    // From a cold pool the object comes some frames late, when caster or target may have died.
    static BBattleSkillEffectCtrl? Started(SceneObject? made, bool isStillWanted)
    {
        if (made == null) return null;
        if (!isStillWanted)
        {
            WarPool.Instance.Despawn(made);
            return null;
        }
        made.SetActive(true);
        return made.GetComponent<BBattleSkillEffectCtrl>();
    }

    static void ApplyAtOnce(SkillEffectConf effect, bool complainsOfNoItem)
    {
        switch (effect.Target)
        {
            case BagItem:
                if (!ChangeItems(effect) && complainsOfNoItem) LogUtil.Error("Not found any backpack item to upgrade!!!");
                break;
            case LegionPropSelf:
                ChangeHero(Hero, effect);
                break;
            case LegionPropEnemy:
                AddAttrOfEffect(effect, BWar.Instance.EnemyInitUnitData, needRevoke: false);
                break;
            case OurBuilding:
                ChangeBuildings(BWarBattleUnitPosManager.Instance, effect);
                break;
            case OurTroop:
                BWarBattleUnitPosManager.Instance.DoSummonHeroOrPet(Math.Max(effect.AffectCount, 1), pet: effect.Category == SummonPet);
                break;
            default:
                LogUtil.Error("Not implemented it! {0}", (int)effect.Target);
                break;
        }
    }

    // A tent heals this way, and the player should see that it is worth its plot.
    static void ChangeHero(BUnitCtrl hero, SkillEffectConf effect)
    {
        var before = hero.GetUnitData().GetHp();
        AddAttrOfEffect(effect, hero.GetUnitData(), needRevoke: false);
        var healed = GameUtil.Whole(hero.GetUnitData().GetHp() - before);
        if (healed <= 0) return;
        BWar.Instance.PlayerKeyBuffCtrl.ShowRecoverHpEffect(healed);
        BWarSceneCtrl.Instance.OnHitEffectCtrl.ShowHealOnceEffect(hero.FeetPosition);
    }

    static bool ChangeItems(SkillEffectConf effect)
    {
        var home = BWar.Instance.BattleRoundHome;
        if (effect.Category == UpgradeItem)
        {
            if (home?.BuJuCtrl.FindItemToRaise(effect.TargetSearchCondition) is not { } item) return false;
            home.BuJuCtrl.AutoHeChengItemsForNextLevel(item, null);
            return true;
        }
        if (home?.BuJuCtrl.FindBagUsingItem(effect.TargetSearchCondition, effect.AffectCount) is not [_, ..] items) return false;
        if (effect.Category != AttrAdd) return true;
        foreach (var item in items) AddAttrOfEffect(effect, item.GetItemAttrsIfNoThenCreate(), needRevoke: false);
        return true;
    }

    static void ChangeBuildings(BWarBattleUnitPosManager plots, SkillEffectConf effect)
    {
        var kind = BattleBuildingUtil.KindOf(effect);
        if (effect.Category == ReplaceBuilding)
        {
            if (effect.AffectCount == All) plots.DoReplaceBuildingsToOtherBuilding(kind, all: true);
            for (var i = 0; i < effect.AffectCount; i++) plots.DoReplaceBuildingsToOtherBuilding(kind, all: false);
            return;
        }
        for (var steps = effect.AffectCount == All ? BuildingStepsForAll : effect.AffectCount; steps > 0; steps--)
        {
            if (plots.FindEmptySlotForBuilding() != null) plots.DoBuildANewBuilding(kind, level: 1);
            else plots.DoRandomUpgradeBuildOrHeroOrPet(true, HeroCategory.Building, true, kind);
        }
    }
}

using static zolm.confapi.BattleAttr;
using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>What a stage's boss and the hero, trained and packed as he is now, will do to each other.</summary>
sealed class BossForecast
{
    /// <summary>In percent: what a player would notice.</summary>
    const int LeastShruggedOff = 5;

    readonly HeroConf row;
    readonly UnitData boss = new();
    readonly UnitData hero = new();
    readonly List<BackpackItemConf> weapons;

    public BossForecast(UIBackPackBattleRoundHome run, BackpackStageConf stage, HeroConf row)
    {
        this.row = row;
        BWar.SinkHeroBaseAttrs(boss, row.Code).AddAttrVal(BWar.Instance.EnemyInitUnitData);
        MonsterStats.Apply(boss, row, boss: true, BattlePlan.Of(stage, stage.Rounds));
        run.SinkAllBattleTotalAttrsData(hero);
        weapons = [.. run.BuJuCtrl.Items.In(ItemPlace.Board).Select(item => item.Row!).Where(item => item.DamageVal > 0)];
    }

    float LifePerBlow => Blow.Felt(hero, Blow.PlainForce(boss, boss.GetSingleDamage(), area: false), pierces: false);

    float SecondsBetweenBlows => boss.GetAttrVal(BattleAttrAtkCooltime) / boss.GetAtkSpeedFactor();

    /// <summary>What stays of each blow, adds up and passes by defence.</summary>
    string? Aftermath
    {
        get
        {
            var effects = SkillConfTable.Instance.GetRecord(row.ActiveSkillCode)?.Effects ?? [];
            var left = effects.SelectMany(effect => SkillEffectConfTable.Instance.Dict[effect].ChangeAttrs).ToLookup(change => change.Attr);
            var poisons = left.Contains(BattleAttrGreenPoison) || left.Contains(BattleAttrPurplePoison);
            return left.Contains(BattleAttrBurning) ? LanguageTextManager.GetText(ui_text_boss_burns)
                : poisons ? LanguageTextManager.GetText(ui_text_boss_poisons)
                : "";
        }
    }

    /// <summary>What he withstands; the most telling thing first.</summary>
    string? Guard
    {
        get
        {
            var shruggedOff = weapons.Count > 0 ? Percent(weapons.Min(PartShruggedOff)) : 0;
            return shruggedOff >= LeastShruggedOff ? LanguageTextManager.GetText(ui_text_boss_shrugs_off, shruggedOff)
                : row.IgnoreCtrl != 0 ? LanguageTextManager.GetText(ui_text_boss_stands_firm)
                : "";
        }
    }

    /// <summary>The key and the arguments of a text that says it after an advice.</summary>
    public (string Key, object?[] Arguments) Tell(string? advice) =>
        (ui_text_boss_strikes, [advice, MathF.Round(SecondsBetweenBlows, 1), Percent(LifePerBlow / hero.GetHpMax()), Aftermath, Guard]);

    float PartShruggedOff(BackpackItemConf weapon)
    {
        var force = Blow.PlainForce(hero, weapon.DamageVal, weapon.Aoe == 1);
        return 1 - Blow.Felt(boss, force, weapon.PenetrateDamage == 1) * (1 - Blow.ChanceToDodge(boss, hero)) / force;
    }

    static int Percent(float part) => (int)MathF.Round(100 * Math.Clamp(part, 0, 1));
}

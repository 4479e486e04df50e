using static zolm.confapi.BattleAttr;
using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>What a stage's boss and the hero, trained and packed as he is now, will do to each other.</summary>
sealed class BossForecast
{
    /// <summary>In percent: what a player would notice.</summary>
    const int LeastShruggedOff = 5;

    readonly HeroConf row;
    readonly UnitData boss;
    readonly UnitData hero = new();
    readonly List<BackpackItemConf> weapons;

    public BossForecast(UIBackPackBattleRoundHome run, BackpackStageConf stage)
    {
        row = HeroConfTable.Instance.Dict[StringUtils.ToInt32(stage.BossMonsterId)];
        boss = MonsterStats.Foresee(row, boss: true, BattlePlan.Of(stage, stage.Rounds));
        run.SinkAllBattleTotalAttrsData(hero);
        weapons = [.. run.BuJuCtrl.Items.In(ItemPlace.Board).Select(item => item.Row!).Where(item => item.DamageVal > 0)];
    }

    float LifePerBlow => Math.Max(Blow.Felt(hero, Blow.PlainForce(boss, boss.GetSingleDamage(), area: false), pierces: false), 0);

    float SecondsBetweenBlows => boss.GetAttrVal(BattleAttrAtkCooltime) / boss.GetAtkSpeedFactor();

    /// <summary>How often he strikes and how hard, unless defence takes all of it.</summary>
    string Blows => Percent(LifePerBlow / hero.GetHpMax()) is > 0 and var part
        ? LanguageTextManager.GetText(ui_text_boss_strikes, MathF.Round(SecondsBetweenBlows, 1), part)!
        : "";

    /// <summary>The fire or poison that each blow leaves. It passes by defence and adds up, until it takes more than the blows.</summary>
    string Aftermath
    {
        get
        {
            var effects = SkillConfTable.Instance.GetRecord(row.ActiveSkillCode)?.Effects ?? [];
            var left = effects.SelectMany(effect => SkillEffectConfTable.Instance.Dict[effect].ChangeAttrs)
                .ToLookup(change => change.Attr, change => change.Value);
            var growth = Wounds.Lingering.Sum(kind => left[kind.Layers].Sum() * ConstConfTable.GetInt(kind.DamagePerLayer));
            if (growth == 0) return "";
            var key = left.Contains(BattleAttrBurning) ? ui_text_boss_burns : ui_text_boss_poisons;
            return LanguageTextManager.GetText(key, (int)SecondsToLive(growth))!;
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

    /// <summary>Each sentence on a line of its own, after an advice.</summary>
    public string Text => Blows + Aftermath + Guard;

    /// <summary>When blows, and what each of them adds to the loss of every second, have taken all life.</summary>
    float SecondsToLive(float growth) =>
        (MathF.Sqrt(LifePerBlow * LifePerBlow + 2 * growth * SecondsBetweenBlows * hero.GetHpMax()) - LifePerBlow) / growth;

    float PartShruggedOff(BackpackItemConf weapon)
    {
        var force = Blow.PlainForce(hero, weapon.DamageVal, weapon.Aoe == 1);
        return 1 - Blow.Felt(boss, force, weapon.PenetrateDamage == 1) * (1 - Blow.ChanceToDodge(boss, hero)) / force;
    }

    static int Percent(float part) => (int)MathF.Round(100 * Math.Clamp(part, 0, 1));
}

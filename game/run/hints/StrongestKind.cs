using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The monster that a stage sends in its strongest pack. Beside the boss, it is what most runs are lost to.</summary>
static class StrongestKind
{
    /// <summary>The key and the arguments of a text that names it after an advice, with the day from which on it comes.</summary>
    public static (string Key, object?[] Arguments) Tell(BackpackStageConf stage, string? advice)
    {
        var packs = (
            from day in Enumerable.Range(1, stage.Rounds)
            let plan = BattlePlan.Of(stage, day)
            from pack in plan.specialMonsters ?? new() { [plan.mainMonsterId] = 1 }
            select (Day: day, Monster: pack.Key, Life: pack.Value * LifeOf(pack.Key, plan))).ToList();
        var strongest = packs.MaxBy(pack => pack.Life).Monster;
        var firstDay = packs.Find(pack => pack.Monster == strongest).Day;
        return (ui_text_stage_beware, [advice, firstDay, LanguageTextManager.GetText(HeroName(strongest))]);
    }

    static float LifeOf(int monster, MonsterGenContext plan)
    {
        var data = MonsterStats.Foresee(HeroConfTable.Instance.Dict[monster], boss: false, plan);
        return data.GetHp() + data.GetShield();
    }
}

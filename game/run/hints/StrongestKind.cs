using static zolm.confapi.LanguageKeysConst;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The monster that a stage sends in its strongest pack. Beside the boss, it is what most runs are lost to.</summary>
static class StrongestKind
{
    /// <summary>Names it on a line after an advice, with the day from which on it comes.</summary>
    public static string? WarningOf(BackpackStageConf stage)
    {
        var packs = (
            from day in Enumerable.Range(1, stage.Rounds)
            let plan = BattlePlan.Of(stage, day)
            from pack in plan.specialMonsters ?? new() { [plan.mainMonsterId] = 1 }
            select (Day: day, Monster: pack.Key, Strength: pack.Value * StrengthOf(pack.Key, plan))).ToList();
        var strongest = packs.MaxBy(pack => pack.Strength).Monster;
        var firstDay = packs.Find(pack => pack.Monster == strongest).Day;
        return LanguageTextManager.GetText(ui_text_stage_beware, firstDay, LanguageTextManager.GetText(HeroName(strongest)));
    }

    // Who comes fast has more of his life left at the fence.
    static float StrengthOf(int monster, MonsterGenContext plan)
    {
        var data = MonsterStats.Foresee(HeroConfTable.Instance.Dict[monster], boss: false, plan);
        return (data.GetHp() + data.GetShield()) * data.GetMoveSpeed();
    }
}

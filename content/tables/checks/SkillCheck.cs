namespace Pip.Content;

/// <summary>Skills, their effects, and the events and wheels that hand them out.</summary>
sealed class SkillCheck : TableCheck
{
    protected override void Check()
    {
        NeedAtLeast<SkillConf>(3, "super supplies", skill => skill.SkillCategory == BattleSkillCategory.SuperSupply);
        NeedAtLeast<SkillConf>(2, "foods of quality 1", skill => skill is { SkillCategory: BattleSkillCategory.Food, Quality: 1 });
        NeedAtLeast<SkillConf>(1, "food of quality 2", skill => skill is { SkillCategory: BattleSkillCategory.Food, Quality: 2 });
        foreach (var skill in Each<SkillConf>())
        {
            Field(skill.Effects).Row<SkillEffectConf>();
            if (skill.SkillCategory == BattleSkillCategory.Food) Field(skill.Price).AtLeast(1);
        }
        foreach (var effect in Each<SkillEffectConf>())
        {
            Field(effect.Odds).Above(0);
            Field(effect.AoeRadius).Number();
            Field(effect.EffectVal).Number();
            Field(effect.DeathThenTriggerNextEffect).Holds(effect.DeathThenTriggerNextEffect == "", "must be empty: it starts nothing");
            // The further conditions choose among items, and would find no unit.
            if (effect.Target is BattleSkillEffectTarget.Self or BattleSkillEffectTarget.Enemy)
                Field(effect.TargetSearchCondition).Code<BattleAffectTarget>();
            CheckControl(effect.CtrlTargetOfFirstApply, Field(effect.CtrlTargetParameters));
            CheckControl(effect.CtrlTargetTypePerFrame, Field(effect.CtrlTargetParameters));
        }
        CheckSpells();

        NeedRows<BattleEventBigTurnTableSkillConf>(1);
        foreach (var wheel in Each<BattleEventBigTurnTableSkillConf>())
        {
            Field(wheel.RandomPunishSkills).Row<SkillConf>();
            Field(wheel.NormalRewardSkills).Required().Row<SkillConf>();
            Field(wheel.RandomBigRewardSkills).Required().Row<SkillConf>();
        }
        foreach (var wheel in Each<BattleEventTurnTableSkillPhaseWeightConf>())
        {
            Field(wheel.RandomPunishSkills).Row<SkillConf>();
            Field(wheel.RandomNormalRewardSkills).Required().Row<SkillConf>();
            Field(wheel.RandomBigRewardSkills).Required().Row<SkillConf>();
        }
        foreach (var happening in Each<BattleEventConf>())
        {
            Field(happening.EventCostSkills).Row<SkillConf>();
            Field(happening.CheckBuildUpgradable).Code<BuildingCategory>();
            Field(happening.CheckBuildReplacable).Code<BuildingCategory>();
            var actions = Field(happening.EventActionLogic);
            foreach (var action in actions.Values) CheckAction(actions with { Values = action.Split(':') });
        }
    }

    /// <summary>Any two spells can stand side by side, and one that is worse in all that their cards say would be no choice.</summary>
    void CheckSpells()
    {
        var spells = (
            from spell in Tables.Rows<SkillConf>()
            where spell.SkillCategory == BattleSkillCategory.ManuallyOper
            from effect in Tables.Rows<SkillEffectConf>()
            where spell.Effects.Contains(effect.Code)
            select (Row: spell, Kind: (effect.Target, effect.Category), Merits: MeritsOf(spell, effect))).ToList();
        foreach (var spell in spells)
        {
            var better = spells.Find(other => other.Row != spell.Row && other.Kind == spell.Kind
                && other.Merits.Zip(spell.Merits).All(merit => merit.First >= merit.Second)).Row;
            Field(spell.Row, nameof(SkillConf.CooldownTimeSecond), spell.Row.CooldownTimeSecond)
                .Holds(better is null, $"spell {better?.Code} is ready as soon, and no worse in strength, width and duration");
        }
    }

    static float[] MeritsOf(SkillConf spell, SkillEffectConf effect) =>
    [
        -spell.CooldownTimeSecond, effect.DurationSecond, NumberIn(effect.AoeRadius),
        NumberIn(effect.EffectVal) * RowNumbers.TimesOf(effect),
    ];

    static float NumberIn(string text) => float.TryParse(text, out var number) ? number : 0;

    static void CheckControl(BattleSkillEffectFrameCtrlTargetType control, Cell parameters)
    {
        if (control == BattleSkillEffectFrameCtrlTargetType.ApplyAttrs) parameters.Attributes();
        else if (control != BattleSkillEffectFrameCtrlTargetType.NotCtrl) parameters.Number();
    }

    static void CheckAction(Cell parts)
    {
        Cell Take(Range range) => parts with { Values = [.. parts.Values.Take(range)] };
        var skills = (EventButtonLogicType?)Take(..1).Code<EventButtonLogicType>().Passed() switch
        {
            EventButtonLogicType.ExecuteSkill => 1..,
            EventButtonLogicType.OperSkillGetByMeetCost => 1..2,
            EventButtonLogicType.ExecuteSkillByChestDrop => 2..3,
            _ => ..0,
        };
        Take(skills).Row<SkillConf>();
        Take(1..).Whole();
    }
}

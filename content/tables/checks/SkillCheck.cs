namespace Pip.Content;

/// <summary>Skills, their effects, and the events and wheels that hand them out.</summary>
sealed class SkillCheck : TableCheck
{
    /// <summary>Of a boss's time. The rest is what he has to win in.</summary>
    const float MostHeld = .65f;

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

        // Where one is named by mistake, the right one is mostly left over.
        var started = Tables.Rows<SkillConf>().SelectMany(skill => skill.Effects).ToHashSet();
        var released = Tables.Rows<BackpackItemConf>().Select(item => item.ReleaseSkillCode)
            .Concat(Tables.Rows<HeroConf>().SelectMany(unit => new[] { unit.ActiveSkillCode, unit.OnReviveSkillCode })).ToHashSet();
        foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory == BattleSkillCategory.Internal))
            Field(skill.Code).Must(released.Contains, "is released by no item and no unit");

        foreach (var effect in Each<SkillEffectConf>())
        {
            Field(effect.Code).Must(started.Contains, "is started by no skill");
            Field(effect.Odds).Above(0);
            Field(effect.AoeRadius).Number();
            Field(effect.RevokeAttrChangesOnEnd).Holds(
                effect.RevokeAttrChangesOnEnd == 1 || !Holds(effect), "lets it hold whom it reaches for good");
            Field(effect.EffectVal).Number();
            Field(effect.DeathThenTriggerNextEffect).Holds(effect.DeathThenTriggerNextEffect == "", "must be empty: it starts nothing");
            // The further conditions choose among items, and would find no unit.
            if (effect.Target is BattleSkillEffectTarget.Self or BattleSkillEffectTarget.Enemy)
                Field(effect.TargetSearchCondition).Code<BattleAffectTarget>();
            CheckControl(effect.CtrlTargetOfFirstApply, Field(effect.CtrlTargetParameters));
            CheckControl(effect.CtrlTargetTypePerFrame, Field(effect.CtrlTargetParameters));
        }
        CheckSpells();
        CheckHolds();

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

    /// <summary>
    /// Who takes the same spell at every choice must not hold a boss for good. A mix holds him no longer than the strongest of it,
    /// and nothing but spells holds anybody.
    /// </summary>
    void CheckHolds()
    {
        var nights = Tables.Rows<BackpackRoundParametersConf>().ToList();
        var choices = Tables.Rows<BackpackStageConf>().Select(stage => nights.Where(night => night.Round < stage.Rounds)
            .SelectMany(night => night.RoundEndEvent).Concat(stage.BattleStartEvent).Count(OffersSpells)).DefaultIfEmpty().Max();
        var holds = Tables.Rows<SkillEffectConf>().Where(Holds).ToLookup(effect => effect.Code, effect => effect.DurationSecond);
        foreach (var skill in Each<SkillConf>())
        {
            var held = choices * skill.Effects.Sum(effect => holds[effect].Sum());
            if (skill.SkillCategory != BattleSkillCategory.ManuallyOper)
                Field(skill.Effects).Holds(held == 0, "only a spell may hold anybody, as its cooldown bounds that");
            else
                Field(skill.CooldownTimeSecond).Holds(
                    held <= MostHeld * skill.CooldownTimeSecond, $"{choices} of them would hold a boss for {held} s in that time");
        }
    }

    static bool OffersSpells(BattleRoundEventType happening) => happening is BattleRoundEventType.SelectManualSkill
        or >= BattleRoundEventType.ChestFindTreasureBlue and <= BattleRoundEventType.ChestFindTreasureGolden;

    static bool Holds(SkillEffectConf effect) => effect.Target == BattleSkillEffectTarget.Enemy
        && effect.ChangeAttrs.Any(change => change.Attr.HoldsStill());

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

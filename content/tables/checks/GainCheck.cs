/*
 * Tries out bonuses on model heroes, one for each stage row, and complains where a bonus changes
 * nothing. Check builds the heroes first and shares them through a field, so the other methods
 * must run after that. Each method picks the hero who meets the bonus first, or falls back to one
 * at an end of the list, and asks him whether he feels it. Bonuses that replace a lower level are
 * measured against that level, not against nothing.
 */
using Zolm.Logic.Ui.Battle;

namespace Pip.Content;

/// <summary>
/// Whatever makes a hero stronger is felt as soon as he can have it: the game's own rounding leaves something of it beside what he has.
/// </summary>
sealed class GainCheck : TableCheck
{
    /// <summary>
    /// Ends in the word "stage" because the callers append the hero's stage to it.
    /// </summary>
    const string ComesToNothing = "comes to nothing: rounding takes it all from a hero of stage";
    const string Unmoved = "is so little that all lessons together add nothing to it";

    /// <summary>
    /// Sorted by rising stage, so that Find returns the earliest hero who fits.
    /// </summary>
    List<StageHero> heroes = [];

    protected override void Check()
    {
        heroes = [.. Tables.Rows<BackpackStageConf>().OrderBy(stage => stage.StageCode).Select(stage => new StageHero(Tables, stage))];
        // Without this, the fallbacks to the first and last hero would throw on an empty table.
        if (heroes is []) return;
        CheckLessons();
        CheckCards();
        CheckItems();

        // Skills are tried on the hero of every stage, so a value must be large enough for the
        // strongest of them too.
        foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory != BattleSkillCategory.Internal))
            foreach (var hero in heroes)
                foreach (var (attribute, value) in skill.AddPlayerAttrs)
                    Field(skill.AddPlayerAttrs).Holds(hero.Feels(attribute, value), $"{attribute} {ComesToNothing} {hero.Stage}");

        foreach (var unit in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Hero))
            foreach (var (attribute, value) in unit.InitPlayerAttrs)
                Field(unit.InitPlayerAttrs).Holds(heroes[0].Feels(attribute, value), $"{attribute} {ComesToNothing} {heroes[0].Stage}");
    }

    void CheckLessons()
    {
        foreach (var lesson in Each<BattleAttrTrainConf>())
        {
            // A lesson that no hero has is tried on the hero of the last stage.
            var hero = heroes.Find(hero => hero.Lessons.Contains(lesson)) ?? heroes[^1];
            var attribute = (BattleAttr)lesson.TrainAttrId;
            // For lesson 3 this is the sum of lessons 1 and 2, and the hero must feel the step
            // from there to the sum of all three.
            var before = TrainingIn(attribute, lesson.Level - 1);
            Field(lesson.AttrAddDeltaVal).Holds(
                hero.FeelsUntrained(attribute, before + lesson.AttrAddDeltaVal, before), $"{ComesToNothing} {hero.Stage}");
        }
    }

    float TrainingIn(BattleAttr attribute, int lessons = int.MaxValue) => Tables.Rows<BattleAttrTrainConf>()
        .Where(lesson => lesson.TrainAttrId == (int)attribute && lesson.Level <= lessons).Sum(lesson => lesson.AttrAddDeltaVal);

    /// <summary>Copies come by chance, so that of the higher levels only the numbers must rise.</summary>
    void CheckCards()
    {
        var opening = Tables.Rows<NewFunctionOpenConf>().FirstOrDefault(function => function.FunctionKey == NewFunctionOpenConf.f_card);
        // If the card feature has no row, the comparison with null is false for all heroes, and
        // the last one is taken.
        var hero = heroes.Find(hero => hero.Stage >= opening?.MainStageCode) ?? heroes[^1];
        var values = Tables.Rows<BattleAttrCardLevelConf>().ToLookup(level => level.GetConfKey(), level => level.AttrValOfThisLevel);
        // The two rules split the work: level 1 must be felt, and later levels must exceed the one
        // before. At level 1 the lookup for level 0 is empty, so the second rule holds by itself.
        foreach (var level in Each<BattleAttrCardLevelConf>())
        {
            Field(level.AttrValOfThisLevel)
                .Holds(
                    level.Level > 1 || hero.Feels((BattleAttr)level.AttrId, level.AttrValOfThisLevel), $"{ComesToNothing} {hero.Stage}")
                .Holds(
                    values[new(level.AttrId, level.Level - 1)].All(before => level.AttrValOfThisLevel > before),
                    "is no more than at the level before");
        }
    }

    void CheckItems()
    {
        // Turns the links round: the key is the id of the higher item, the value the item below
        // it.
        var lowerLevels = Tables.Rows<BackpackItemConf>().ToLookup(item => item.NextHighLevelItem);
        var (shields, cures) = (TrainingIn(BattleAttr.BattleAttrShieldGainFactor), TrainingIn(BattleAttr.BattleAttrHPRegenFactor));
        foreach (var item in Each<BackpackItemConf>())
        {
            var hero = heroes.Find(hero => hero.CanHave(item)) ?? heroes[0];
            var lower = lowerLevels[$"{item.Id}"].FirstOrDefault();
            foreach (var (attribute, value) in item.EquipedAddAttr)
            {
                // An item without a lower level is compared with 0, as is an attribute that the
                // lower level lacks.
                var before = lower?.EquipedAddAttr.Where(bonus => bonus.Attr == attribute).Sum(bonus => bonus.Value) ?? 0;
                Field(item.EquipedAddAttr).Holds(hero.Feels(attribute, value, before), $"{attribute} {ComesToNothing} {hero.Stage}");
            }
            // The rule ignores the text it is given and tests the item's number; UnlessZero
            // empties the cell for items without a shield, so the rule doesn't run for them.
            Field(item.ShieldVal).UnlessZero().Must(_ => WholeGains.Raised(item.ShieldVal, shields) > item.ShieldVal, Unmoved);
            Field(item.HealValPer).UnlessZero().Must(_ => WholeGains.Raised(item.HealValPer, cures) > item.HealValPer, Unmoved);
            CheckActions(hero, Field(item.ThrowEffect), item.ThrowEffect, lower?.ThrowEffect);
            CheckActions(hero, Field(item.HitTargetEffect), item.HitTargetEffect, lower?.HitTargetEffect);
        }
    }

    static void CheckActions(StageHero hero, Cell field, string[] actions, string[]? lower)
    {
        foreach (var action in HitAction.Read(actions))
        {
            // Actions are compared by kind: one that the lower level lacks has 0 to beat, and an
            // equal worth is a fault.
            var before = HitAction.Read(lower ?? []).Where(other => other.Kind == action.Kind).Sum(hero.Worth);
            field.Holds(hero.Worth(action) > before, $"{action.Kind} {ComesToNothing} {hero.Stage}");
        }
    }
}

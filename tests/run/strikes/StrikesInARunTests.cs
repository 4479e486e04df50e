/*
 * Plays real runs in a headless game and checks what a hit or a chosen skill does to the notes,
 * the coins, the packed items and the monsters' attributes. The tests change rows of the config
 * tables, or add their own, before the step that reads them. Skills go in through
 * OnPlayerSelectSkill, either directly or through Choose, which wraps one effect in a skill. xunit
 * builds the class anew for each test, so each has its own game, which Dispose closes.
 */
using static zolm.confapi.BattleSkillEffectCategory;
using static zolm.confapi.BattleSkillEffectTargetCondition;

namespace Pip.Tests;

/// <summary>What items and skills do to the run and its backpack.</summary>
public sealed class StrikesInARunTests : IDisposable
{
    const int Sword = 101, Dagger = 104, Slingshot = 107;

    readonly HeadlessGame game = HeadlessGame.AtHome();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hit_can_earn_notes_and_no_item_stays_grey_when_the_day_is_over()
    {
        // "4:7" pays the 7 notes expected below, and the cooldown of 60 leaves the cover draining
        // long after the first hit.
        var sword = BackpackItemConfTable.Instance.GetRecord(Sword)!;
        (sword.HitTargetEffect, sword.CoolDownTime) = (["4:7"], 60);
        game.BeginBattle(new(Stage: 1) { Items = [Sword] });
        var before = CurrentRun.Instance.Notes;
        game.WaitUntil(() => CurrentRun.Instance.Notes != before);
        var cover = game.Find<BBattleBagItemCtrl>().GetBackPackItemGeZiCtrl().spriteGrayCtrl!;
        Assert.Equal((before + 7, true), (CurrentRun.Instance.Notes, cover.IsDraining));
        // Nearly all of the 60 are still to go here, so the cover can only stop draining because
        // the day is over.
        game.Field.OnBattleWin();
        game.Step(2);
        Assert.False(cover.IsDraining);
    }

    [Fact]
    public void A_skill_changes_the_packed_items_of_a_size_or_upgrades_only_the_one_that_gains_the_most()
    {
        game.StartRun().EmptyBoard(openCells: 12);
        // The flags expected below follow this order. The last dagger is given no cell, and the
        // skill must pass it by.
        BackPackItemGeZiCtrl[] items =
            [game.GiveItem(Sword, 6), game.GiveItem(Slingshot, 2), game.GiveItem(Dagger, 1), game.GiveItem(Dagger)];
        Choose(new() { Category = AttrAdd, TargetSearchCondition = BagItemTile1, ChangeAttrs = ["25:1"] });
        Assert.Equal([false, true, true, false], items.Select(item => item.HasAttrAbleToAttackAgain()));

        // With 100 damage the next dagger gains more than any other upgrade on the board, so the
        // dagger in cell 1 becomes 105. The slingshot stays as it is although AffectCount is 2.
        BackpackItemConfTable.Instance.Dict[Dagger + 1].DamageVal = 100;
        Choose(new() { Category = UpgradeItem, TargetSearchCondition = BagItemTile1, AffectCount = 2 });
        game.Advance(2);
        Assert.Equal([Dagger + 1, Slingshot, Sword], ((int[])[1, 2, 6]).Select(cell => game.ItemAt(cell)!.ItemId));
    }

    [Fact]
    public void A_chosen_skill_pays_its_rewards_and_slows_the_monsters_to_come()
    {
        const int Notes = 80001, Coins = 80002, MuddyRoad = 30006;
        var skills = SkillConfTable.Instance.Dict;
        (skills[Notes].GetBattleZhiBi, skills[Coins].GetBattleCoin) = (8, 30);
        game.StartRun();
        var before = CurrentRun.Instance.Notes;
        foreach (var skill in new[] { Notes, Coins, MuddyRoad })
            BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(game.Run.unitDataPlayer, skills[skill], default);
        Assert.Equal((before + 8, 30), (CurrentRun.Instance.Notes, game.Field.GetCurrentCapsRewardTempVal()));
        Assert.Equal(20, BWar.Instance.EnemyInitUnitData.GetAttrVal(BattleAttr.BattleAttrSlowDownMoveSpeedPercentage));
    }

    /// <summary>
    /// Uses the text of the category as the effect's code, so a second call with the same category
    /// in one game would add that code twice. The skill is handed over directly and needs no row,
    /// but its effect is named by code and has to be in the table.
    /// </summary>
    void Choose(SkillEffectConf effect)
    {
        (effect.Code, effect.Odds, effect.Target) = ($"{effect.Category}", 1, BattleSkillEffectTarget.BagItem);
        SkillEffectConfTable.Instance.Add(effect);
        var skill = new SkillConf { Effects = [effect.Code] };
        BWar.Instance.SkillEffectManagerCtrl.OnPlayerSelectSkill(game.Run.unitDataPlayer, skill, default);
    }
}

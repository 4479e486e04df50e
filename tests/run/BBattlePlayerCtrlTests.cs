/*
 * Plays two days of a run with three packed items and checks what packing them does to the hero's
 * attributes and to the player's list of known items.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class BBattlePlayerCtrlTests
{
    const int Sword = 103, Helmet = 207, Boots = 216;

    [Fact]
    public void What_is_packed_adds_its_attributes_once_a_day_and_becomes_known_unless_its_row_forbids_it()
    {
        using var game = HeadlessGame.AtHome();
        var items = BackpackItemConfTable.Instance;
        items.GetRecord(Helmet)!.EquipedAddAttr = ["2:0.2", "26:50"];
        (items.GetRecord(Boots)!.EquipedAddAttr, items.GetRecord(Boots)!.DisableUnlockInBattle) = ([], 1);
        // Boots must start unknown, or the check below could not tell an old unlock from a new
        // one.
        MockDb.GetPlayersBean().UnlockBackpackItems.Remove(Boots);

        game.TameMonsters().BeginBattle(new(Stage: 1) { Items = [Sword, Helmet, Boots] });
        Assert.True(MockDb.GetPlayersBean().HasUnlockedBackpackItem(Sword));
        Assert.False(MockDb.GetPlayersBean().HasUnlockedBackpackItem(Boots));
        // The factor must read 1.2 on both days; adding the 0.2 again on day 2 would give 1.4.
        // Each pass fights the day out, waits for the next round and starts it, so that the field
        // is working before the next check.
        for (var day = 1; day <= 2; day++)
        {
            Assert.Equal((1.2f, 0), (game.Hero.GetUnitData().GetAtkSpeedFactor(), game.Hero.GetUnitData().GetShield()));
            Assert.True(game.FightOn());
            game.WaitUntil(() => game.Run.GetCurrentRound() == day + 1).Run.Course.BeginBattle();
            game.WaitUntil(game.Field.IsWorking);
        }
    }
}

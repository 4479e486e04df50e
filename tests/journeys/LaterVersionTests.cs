using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class LaterVersionTests
{
    const int Unknown = 998;

    [Fact]
    public void A_save_with_a_hero_items_and_a_stage_of_a_later_version_can_be_played()
    {
        using var game = HeadlessGame.AtHome().SkipGuide();
        MockDb.SaveItemToDb(new() { id = Unknown, itemId = Unknown, itemCategory = ItemCategoryConf.Hero, count = 1 }, saveToDisk: true);
        MockDb.ChangePlayer(player =>
        {
            player.head = $"{Unknown}";
            player.InitBagWeapons.Add(Unknown);
            player.NextSupplyBackpackItems.Add(Unknown);
            player.AbleToUseInitItems = [Unknown];
            player.AttrCardOwnDict[Unknown] = player.TrainBattleAttrsLevelDict[Unknown] = 1;
            player.AttrCardsUsingSlotDict[Unknown] = 0;
        });
        var run = MockDb.getPlayerBackpackData();
        (run.pveMaxStageCode, run.pveUsingStageCode, run.heroObjectId) = ($"{Unknown}", $"{Unknown}", Unknown);
        MockDb.SavePlayerBackpackBean(run);

        game.Restart().WaitUntilHome().TameMonsters().CloseWindowsAtHome();
        Assert.True(game.IsShown("ButtonProfile/ImageHead"));
        game.Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
        game.WaitUntil(() => game.Run.Phase != RunPhase.Opening);
        Assert.NotEmpty(game.Board.Items.In(ItemPlace.Board));
        new RunPlayer(game).PlayUntilDay(2);
        Assert.Equal($"{Unknown}", MockDb.getPlayerBackpackData().pveMaxStageCode);
        Assert.Contains(Unknown, MockDb.GetPlayersBean().NextSupplyBackpackItems);
    }
}

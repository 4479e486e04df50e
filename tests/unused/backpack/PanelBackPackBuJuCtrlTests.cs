/*
 * Checks how the board's layout is saved, restored and sent to the mock server. A restore takes
 * the items from BackpackDataService and only their places from the save file, matched by object
 * id. Saving, flying and settling run over several frames, so the tests let the board settle
 * before they read it.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class PanelBackPackBuJuCtrlTests
{
    static string SaveFile => Path.Combine(Platform.Current.PersistentFolder, "backpack_buzhen_data.txt");

    [Fact]
    public void The_save_waits_for_the_hand_and_gives_back_places_but_no_items()
    {
        var (sword, apple) = (Game.GiveItem(Sword), Game.GiveItem(Apple, 0));
        // Switches on saving in the client by replacing one row; the other rows are carried over
        // unchanged.
        ConstConfTable.Instance.ReplaceWith(ConstConfTable.Instance.List.Select(row =>
            row.Name == ConstConf.BackpackZhenRongAutoSaveInClient ? new ConstConf { Name = row.Name, IntValue = 1 } : row).ToList());
        Game.HoldOverCell(sword, 7);
        // The save starts while the sword is still in the hand, so no file may exist until it is
        // let go and the board has settled.
        Board.StartTask(Board.AutoSaveCurrentZhenRong(allowSaveToServer: false));
        Assert.False(File.Exists(SaveFile));
        Game.Release().SettleBoard();

        // The server knows nothing of the move, has another kind under the sword's id, lacks the apple and has a buckler.
        var run = BackpackDataService.LatestBackpackData!;
        run.BackpackItems = new() { Item = { InBox(IdOf(sword), Sword + 1), InBox(90, Buckler) } };
        RestoreAndRebuild();
        // Item 102 has the sword's object id and so gets its saved cells 7 and 12. The buckler is
        // not in the save and stays in the box.
        Assert.Equal("102@7,12 201@box", Places);
        Game.Log.ExpectError($"Removed not exist in server item: {{ \"objectId\": {IdOf(apple)}");

        run.BackpackItems = new() { Item = { InBox(IdOf(sword), Sword) } };
        // These bytes are no readable save, so the sword loses its place and goes to the box.
        File.WriteAllBytes(SaveFile, [0xFF, 0xFF]);
        RestoreAndRebuild();
        Assert.Equal("101@box", Places);
        Game.Log.ExpectError("set aside");

        // This would throw if a file still lay at the path, so the damaged save must have been
        // moved away. The directory then makes the next write fail, which is logged and not
        // thrown.
        Directory.CreateDirectory(SaveFile);
        Board.DoAutoSaveCurrentZhenRong(new(), allowSaveToServer: false);
        Game.Log.ExpectError("could not be saved");

        void RestoreAndRebuild()
        {
            Board.InitBackPackItems(immediate: true);
            Game.SettleBoard().SettleBoard();
        }

        static ProtoBackpackItem InBox(int objectId, int itemId) => new() { ObjectId = objectId, ItemId = itemId, SpaceIndex = -1 };
    }

    [Fact]
    public void A_bought_item_finds_its_way_onto_the_board_unless_it_is_gone_by_then()
    {
        foreach (var objectId in (int[])[70, 71])
        {
            var shown = Game.Load<SceneObject>("backpackitems/template/ItemSword1")!.CopyTo(Game.Canvas);
            Board.OnNewBuyItem(new ProtoBackpackItem { ObjectId = objectId, ItemId = Sword }, shown.Transform);
        }
        // Item 70 is removed while both are still on their way, so only 71 may land.
        Board.OnItemRemoved(Board.Items.Find(70)!, keepXiangQianItem: true);
        Game.SettleBoard();

        Assert.Equal("101@12,17", Places);
    }

    [Fact]
    public void The_server_hears_of_a_whole_lineup_and_of_a_single_item_only_if_an_offer_depends_on_it()
    {
        const string Notice = nameof(ProtoBackpackSyncBackpackSingleItemNotifyReq);
        var (sword, apple) = (Game.GiveItem(Sword, 7), Game.GiveItem(Apple));
        // This row makes the sword an item that an offer needs. The apple is sent first because
        // the log would still hold the sword's notice afterwards.
        BackpackItemConfTable.Instance.Add(new BackpackItemConf { Id = 9001, ShopSellNeedItem = Sword });

        Board.ForceSyncBuZhenItemToServer(apple);
        Assert.False(Game.Step().Log.Contains(Notice));
        Board.ForceSyncBuZhenItemToServer(sword);
        Assert.True(Game.Step().Log.Contains(Notice));

        Board.StartTask(Board.AutoSaveCurrentZhenRong(allowSaveToServer: true));
        Game.Advance(.5);
        var kept = MockDb.getPlayerBackpackData().items!.items.Values;
        // The whole lineup includes the apple in the box, with index -1.
        Assert.Equal([(Sword, 7), (Apple, -1)], kept.Select(item => (item.itemId, item.spaceIndex)));
    }
}

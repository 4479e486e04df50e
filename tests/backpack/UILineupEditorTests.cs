namespace Pip.Tests;

public sealed class UILineupEditorTests
{
    [Fact]
    public void The_editor_starts_by_itself_saves_what_is_arranged_and_loads_it_again()
    {
        using var game = LaunchEditor();
        game.Tap("ButtonAddItem").Advance(1).Tap("Item221").Tap("ButtonBack").SettleBoard();
        game.DragToCell(Assert.Single(game.BoxItems), 17);
        var id = game.Find<BackpackStageEditorCtrl>().InputStageId;

        id.Text = "../outside";
        game.Tap("ButtonSave").Advance(.2);
        Assert.Contains(LanguageTextManager.GetText(LanguageKeysConst.ui_text_lineup_bad_id), game.Texts());

        id.Text = $"test-{Guid.NewGuid():N}";
        game.Tap("ButtonSave").DragToCell(game.ItemAt(17)!, 3).Tap("ButtonLoad").Advance(1);
        File.Delete(LineupFiles.PathOf(id.Text));
        game.Log.ExpectError("导出");
        game.Log.ExpectError(id.Text);
        Assert.Equal((221, null), (game.ItemAt(17)?.ItemId, game.ItemAt(3)));
    }

    [Fact]
    public void A_class_brings_its_well_written_items_and_a_missing_file_leaves_them_alone()
    {
        using var game = LaunchEditor();
        HeroConfTable.Instance.Add(new HeroConf { RoleClass = (int)RoleClass.Reaper, InitItems = ["7:306", "306", "1:2:3"] });
        game.Tap("ButtonLoadClassInitItems").Advance(1);
        game.Find<BackpackStageEditorCtrl>().InputStageId.Text = "never-saved";
        game.Tap("ButtonLoad").Advance(.2);

        var hint = LanguageTextManager.GetText(LanguageKeysConst.ui_text_editor_no_file, "EditorBackPackStage/Stage_never-saved.txt");
        Assert.Contains(hint, game.Texts());
        Assert.Equal(306, game.ItemAt(7)?.ItemId);
        Assert.Single(BackpackDataService.LatestBackpackData!.BackpackItems.Item);
    }

    [Fact]
    public void Neither_items_that_overlap_nor_a_file_that_cannot_be_written_count_as_saved()
    {
        using var game = LaunchEditor();
        var id = game.Find<BackpackStageEditorCtrl>().InputStageId.Text = $"test-{Guid.NewGuid():N}";
        var inTheWay = Directory.CreateDirectory(LineupFiles.PathOf(id));
        game.Tap("ButtonSave").Advance(.2);
        inTheWay.Delete();
        game.Log.ExpectError("导出");
        game.Log.ExpectError(id);
        Assert.Contains("denied", game.TextOf("HintTextTemplateGo"));

        // Cells are red only under an item in the hand, so this takes a second finger.
        game.GiveItem(306, cell: 7);
        game.HoldOverCell(game.GiveItem(210), 7).Find<BackpackStageEditorCtrl>().ButtonSave.Clicked.Invoke();
        Assert.Contains(LanguageTextManager.GetText(LanguageKeysConst.ui_text_editor_red_cells), game.Advance(.2).Texts());
        Assert.False(File.Exists(LineupFiles.PathOf(id)));
    }

    static HeadlessGame LaunchEditor()
    {
        var game = HeadlessGame.Launch(platform: folder => new(folder) { Arguments = [LineupEditorScene.Argument] });
        game.WaitFor<UILineupEditor>();
        game.Log.ExpectError("ENV ASSET CONF READY");
        return game.Advance(.5);
    }
}

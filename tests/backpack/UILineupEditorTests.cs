namespace Pip.Tests;

public sealed class UILineupEditorTests
{
    [Fact]
    public void The_editor_starts_by_itself_saves_what_is_arranged_and_loads_it_again()
    {
        using var game = HeadlessGame.Launch(platform: folder => new(folder) { Arguments = [LineupEditorScene.Argument] });
        game.WaitFor<UILineupEditor>();
        game.Log.ExpectError("ENV ASSET CONF READY");
        game.Advance(.5).Tap("ButtonAddItem").Advance(1).Tap("Item221").Tap("ButtonBack").SettleBoard();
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
}

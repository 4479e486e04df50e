namespace Pip.Tests;

/// <summary>The first day of a run, with nothing in the backpack and all twenty cells open.</summary>
public abstract class BoardTest() : GameTest(HeadlessGame.AtHome().StartRun().EmptyBoard(openCells: 20))
{
    // Each is the first of a chain of three, whose ids follow each other.
    protected const int Sword = 101;
    protected const int Dagger = 104;
    protected const int Boomerang = 110;
    protected const int Bow = 122;
    protected const int Buckler = 201;
    protected const int Apple = 210;
    protected const int Ham = 213;
    protected const int Ruby = 401;
    protected const int Emerald = 404;

    protected PanelBackPackBuJuCtrl Board => Game.Board;

    protected BackPackGeZiManager Grid => Board.backPackGeZiManager;

    /// <summary>All items in the order of their making, as "101@7,12" on cells, "101@box", or "401@122" in a socket of that item.</summary>
    protected string Places => string.Join(' ', Board.Items.Select(item => $"{item.ItemId}@" + item.Place switch
    {
        ItemPlace.Board => string.Join(',', item.CoveredCells().Select(cell => cell.geZiIndex).Order()),
        ItemPlace.Storage => "box",
        ItemPlace.Socket => $"{item.Host!.ItemId}",
        _ => "air",
    }));

    protected static BackpackItemConf Row(int itemId) => BackpackItemConfTable.Instance.Dict[itemId];

    protected static int IdOf(BackPackItemGeZiCtrl item) => item.GetProtoBackpackItem()!.ObjectId;

    protected string CellsThat(Func<BackPackBackGroundGeZiCtrl, bool> are) =>
        string.Join(',', Grid.Cells.Where(are).Select(cell => cell.geZiIndex));
}

namespace Pip.Tools;

sealed class BoardSamples : SampleSet
{
    const string Board = "PanelBackPackBattleRoundBuZhen";

    public override IEnumerable<Sample> Samples =>
    [
        Packed("nine", openCells: 9, game => Give(game, (101, 1), (210, 12), (104, null), (204, null))),
        Packed("full", openCells: 20, FillUp),
        Packed("offers", openCells: 10, game =>
        {
            Give(game, (110, 5), (210, 10), (135, 7), (501, null), (402, null));
            game.Board.backPackGeZiManager.TryOpenGeZiByAdv();
            game.Board.RerollOneStorageAdvItem(round: 1, oddsOwnLevel2: 1, 0, 0, [], []);
        }),
        Packed("held", openCells: 14, game =>
        {
            Give(game, (213, 15), (104, 7), (204, 5), (213, null), (201, null));
            game.HoldOverCell(game.GiveItem(213), 7).MoveTo(Pointer.Position + new Vector2(50, 80) * Screen.PixelsPerCanvasUnit);
        }),
        Packed("gem", openCells: 12, game =>
        {
            Give(game, (122, 1), (204, 11), (307, null));
            game.HoldOverCell(game.GiveItem(401), 8);
        }),
        Packed("set", openCells: 12, game =>
        {
            Give(game, (122, 1), (204, 11), (307, null));
            game.HoldOverCell(game.GiveItem(401), 2).Release();
        }) with { Seconds = .4f },
        Packed("merged", openCells: 12, game =>
        {
            Give(game, (102, 7), (210, 6));
            game.HoldOverCell(game.GiveItem(102), 7).Release();
        }) with { Seconds = .2f },
    ];

    /// <summary>Covers all twenty cells, sets a gem in, and puts more into the box than it can show.</summary>
    public static void FillUp(HeadlessGame game)
    {
        Give(game, (136, 0), (501, 2), (205, 3), (112, 10), (210, 15), (128, 12), (113, 13), (220, 14), (413, 18));
        game.DragOnto(game.GiveItem(401), game.ItemAt(0)!);
        Give(game, (310, null), (404, null), (213, null), (307, null), (113, null), (515, null), (122, null));
    }

    static Sample Packed(string state, int openCells, Action<HeadlessGame> pack) =>
        Sample.Once($"{Board}.{state}", game => pack(game.StartRun().EmptyBoard(openCells)));

    static void Give(HeadlessGame game, params (int ItemId, int? Cell)[] items)
    {
        foreach (var (itemId, cell) in items) game.GiveItem(itemId, cell);
    }
}

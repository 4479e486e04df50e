namespace Pip.Tools;

/// <summary>Packing the backpack of a run. Every drag goes through the pointer, and ends when the board has come to rest.</summary>
public static class BoardPlay
{
    const float Cell = BackPackItemGeZiCtrl.GeZiSize;

    /// <summary>Long enough for the totals to follow a drop, and for the box to close its gaps.</summary>
    const double RestSeconds = .35;

    // The middle of a cell first; then a corner, in case a gem sits there.
    static readonly Vector2[] Holds = [default, new(-.35f, .35f)];

    extension(PanelBackPackBuJuCtrl board)
    {
        /// <summary>No item is being loaded, dragged or flown.</summary>
        public bool IsAtRest => !board.Maker.IsLoading && board.Items.All(item => item.Place != ItemPlace.Nowhere);
    }

    extension(HeadlessGame game)
    {
        public PanelBackPackBuJuCtrl Board => game.Find<PanelBackPackBuJuCtrl>();

        /// <summary>The items in the box, from the left.</summary>
        public List<BackPackItemGeZiCtrl> BoxItems => [.. game.Board.Items.In(ItemPlace.Storage).OrderBy(item => item.Root.SiblingIndex)];

        /// <summary>The item that lies on a cell, or none.</summary>
        public BackPackItemGeZiCtrl? ItemAt(int cell) => game.CellOf(cell).GetOtherNotBagItemOnThisGeZi(0);

        /// <summary>Makes an item appear in the box, or with its upper left corner on a cell.</summary>
        public BackPackItemGeZiCtrl GiveItem(int itemId, int? cell = null)
        {
            var board = game.Board;
            var record = new ProtoBackpackItem { ObjectId = board.GetNextObjectId(), ItemId = itemId, SpaceIndex = cell ?? -1 };
            board.PutItemToBagOrStorage(record);
            game.SettleBoard();
            return board.Items.Find(record.ObjectId) ?? throw game.Log.Failure($"Item {itemId} can't be made.");
        }

        /// <summary>Takes all items away, and opens so many cells.</summary>
        public HeadlessGame EmptyBoard(int openCells)
        {
            var board = game.SettleBoard().Board;
            while (board.Items.FirstOrDefault() is { } item) board.OnItemRemoved(item, keepXiangQianItem: false);
            board.backPackGeZiManager.SetOpenGeZiCount(openCells);
            board.SetInitBackpackItemsPropData();
            return game.Step();
        }

        /// <summary>Drops an item with its upper left corner on a cell.</summary>
        public HeadlessGame DragToCell(BackPackItemGeZiCtrl item, int cell) => game.HoldOverCell(item, cell).Release().SettleBoard();

        /// <summary>Drops an item on another: to merge the two, or to set a gem in.</summary>
        public HeadlessGame DragOnto(BackPackItemGeZiCtrl item, BackPackItemGeZiCtrl other) =>
            game.Hold(item, () => other.Root.Position).Release().SettleBoard();

        /// <summary>Drops an item into the box, at its left end.</summary>
        public HeadlessGame DragToBox(BackPackItemGeZiCtrl item)
        {
            var view = BackPackDragRangeManager.GetInstance()!.ScrollContentChuWuXiang.Parent!;
            return game.Hold(item, () => view.TransformPoint(new Vector3(view.Rect.Min.X, 0, 0))).Release().SettleBoard();
        }

        /// <summary>The first half of <see cref="DragToCell"/>: the finger stays down.</summary>
        public HeadlessGame HoldOverCell(BackPackItemGeZiCtrl item, int cell) =>
            game.Hold(item, () => game.CellOf(cell).Root.TransformPoint(new Vector3(item.width - 1, 1 - item.height, 0) * Cell / 2));

        /// <summary>Lifts an item and carries its middle to a point of the world, which is asked for once it is in the hand.</summary>
        public HeadlessGame Hold(BackPackItemGeZiCtrl item, Func<Vector3> target)
        {
            var grip = game.GripOf(item);
            game.PressAt(grip).MoveTo(grip + new Vector2(0, Cell / 4 * Screen.PixelsPerCanvasUnit));
            if (!item.GetSpriteDragClick().draging) throw game.Log.Failure($"{item.Root.Name} can't be dragged.");

            // Once more to the same place, as the screen's edge may have held the item back.
            for (var turn = 0; turn < 2; turn++) game.MoveTo(Pointer.Position + ToScreen(target()) - ToScreen(item.Root.Position));
            return game;
        }

        public HeadlessGame TapItem(BackPackItemGeZiCtrl item) => game.TapAt(game.GripOf(item));

        /// <summary>Waits until nothing loads, flies or glides.</summary>
        public HeadlessGame SettleBoard()
        {
            var board = game.Board;
            return game.WaitUntil(() => board.IsAtRest, what: "the board to come to rest").Advance(RestSeconds);
        }

        /// <summary>A screen point at which a press takes the item; the box is scrolled if need be.</summary>
        public Vector2 GripOf(BackPackItemGeZiCtrl item)
        {
            if (item.Place == ItemPlace.Storage && ReachablePoint(item) == null)
            {
                var row = item.Root.Parent!;
                row.GetComponentInParent<ScrollView>()!.HorizontalPosition = item.Root.SiblingIndex / Math.Max(row.ChildCount - 1f, 1);
                game.Step();
            }
            return ReachablePoint(item) ?? throw game.Log.Failure(
                $"{item.Root.Name} can't be touched: {HitTest.At(ToScreen(item.Root.Position)).Target?.SceneObject.Path} is in the way.");
        }

        BackPackBackGroundGeZiCtrl CellOf(int cell) => game.Board.backPackGeZiManager.Cells[cell];
    }

    static Vector2? ReachablePoint(BackPackItemGeZiCtrl item) => Holds
        .SelectMany(hold => item.Footprint.Select(cell => cell + hold - new Vector2(item.width - 1, 1 - item.height) / 2))
        .Select(cell => (Vector2?)ToScreen(item.Root.TransformPoint(new Vector3(cell * Cell, 0))))
        .FirstOrDefault(point => HitTest.At(point!.Value).Control == item.Transform);

    static Vector2 ToScreen(Vector3 world) => Camera.Main!.WorldToScreenPoint(world);
}

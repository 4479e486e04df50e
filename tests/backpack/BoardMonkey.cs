namespace Pip.Tests;

/// <summary>A hasty player: drags anywhere, snatches what still flies, loses the pointer, and resizes the window mid-drag.</summary>
sealed class BoardMonkey(HeadlessGame game, int seed, double framesPerSecond)
{
    const int LeastItems = 9;

    // Of every shape, with sockets and without, and two gems.
    static readonly int[] Kinds = [101, 104, 110, 122, 204, 213, 310, 401, 404];

    readonly Random random = new(seed);
    readonly PanelBackPackBuJuCtrl board = game.Board;
    BackPackItemGeZiCtrl? last;

    /// <summary>By the first id of each chain: how many items of level 1 have been given, less those that were taken away.</summary>
    public SortedDictionary<int, int> Owed { get; } = [];

    public int Lifts { get; private set; }

    InputQueue Input => game.World.Input;

    /// <summary>How many items of level 1 it took.</summary>
    public static int WorthOf(int itemId) => 1 << (BackpackItemConfUtil.GetBackpackItemLevel(itemId) - 1);

    public void Gesture()
    {
        if (board.Items.Count < LeastItems) Give();
        if (board.Items.Count == 0) return;
        var item = last != null && OneIn(4) ? last : Any([.. board.Items]);
        Input.PressPointer(Near(item.Root.Position, 40));
        Wait(.02);
        last = item;

        for (var moves = random.Next(1, 4); moves > 0; moves--)
        {
            Input.MovePointer(Somewhere());
            Wait(.05);
            if (OneIn(12)) Disturb();
        }
        if (board.backPackGeZiManager.DraggedItem != null) Lifts++;
        if (OneIn(12)) Input.LosePointer();
        else Input.ReleasePointer(OneIn(3) ? Somewhere() : Pointer.Position);
        Wait(.2);
        if (game.IsShown<UIBackPackItemDescription>()) UIManager.CloseUI<UIBackPackItemDescription>();
    }

    void Disturb()
    {
        switch (random.Next(6))
        {
            case 0:
                Screen.FitInto(new(random.Next(300, 2000), random.Next(300, 2000)));
                break;
            case 1:
                board.SetAllBuZhenItemsDragState(false);
                board.SetAllBuZhenItemsDragState(true);
                break;
            case 2:
                board.backPackGeZiManager.SetOpenGeZiCount(random.Next(9, 21));
                break;
            case 3:
                if (board.Items.Count <= LeastItems) Give();
                break;
            default:
                if (board.Items.Count == 0) break;
                var item = Any([.. board.Items]);
                Owe(item.ItemId, -1);
                board.OnItemRemoved(item, keepXiangQianItem: true);
                break;
        }
    }

    void Give()
    {
        var record = new ProtoBackpackItem { ObjectId = board.GetNextObjectId(), ItemId = Any(Kinds), SpaceIndex = -1 };
        Owe(record.ItemId, 1);
        board.Maker.MakeForStorage(record, triesBoard: OneIn(2));
    }

    void Owe(int itemId, int count)
    {
        var chain = BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(itemId);
        Owed[chain] = Owed.GetValueOrDefault(chain) + count * WorthOf(itemId);
    }

    Vector2 Somewhere() => random.Next(5) switch
    {
        0 => new Vector2(random.NextSingle() * 1.2f - .1f, random.NextSingle() * 1.2f - .1f) * Screen.Size,
        1 or 2 when board.Items.Count > 0 => Near(Any([.. board.Items]).Root.Position, 110),
        _ => Near(Any([.. board.backPackGeZiManager.Cells]).Root.Position, 110),
    };

    // In steps of 10, so that the exact edges between cells are met, too.
    Vector2 Near(Vector3 world, int units)
    {
        var offset = new Vector2(random.Next(-units, units + 1) / 10, random.Next(-units, units + 1) / 10) * 10;
        return Camera.Main!.WorldToScreenPoint(world) + offset * Screen.PixelsPerCanvasUnit;
    }

    void Wait(double mostSeconds)
    {
        var frames = 1 + (int)(random.NextDouble() * mostSeconds * framesPerSecond);
        for (var frame = 0; frame < frames; frame++) game.World.Step(1 / framesPerSecond);
    }

    bool OneIn(int count) => random.Next(count) == 0;

    T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
}

namespace Zolm.Logic.Ui;

/// <summary>
/// The leather round a board's open cells, whatever shape they make. At every corner of the grid it draws the one of sixteen tiles that
/// suits the four cells there.
/// </summary>
public sealed class PackLeather : Visual
{
    /// <summary>What each tile of the sheet has to spare on every side, so that filtering meets no stranger.</summary>
    public const int TileMargin = 4;

    public const int TilesInRow = 4;

    const float Cell = BackPackItemGeZiCtrl.GeZiSize;
    const float PocketOut = .7f;

    /// <summary>Tile n has a cell at its upper left, upper right, lower left and lower right for the bits 1, 2, 4 and 8 of n.</summary>
    public Sprite Tiles = null!;

    public Sprite Pocket = null!;

    BackPackGeZiManager Board { get; set; } = null!;

    // Found before the first picture: the board of a closed run fades away with its parents gone.
    protected override void OnWake() => Board = GetComponentInParent<BackPackGeZiManager>()!;

    protected override void Draw(IPainter painter)
    {
        if (Board.Cells is not [var firstCell, ..]) return;
        var origin = Transform.InverseTransformPoint(firstCell.Root.Position).AsVector2();
        DrawPockets(painter, origin);
        for (var row = 0; row <= Board.RowCount; row++)
        {
            for (var column = 0; column <= BackPackGeZiManager.bagWidth; column++)
            {
                var tile = Bit(column - 1, row - 1, 1) + Bit(column, row - 1, 2) + Bit(column - 1, row, 4) + Bit(column, row, 8);
                if (tile == 0) continue;
                var inSheet = new Vector2(tile % TilesInRow, TilesInRow - 1 - tile / TilesInRow) * (Cell + 2 * TileMargin);
                var pixels = new Rect(inSheet + new Vector2(TileMargin), new Vector2(Cell));
                var target = new Rect(origin + new Vector2(column - 1, -row) * Cell, new Vector2(Cell));
                painter.DrawPart(Tiles, pixels, target, Color, Material);
            }
        }
    }

    // They hang on the second and third row, which are alike in every shape.
    void DrawPockets(IPainter painter, Vector2 origin)
    {
        for (var column = 0; column < BackPackGeZiManager.bagWidth; column++)
        {
            if (!IsOpen(column, 1)) continue;
            for (var side = -1; side <= 1; side += 2)
            {
                if (IsOpen(column + side, 1)) continue;
                var placement = Matrix3x2.CreateTranslation(origin + new Vector2(column + side * PocketOut, -1.5f) * Cell);
                painter.DrawSprite(Pocket, placement, Color, Material);
            }
        }
    }

    int Bit(int column, int row, int value) => IsOpen(column, row) ? value : 0;

    bool IsOpen(int column, int row) => column is >= 0 and < BackPackGeZiManager.bagWidth && row >= 0
        && Board.GetBackGroundGeZiCtrl(BackPackGeZiManager.CalculatePosIndex(column, row), onlyActiveOne: true) != null;
}

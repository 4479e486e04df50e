namespace Zolm.Logic.Ui;

/// <summary>What a board looks like with so many open cells.</summary>
/// <param name="OpenCells">Their indices.</param>
/// <param name="XOffset">In cells: how far the grid moves so that the open ones lie in the middle.</param>
/// <param name="NeverByAdvert">The cells that no advert opens.</param>
sealed record BoardShape(IReadOnlyList<int> OpenCells, float XOffset, IReadOnlyList<int> NeverByAdvert)
{
    public const int MostCells = 20;
    public const int LeastForFourRows = 12;

    static readonly IReadOnlyList<int> RightColumn = [4, 9, 14, 19];
    static readonly IReadOnlyList<int> FourthRow = [15, 16, 17, 18, 19];
    static readonly IReadOnlyList<int> Twelve = [1, 2, 5, 6, 7, 8, 10, 11, 12, 13, 16, 17];
    static readonly IReadOnlyList<int> Seventeen = [1, 2, .. Enumerable.Range(5, 15)];
    static readonly BoardShape Closed = new([], 0, []);

    static readonly IReadOnlyList<BoardShape> All =
    [
        new([1, 2, 5, 6, 7, 10, 11, 12], 1, [0, 5, 10, .. RightColumn, .. FourthRow]),
        new([1, 2, 3, 6, 7, 8, 11, 12, 13], 0, [0, 5, 10, .. RightColumn, .. FourthRow]),
        new([1, 2, 5, 6, 7, 8, 10, 11, 12, 13], .5f, [.. RightColumn, .. FourthRow]),
        new([1, 2, 3, 5, 6, 7, 8, 10, 11, 12, 13], .5f, [.. RightColumn, .. FourthRow]),
        new(Twelve, .5f, RightColumn),
        new([.. Twelve, 18], .5f, RightColumn),
        new([.. Twelve, 18, 15], .5f, RightColumn),
        new([.. Twelve, 18, 15, 3], .5f, RightColumn),
        new([.. Twelve, 18, 15, 3, 0], .5f, RightColumn),
        new(Seventeen, 0, []),
        new([.. Seventeen, 3], 0, []),
        new([.. Seventeen, 3, 4], 0, []),
        new([.. Seventeen, 3, 4, 0], 0, []),
    ];

    /// <summary>Below eight, all cells are closed.</summary>
    public static BoardShape Of(int openCount) => All.FirstOrDefault(shape => shape.OpenCells.Count == openCount) ?? Closed;
}

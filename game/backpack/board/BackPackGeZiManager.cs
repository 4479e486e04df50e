namespace Zolm.Logic.Ui;

/// <summary>
/// One backpack board: five columns and three or four rows of cells ("GeZi"), and the items that lie on them. Columns count 0 to 4 from
/// the left, rows 0, -1, -2, -3 from the top. This file holds the cells and opens them; the one beside it is about the items.
/// </summary>
public sealed partial class BackPackGeZiManager : Component
{
    public const int bagWidth = 5;

    const int FirstOfFourthRow = 3 * bagWidth;

    static readonly PerWorld<int> heightOfBag = new(3);

    /// <summary>The parent of the cells.</summary>
    public Transform GeZiRootRect = null!;

    /// <summary>Nothing can be dragged on the board of a replayed fight.</summary>
    public bool GeZiForBattleScene;

    public SceneObject? bgGeZiTemplate;
    public ScrollView? scrollRect;
    public int totalGeZiCount = 15;

    /// <summary>The marker for the stars around an item.</summary>
    public SceneObject? geZiStarItemTemplateGo;

    /// <summary>The trail behind the pointer.</summary>
    public SceneObject? mouseDragEffect;

    /// <summary>The parent of every item that lies on the board.</summary>
    public Transform allItemsParentTransform = null!;

    public BackPackItemEffectsCtrl ItemEffectsCtrl = null!;

    readonly List<BackPackBackGroundGeZiCtrl> cells = [];
    readonly Dictionary<int, SpriteDragClick> contactsOfCells = [];
    readonly Dictionary<int, BackPackItemGeZiCtrl> starLighters = [];
    Vector2 sizeWithThreeRows;
    int initOpenCount = 9;

    /// <summary>The rows of the board that was opened or searched last.</summary>
    public static int bagHeight { get => heightOfBag.Value; private set => heightOfBag.Value = value; }

    public int RowCount { get; private set; } = 3;

    /// <summary>All cells, open or not, row by row.</summary>
    public IReadOnlyList<BackPackBackGroundGeZiCtrl> Cells => cells;

    public static int CalculatePosIndex(int x, int y) => x + Math.Abs(y * bagWidth);

    public static int GetBagX(int posIndex) => posIndex % bagWidth;

    public static int GetBagY(int posIndex) => -(posIndex / bagWidth);

    public static bool IsInBound(int x, int y) => x is >= 0 and < bagWidth && y <= 0 && y > -bagHeight;

    /// <summary>Registers the cells, and makes them first if there are none.</summary>
    public void InitBackGroundGeZis()
    {
        cells.Clear();
        contactsOfCells.Clear();
        if (bgGeZiTemplate == null || scrollRect == null) return;
        FillGeZi();
        cells.AddRange(scrollRect.Content.GetComponentsInChildren<BackPackBackGroundGeZiCtrl>(includeInactive: true));
        foreach (var cell in cells) contactsOfCells[cell.SceneObject.InstanceId] = cell.GetSpriteDragClick();
    }

    /// <summary>Makes the cells, unless there are some.</summary>
    public void FillGeZi()
    {
        if (bgGeZiTemplate == null || scrollRect == null || scrollRect.Content.ChildCount > 0) return;
        for (var index = 0; index < totalGeZiCount; index++)
        {
            var cell = bgGeZiTemplate.CopyTo(scrollRect.Content, $"gezi_{index}");
            cell.GetComponentInChildren<BackPackBackGroundGeZiCtrl>(includeInactive: true)!.geZiIndex = index;
            cell.Transform.AnchoredPosition = new Vector2(GetBagX(index), GetBagY(index)) * BackPackItemGeZiCtrl.GeZiSize;
            cell.SetActive(true);
        }
    }

    public BackPackBackGroundGeZiCtrl? GetBackGroundGeZiCtrl(int geZiIndex, bool onlyActiveOne)
    {
        foreach (var cell in cells)
            if (cell.geZiIndex == geZiIndex) return cell.IsOpen || !onlyActiveOne ? cell : null;
        return null;
    }

    /// <summary>Opens so many cells and closes the rest. Items move with their cells; one whose cell closes goes into the box.</summary>
    public void SetOpenGeZiCount(int openCount)
    {
        var count = Math.Clamp(openCount, 0, BoardShape.MostCells);
        var items = BringItemsToRest().ConvertAll(item => (Item: item, OnGrid: GeZiRootRect.InverseTransformPoint(item.Root.Position)));
        AdjustGeZiXOffset(openCount);
        if (count > 0) initOpenCount = count;
        if (count >= BoardShape.LeastForFourRows) OpenFourLinesGeZi();
        else Open3LinesGeZi(count);

        var open = BoardShape.Of(count).OpenCells;
        foreach (var cell in cells) cell.AdvCtrl.SetDisableState(!open.Contains(cell.geZiIndex));
        if (count == 0) return;
        ShowAllOpenGeZiDecorationDots();
        foreach (var (item, onGrid) in items) item.Root.Position = GeZiRootRect.TransformPoint(onGrid);
        foreach (var (item, _) in items) Receive(item);
    }

    public void AdjustGeZiXOffset(int openCount)
    {
        if (openCount <= 0) return;
        var x = BoardShape.Of(openCount).XOffset * BackPackItemGeZiCtrl.GeZiSize;
        GeZiRootRect.AnchoredPosition = GeZiRootRect.AnchoredPosition with { X = x };
    }

    public void OpenFourLinesGeZi()
    {
        Transform.SizeDelta = sizeWithThreeRows + new Vector2(0, BackPackItemGeZiCtrl.GeZiSize);
        SetRowCount(4);
    }

    public void Open3LinesGeZi(int openCount)
    {
        if (openCount != 0) Transform.SizeDelta = sizeWithThreeRows;
        SetRowCount(3);
    }

    public bool IsAbleToDynamicOpen(int index) => !BoardShape.Of(initOpenCount).NeverByAdvert.Contains(index);

    /// <summary>The cell that an advert could open next, or -1. A full rectangle gets no cell stuck on.</summary>
    public int GetAbleToShowGeZiIndexByOpenAdv()
    {
        var open = cells.Count(cell => cell.IsOpen);
        if (initOpenCount is 9 or 16 or 20 || open is 16 or 20 || (open == 12 && initOpenCount != 12)) return -1;
        return cells.Find(cell => !cell.IsOpen && IsAbleToDynamicOpen(cell.geZiIndex))?.geZiIndex ?? -1;
    }

    /// <summary>Offers a closed cell for an advert, if there is one to offer.</summary>
    public void TryOpenGeZiByAdv()
    {
        if (GetBackGroundGeZiCtrl(GetAbleToShowGeZiIndexByOpenAdv(), onlyActiveOne: false) is not { } cell) return;
        cell.AdvCtrl.SetGeZiState(advEnable: true);
        cell.Root.SceneObject.SetActive(true);
    }

    /// <summary>Takes back the offers that were not taken.</summary>
    public void DisableAllAdvGeZiHint()
    {
        foreach (var cell in cells)
            if (cell.AdvCtrl.advGo.ActiveSelf) cell.AdvCtrl.SetDisableState(true);
    }

    /// <summary>Shows one stud at every corner of an open cell.</summary>
    public void ShowAllOpenGeZiDecorationDots()
    {
        Dictionary<Vector2, List<SceneObject>> dots = [];
        foreach (var cell in cells.Where(cell => cell.IsOpen))
        {
            RecordGeZiDot(cell.X - .5f, cell.Y + .5f, cell.decorationDotLeftUpGo, dots);
            RecordGeZiDot(cell.X - .5f, cell.Y - .5f, cell.decorationDotLeftDownGo, dots);
            RecordGeZiDot(cell.X + .5f, cell.Y + .5f, cell.decorationDotRightUpGo, dots);
            RecordGeZiDot(cell.X + .5f, cell.Y - .5f, cell.decorationDotRightDownGo, dots);
        }
        foreach (var corner in dots.Values)
            foreach (var dot in corner) dot.SetActive(dot == corner[0]);
    }

    public static void RecordGeZiDot(float x, float y, SceneObject? dotGo, Dictionary<Vector2, List<SceneObject>> dict)
    {
        if (dotGo == null) return;
        dict.TryAdd(new(x, y), []);
        dict[new(x, y)].Add(dotGo);
    }

    public void HideAllBackGroundGeZiStars()
    {
        starLighters.Clear();
        foreach (var cell in cells) cell.HideStars();
    }

    /// <summary>The point of the board that lies under a screen point.</summary>
    public Vector3 ToWorldPos(Vector3 screenPos) => Camera.Main!.ScreenToWorldPoint(screenPos.AsVector2()) with { Z = GetWorldPositionZ() };

    public float GetWorldPositionZ() => allItemsParentTransform.Position.Z;

    public PanelBackPackBuJuCtrl? GetPanelBackPackBuJuCtrl() => GetComponent<PanelBackPackBuJuCtrl>();

    /// <summary>Makes <see cref="IsInBound"/> speak of this board, whichever has woken since.</summary>
    internal void ShareRowCount() => bagHeight = RowCount;

    protected override void OnWake()
    {
        SetMouseDragEffectShowState(false);
        InitBackGroundGeZis();
        SetAllItemsQianRuKongsShowState(false);
        sizeWithThreeRows = Transform.SizeDelta;
        SetOpenGeZiCount(0);
    }

    void SetRowCount(int rows)
    {
        bagHeight = RowCount = rows;
        GetComponent<FourRowZoom>()?.Fit(rows);
        foreach (var cell in cells)
            if (cell.geZiIndex >= FirstOfFourthRow) cell.Root.SceneObject.SetActive(rows > 3);
    }
}

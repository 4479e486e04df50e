namespace Zolm.UI;

/// <summary>A long list of rows of one height, with cells only for those in view. It stands beside its <see cref="ScrollView"/>.</summary>
public sealed class RecyclingScrollList : Component
{
    /// <summary>Inactive, anchored at the top like the view's content, and named as no other list's cell is.</summary>
    public SceneObject cellTemplate = null!;

    public int poolSize = 5;
    public bool tellsCellsOfReturn;

    readonly Dictionary<int, SceneObject> cellByRow = [];

    /// <summary>The data; call <see cref="RefillCells"/> after changing it.</summary>
    public IList Rows { get; set; } = Array.Empty<object>();

    /// <summary>In place of <see cref="Rows"/>: so many cells, which look their data up by their index.</summary>
    public int? TotalCount { get; set; }

    int RowCount => TotalCount ?? Rows.Count;

    Transform Content => GetComponent<ScrollView>()!.Content;

    float RowHeight => cellTemplate.Transform.Height;

    /// <summary>Fills the cells anew, with that row at the top.</summary>
    public void RefillCells(int offset = 0)
    {
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = offset * RowHeight };
        Refill();
    }

    public void DeleteContentItem(object row)
    {
        Rows.Remove(row);
        Refill();
    }

    protected override void OnLateUpdate() => ShowRowsInView();

    protected override void OnDestroy()
    {
        if (!World.Current.IsQuitting) ReturnCellsOutside(0, 0);
    }

    void Refill()
    {
        ZolmTemplatePool.Instance.InitPool(cellTemplate, poolSize, PoolInflationType.DOUBLE);
        Content.Height = RowCount * RowHeight;
        ReturnCellsOutside(0, 0);
        ShowRowsInView();
    }

    void ShowRowsInView()
    {
        var scrolled = Content.AnchoredPosition.Y;
        var first = Math.Max((int)(scrolled / RowHeight), 0);
        var end = Math.Min((int)MathF.Ceiling((scrolled + Content.Parent!.Height) / RowHeight), RowCount);
        ReturnCellsOutside(first, end);
        for (var row = first; row < end; row++)
            if (!cellByRow.ContainsKey(row)) cellByRow[row] = CellFor(row);
    }

    void ReturnCellsOutside(int first, int end)
    {
        foreach (var (row, cell) in cellByRow)
            if ((row < first || row >= end) && cellByRow.Remove(row) && cell != null) Return(cell);
    }

    void Return(SceneObject cell)
    {
        if (tellsCellsOfReturn) cell.GetComponent<IScrollCell>()?.OnScrollCellReturnToPool();
        ZolmTemplatePool.Instance.ReturnObjectToPool(cell);
    }

    SceneObject CellFor(int row)
    {
        var cell = ZolmTemplatePool.Instance.GetObjectFromPool(cellTemplate, autoActive: true)!;
        cell.Transform.SetParent(Content, keepWorldPlacement: false);
        cell.Transform.AnchoredPosition = cellTemplate.Transform.AnchoredPosition - new Vector2(0, row * RowHeight);

        var parameters = DataObjectPool.Factory<UIMethodParameters>();
        (parameters.Param1, parameters.Param2, parameters.Param3) = (this, row, TotalCount == null ? Rows[row] : null);
        if (TotalCount == null) cell.GetComponent<IScrollCell>()?.UpdateScrollCellByContent(parameters);
        else cell.GetComponent<IScrollCell>()?.UpdateScrollCellByIndex(parameters);
        DataObjectPool.Back(parameters);
        return cell;
    }
}

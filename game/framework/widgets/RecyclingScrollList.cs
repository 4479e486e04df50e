namespace Zolm.UI;

/// <summary>A cell of a <see cref="RecyclingScrollList"/>.</summary>
public interface IScrollCell
{
    void UpdateScrollCellByContent(UIMethodParameters para);
}

/// <summary>A long list of rows of one height, with cells only for those in view. It stands beside its <see cref="ScrollView"/>.</summary>
public sealed class RecyclingScrollList : Component
{
    /// <summary>Inactive, anchored at the top like the view's content, and named as no other list's cell is.</summary>
    public SceneObject cellTemplate = null!;

    public int poolSize = 5;

    readonly Dictionary<int, SceneObject> cellByRow = [];

    /// <summary>The data; call <see cref="RefillCells"/> after changing it.</summary>
    public IList Rows { get; set; } = Array.Empty<object>();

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
        Content.Height = Rows.Count * RowHeight;
        ReturnCellsOutside(0, 0);
        ShowRowsInView();
    }

    void ShowRowsInView()
    {
        var scrolled = Content.AnchoredPosition.Y;
        var first = Math.Max((int)(scrolled / RowHeight), 0);
        var end = Math.Min((int)MathF.Ceiling((scrolled + Content.Parent!.Height) / RowHeight), Rows.Count);
        ReturnCellsOutside(first, end);
        for (var row = first; row < end; row++)
            if (!cellByRow.ContainsKey(row)) cellByRow[row] = CellFor(row);
    }

    void ReturnCellsOutside(int first, int end)
    {
        foreach (var (row, cell) in cellByRow)
            if ((row < first || row >= end) && cellByRow.Remove(row) && cell != null) ZolmTemplatePool.Instance.ReturnObjectToPool(cell);
    }

    SceneObject CellFor(int row)
    {
        var cell = ZolmTemplatePool.Instance.GetObjectFromPool(cellTemplate, autoActive: true)!;
        cell.Transform.SetParent(Content, keepWorldPlacement: false);
        cell.Transform.AnchoredPosition = cellTemplate.Transform.AnchoredPosition - new Vector2(0, row * RowHeight);

        var parameters = DataObjectPool.Factory<UIMethodParameters>();
        (parameters.Param1, parameters.Param2, parameters.Param3) = (this, row, Rows[row]);
        cell.GetComponent<IScrollCell>()?.UpdateScrollCellByContent(parameters);
        DataObjectPool.Back(parameters);
        return cell;
    }
}

namespace Zolm.UI;

/// <summary>A cell of a <see cref="RecyclingScrollList"/>. The parameters are the list, the row's index and the row's data.</summary>
public interface IScrollCell
{
    void UpdateScrollCellByContent(UIMethodParameters para) { }

    /// <summary>In a list that only counts its rows; there is no data.</summary>
    void UpdateScrollCellByIndex(UIMethodParameters para) { }

    /// <summary>Only in a list with <see cref="RecyclingScrollList.tellsCellsOfReturn"/>.</summary>
    void OnScrollCellReturnToPool() { }
}

namespace Zolm.Logic.Ui;

/// <summary>What would have to leave the board for the dragged item, and since when the player can see that.</summary>
sealed class LeavingItems
{
    /// <summary>A larger item is rarely meant to leave for a smaller one, so its cells must have been red for so long.</summary>
    const float GlanceSeconds = .15f;

    readonly Dictionary<BackPackItemGeZiCtrl, float> shownSince = [];

    public IReadOnlyCollection<BackPackItemGeZiCtrl> Items => shownSince.Keys;

    /// <summary>The cells that would become free, or be taken by the dragged item.</summary>
    public HashSet<BackPackBackGroundGeZiCtrl> Cells { get; } = [];

    public void Show(List<BackPackItemGeZiCtrl> leaving)
    {
        foreach (var item in shownSince.Keys.Except(leaving).ToList()) shownSince.Remove(item);
        foreach (var item in leaving) shownSince.TryAdd(item, Time.SeenTime);
        Cells.Clear();
        foreach (var item in leaving) Cells.UnionWith(item.CoveredCells());
    }

    /// <summary>Whether the player has seen all that a drop of the item would do to others.</summary>
    public bool AreForeseen(BackPackItemGeZiCtrl dropped) => shownSince.All(leaving =>
    {
        var seconds = Time.SeenTime - leaving.Value;
        return leaving.Key.Footprint.Count > dropped.Footprint.Count ? seconds >= GlanceSeconds : seconds > 0;
    });
}

namespace ScriptsGame.Util;

/// <summary>Items of a lineup that a recipe would use up, and what they would become.</summary>
public sealed record HeChengOKSolution(List<BackPackItemGeZiCtrl> items, BackpackItemConf toHeChengItemConf)
{
    /// <summary>The item whose place the new one takes.</summary>
    public BackPackItemGeZiCtrl? MainCostCenterItem { get; set; }

    /// <summary>The lineup whose search has found it.</summary>
    public LineupBoard? buJuCtrl { get; init; }

    /// <summary>Unless one was named, sorts the items by their longest side, then by their area, and takes the largest.</summary>
    public BackPackItemGeZiCtrl GetHeChengMainCostItem()
    {
        if (MainCostCenterItem is { } named) return named;
        var largestFirst = items.OrderByDescending(item => (Math.Max(item.width, item.height), item.width * item.height)).ToList();
        items.Clear();
        items.AddRange(largestFirst);
        return MainCostCenterItem = items[0];
    }

    /// <summary>Draws a line from the main item to each of the others.</summary>
    public void ShowOKEffect()
    {
        var main = GetHeChengMainCostItem();
        foreach (var material in items.Where(item => item != main)) buJuCtrl?.ShowHeChengOKEffect(main, material);
    }
}

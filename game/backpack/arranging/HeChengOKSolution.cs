namespace ScriptsGame.Util;

/// <summary>One merge: the items that are used up, and what they become.</summary>
public sealed record HeChengOKSolution(List<BackPackItemGeZiCtrl> items, BackpackItemConf toHeChengItemConf)
{
    /// <summary>The item whose place the new one takes.</summary>
    public BackPackItemGeZiCtrl? MainCostCenterItem { get; set; }

    /// <summary>Unless one was named: the item with the longest side, and of those the largest.</summary>
    public BackPackItemGeZiCtrl GetHeChengMainCostItem() =>
        MainCostCenterItem ??= items.MaxBy(item => (Math.Max(item.width, item.height), item.width * item.height))!;
}

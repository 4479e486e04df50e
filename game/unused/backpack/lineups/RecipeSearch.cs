namespace ScriptsGame.Util;

/// <summary>Finds groups of neighbours on a board that hold all materials of a recipe. An item belongs to one group at most.</summary>
static class RecipeSearch
{
    /// <summary>The items with the lower object ids choose first.</summary>
    public static List<HeChengOKSolution> On(LineupBoard board)
    {
        List<HeChengOKSolution> solutions = [];
        var free = board.Items.Where(MayServe).OrderBy(item => item.GetProtoBackpackItem()!.ObjectId).ToList();
        foreach (var item in free.ToList())
        {
            if (!free.Contains(item) || TryHeCheng(item, free) is not { } solution) continue;
            solutions.Add(solution with { buJuCtrl = board });
            free.RemoveAll(solution.items.Contains);
        }
        return solutions;
    }

    static bool MayServe(BackPackItemGeZiCtrl item) =>
        item.CoveredCells() is { Count: > 0 } cells && !cells.Exists(cell => cell.IsRed)
        && item.GetProtoBackpackItem() is { ComposeLocked: false }
        && BackpackItemConfUtil.IsItemAbleToBeUsedToHeChengOtherItem(item.ItemId);

    /// <summary>The first product whose materials are the item itself or touch it.</summary>
    static HeChengOKSolution? TryHeCheng(BackPackItemGeZiCtrl item, List<BackPackItemGeZiCtrl> free)
    {
        var neighbours = free.FindAll(other => other != item && IsTwoItemsNearBy(item, other));
        if (neighbours.Count == 0) return null;
        List<BackPackItemGeZiCtrl> offered = [item, .. neighbours];
        foreach (var productId in BackpackItemConfUtil.GetItemCanComposedToAnotherItems(item.ItemId) ?? [])
        {
            if (BackpackItemConfTable.Instance.GetRecord(productId) is not { } product) continue;
            var isReady = product.ComposeByItems.All(materialId => TryAllocateCaiLiao(materialId, offered));
            var taken = neighbours.FindAll(other => other.TempHeChengTryAllocatedFlag);
            foreach (var other in offered) other.TempHeChengTryAllocatedFlag = false;
            if (isReady) return new([item, .. taken], product);
        }
        return null;
    }

    /// <summary>Takes the first item of that kind that this attempt hasn't taken yet.</summary>
    static bool TryAllocateCaiLiao(int materialId, List<BackPackItemGeZiCtrl> offered)
    {
        var material = offered.Find(item => item.ItemId == materialId && !item.TempHeChengTryAllocatedFlag);
        material?.TempHeChengTryAllocatedFlag = true;
        return material != null;
    }

    /// <summary>A corner is enough.</summary>
    static bool IsTwoItemsNearBy(BackPackItemGeZiCtrl one, BackPackItemGeZiCtrl other)
    {
        var itsCells = other.CoveredCells();
        return one.CoveredCells().Exists(own => itsCells.Exists(its => Math.Abs(own.X - its.X) <= 1 && Math.Abs(own.Y - its.Y) <= 1));
    }
}

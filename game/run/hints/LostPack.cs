namespace Zolm.Logic.Ui.Battle;

/// <summary>The backpack that lost a run.</summary>
sealed class LostPack(PanelBackPackBuJuCtrl panel)
{
    /// <summary>The share of the open cells from which on the room that was left counts for more than what was packed.</summary>
    const float MuchRoom = .25f;

    readonly List<BackPackItemGeZiCtrl> packed = [.. panel.Items.In(ItemPlace.Board)];

    /// <summary>The key and the arguments of a text that names the first thing that it lacked; none if it lacked nothing.</summary>
    /// <param name="advised">What the stage calls for, at the first level.</param>
    public (string Key, object?[] Arguments)? FindLack(int[] advised)
    {
        var open = panel.backPackGeZiManager.Cells.Count(cell => cell.IsOpen);
        var free = open - packed.Sum(item => item.Footprint.Count);
        if (free >= MuchRoom * open) return (LanguageKeysConst.ui_text_lost_with_room, [free]);
        if (packed.Exists(item => packed.Exists(item.MergesWith))) return (LanguageKeysConst.ui_text_lost_with_twins, []);

        var best = advised.Select(BestOf).ToList();
        if (best.IndexOf(null) is >= 0 and var missing) return (LanguageKeysConst.ui_text_lost_without, [NameOf(advised[missing])]);
        return best.Find(row => row!.NextHighLevelItem != "") is { Id: var low }
            ? (LanguageKeysConst.ui_text_lost_too_low, [NameOf(low), BackpackItemConfUtil.GetBackpackItemLevel(low)])
            : null;
    }

    static string? NameOf(int item) => LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(item));

    BackpackItemConf? BestOf(int first) => packed.Select(item => item.Row!)
        .Where(row => BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(row.Id) == first)
        .MaxBy(row => BackpackItemConfUtil.GetBackpackItemLevel(row.Id));
}

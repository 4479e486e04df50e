namespace Pip.Tools;

/// <summary>Packs a backpack: it merges what can be merged, and lays each item of the box where it pushes out the least.</summary>
public sealed class Packer(HeadlessGame game)
{
    const int MostMoves = 40;
    const float WorthOfHelpersCell = 6;
    const float WorthOfLevel = 2.15f;

    IEnumerable<BackPackItemGeZiCtrl> Items =>
        game.Board.Items.Where(item => item is { AwaitsAdvert: false, Place: ItemPlace.Board or ItemPlace.Storage });

    /// <summary>Roughly: damage in a second, half as much again if it does more than hit one foe. Else by size, level and uses.</summary>
    public static float WorthOf(BackpackItemConf item) => item is { DamageVal: > 0, CoolDownTime: > 0 }
        ? item.DamageVal / item.CoolDownTime * (DoesMore(item) ? 1.5f : 1)
        : WorthOfHelpersCell * item.SpriteWidth * item.SpriteHeight * (item is { HealValPer: > 0, ShieldVal: > 0 } ? 2 : 1)
            * MathF.Pow(WorthOfLevel, BackpackItemConfUtil.GetBackpackItemLevel(item.Id) - 1);

    public void Pack() => MoveWhile(() => MergeOne() || PlaceOne(pushesOut: true));

    /// <summary>Lays down what there is room for, as it comes, and merges only what has found none.</summary>
    public void PackCarelessly() => MoveWhile(() => PlaceOne(pushesOut: false) || MergeOne(onlyFromBox: true));

    static bool DoesMore(BackpackItemConf weapon) =>
        weapon.Aoe > 0 || weapon.ReleaseSkillCode != "" || weapon.HitTargetEffect.Length + weapon.ThrowEffect.Length > 0;

    void MoveWhile(Func<bool> move)
    {
        game.SettleBoard();
        for (var moves = 0; move(); moves++)
            if (moves == MostMoves) throw game.Log.Failure("The backpack doesn't take the items as they are dropped.");
    }

    bool MergeOne(bool onlyFromBox = false)
    {
        foreach (var item in Items.OrderBy(item => item.Place == ItemPlace.Board))
        {
            if (onlyFromBox && item.Place == ItemPlace.Board) break;
            if (Items.LastOrDefault(other => other != item && item.MergesWith(other)) is not { } twin) continue;
            // A twin in the box may be scrolled out of view.
            game.GripOf(twin);
            game.DragOnto(item, twin);
            return true;
        }
        return false;
    }

    bool PlaceOne(bool pushesOut)
    {
        var moves = from item in Items
                    where item.Place == ItemPlace.Storage
                    from corner in game.Board.backPackGeZiManager.Cells
                    let cells = CellsUnder(item, corner.Point)
                    where cells.TrueForAll(cell => cell is { IsOpen: true })
                    let pushedOut = cells.Select(cell => game.ItemAt(cell!.geZiIndex)).OfType<BackPackItemGeZiCtrl>().Distinct()
                    let gain = WorthOf(item.Row!) - pushedOut.Sum(other => WorthOf(other.Row!))
                    where pushesOut ? gain > 0 : !pushedOut.Any()
                    orderby pushesOut ? gain : 0 descending
                    select (item, corner.geZiIndex);
        if (moves.FirstOrDefault() is not (not null, _) best) return false;
        game.DragToCell(best.item, best.geZiIndex);
        return true;
    }

    List<BackPackBackGroundGeZiCtrl?> CellsUnder(BackPackItemGeZiCtrl item, Vector2 corner) =>
        [.. item.Footprint.Select(offset => game.Board.backPackGeZiManager.Cells.FirstOrDefault(cell => cell.Point == corner + offset))];
}

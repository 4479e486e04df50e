namespace Zolm.Logic.Ui;

/// <summary>Where an item's stars fall on its board, as it lies and is turned.</summary>
static class StarCells
{
    /// <summary>In the order of the row's list. Some may lie beside the board.</summary>
    public static List<Vector2> Of(BackPackItemGeZiCtrl item, BackpackItemConf row, Transform root, BackPackBackGroundGeZiCtrl nearest)
    {
        var angle = (item.Angle % 360 + 360) % 360;
        var span = angle % 180 == 0 ? new Vector2(item.width, item.height) : new Vector2(item.height, item.width);

        // Along an even side, the middle lies between two cells.
        var towards = root.Position - nearest.Root.Position;
        var middle = nearest.Point + new Vector2(HalfStep(span.X, towards.X), HalfStep(span.Y, towards.Y));

        List<Vector2> offsets = [];
        if (BackpackItemConfUtil.IsPotion(row))
        {
            offsets.Add(new Vector2(1 - span.X, span.Y - 1) / 2 + BackPackGeZiManager.CalculatePotionOrPlayingCardItemStarXY(angle));
        }
        else
        {
            BackPackGeZiManager.CalculateItemTakeUpGeZiXYList(
                offsets, BackpackItemConfUtil.GetSpriteWidth(row), BackpackItemConfUtil.GetSpriteHeight(row),
                BackpackItemConfUtil.GetItemSpriteStarXYs(row.Id), angle, keepRelativeToCenter: true);
        }
        return offsets.ConvertAll(offset => Vector2.Round(middle + offset));
    }

    static float HalfStep(float cells, float towards) => cells % 2 != 0 ? 0 : towards > 0 ? .5f : -.5f;
}

/*
 * Decides what one star shows and records on one cell. Show puts up the dark mark, then asks
 * Light, which searches the cell's contacts for a neighbour, tests the star's condition and
 * reports a lit neighbour to the board.
 */
namespace Zolm.Logic.Ui;

/// <summary>One star of an item on one cell: whether it is lit, what that records, and which mark shows it.</summary>
readonly struct CellStar(BackPackGeZiManager board, BackPackBackGroundGeZiCtrl cell, BackPackItemGeZiCtrl owner, bool isRect)
{
    /// <summary>Only the item in the player's hand, or the one last tapped, shows marks; any other just records its lights.</summary>
    public void Show()
    {
        var isMarked = board.IsItemAsClickedOrDragging(owner);
        if (isMarked) (isRect ? cell.starRectDarkGo : cell.starDarkGo)?.SetActive(true);
        // Light has to run before isMarked is tested, because it also records the light, which
        // unmarked items need too. A red cell or an item without a row records nothing.
        if (cell.IsRed || owner.Row is not { } row || !Light(row) || !isMarked) return;
        (isRect ? cell.starRectLightGo : cell.starLightGo)?.SetActive(true);
        // The rectangular star swaps its dark mark for the light one; the other kind keeps both
        // on.
        if (isRect) cell.starRectDarkGo?.SetActive(false);
    }

    bool Light(BackpackItemConf row)
    {
        if (FindNeighbour() is not { } neighbour)
        {
            // Has to run before the counts are read: without a neighbour, a star needs exactly one
            // bag and no item here.
            cell.CalculateCollidersCount(cell.Contacts);
            return row.StarLightCondType is BackpackStarLightCondType.EmptyOnly or BackpackStarLightCondType.EmptyOrTypes
                && cell is { bagColliderCount: 1, itemColliderCount: 0 };
        }
        if (!BackPackBackGroundGeZiCtrl.IsAbleToLightStar(owner, isRect, neighbour)) return false;

        board.AddTempStarLightedItemGeZi(cell.geZiIndex, neighbour);
        // An item without its protocol object goes by the id 0.
        var (ownId, itsId) = (owner.GetProtoBackpackItem()?.ObjectId ?? 0, neighbour.GetProtoBackpackItem()?.ObjectId ?? 0);
        var lowerEdge = cell.Root.TransformPoint(new Vector3(0, -BackPackItemGeZiCtrl.GeZiSize / 2, 0));
        if (BackpackItemConfUtil.IsPotion(row)) board.ItemEffectsCtrl.ShowPotionStarLightEffect(ownId, itsId, lowerEdge);
        else if (BackpackItemConfUtil.IsPlayingCard(row))
            board.ItemEffectsCtrl.RecordPlayingCardStarLightInfo(ownId, owner.ItemId, itsId, neighbour.ItemId, cell.geZiIndex);
        return true;
    }

    BackPackItemGeZiCtrl? FindNeighbour()
    {
        foreach (var contact in cell.Contacts.Values)
        {
            if (contact.Tag != BackPackItemGeZiCtrl.TAG_ITEM_ITEMS || cell.IsDraggingSceneObject(contact)) continue;
            // The first fitting contact wins; an item in a socket is passed over.
            if (contact.GetComponent<BackPackItemGeZiCtrl>() is { Place: not ItemPlace.Socket } item) return item;
        }
        return null;
    }
}

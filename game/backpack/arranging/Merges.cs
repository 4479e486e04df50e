namespace ScriptsGame.Util;

/// <summary>Turns equal items into one of the next level, in the place of the main one.</summary>
sealed class Merges(PanelBackPackBuJuCtrl panel)
{
    BackPackItemEffectsCtrl Effects => panel.backPackGeZiManager.ItemEffectsCtrl;

    /// <summary>Leaves an item alone that is gone, or at the top of its chain.</summary>
    public void Merge(BackPackItemGeZiCtrl main, BackPackItemGeZiCtrl? other)
    {
        if (main == null || MergeChains.NextLevelOf(main.Row) is not { } next) return;
        GameSoundManager.Instance.PlaySfxItemComposited();

        // What has room in the new item's sockets stays set, the best gems first. Until that is there, all set out for the box.
        var gems = BackPackGeZiUtil.GemsIn(main.Root);
        if (other != null) gems.AddRange(BackPackGeZiUtil.GemsIn(other.Root));
        gems = [.. gems.OrderByDescending(gem => BackpackItemConfUtil.GetBackpackItemLevel(gem.ItemId))];

        // The main item goes last: its place in the box is read once the other has left the row.
        main.ComeToRest();
        if (other != null) UseUp(other);
        var place = ItemOrigin.Of(main);
        UseUp(main);
        panel.Maker.MakeAt(new ProtoBackpackItem { ObjectId = panel.GetNextObjectId(), ItemId = next.Id }, place, made =>
        {
            foreach (var gem in gems)
                if (gem != null && BackPackGeZiUtil.FindAbleToQianRuKong(made.Root) is { } socket) gem.SetIntoSocket(socket);
            Celebrate(made);
        });
    }

    void UseUp(BackPackItemGeZiCtrl item)
    {
        Effects.ShowItemDisappearEffect(item.Root.Position);
        panel.OnItemRemoved(item, keepXiangQianItem: true);
    }

    // Where the new item lies: in the box, the row has moved up.
    void Celebrate(BackPackItemGeZiCtrl made)
    {
        if (made.Row!.NextHighLevelItem != "")
        {
            Effects.ShowItemNewEffect(made.Root.Position);
            return;
        }
        Effects.ShowItemMergeMaxLevelEffectGo(made.Root.Position);
        panel.UpgradeMaxLevelHintCtrl.ShowHintMaxLevel(made.Root.TransformPoint(new Vector3(0, made.Root.Height / 2, 0)));
    }
}

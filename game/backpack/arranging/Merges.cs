namespace ScriptsGame.Util;

/// <summary>Turns equal items into one of the next level, in the place of the main one.</summary>
sealed class Merges(PanelBackPackBuJuCtrl panel)
{
    readonly Queue<HeChengOKSolution> pending = [];

    /// <summary>Answers false for an item that is gone, or at the top of its chain.</summary>
    public bool Request(BackPackItemGeZiCtrl main, BackPackItemGeZiCtrl? other)
    {
        if (main == null || MergeChains.NextLevelOf(main.Row) is not { } next) return false;
        pending.Enqueue(new(other == null ? [main] : [main, other], next) { MainCostCenterItem = main });
        return true;
    }

    public void Forget() => pending.Clear();

    public void CarryOut()
    {
        PanelBackPackBuJuCtrl.DoBeginActionForAutoCompositing();
        while (pending.TryDequeue(out var merge)) CarryOut(merge);
        PanelBackPackBuJuCtrl.DoAfterActionForAutoCompositing();
    }

    void CarryOut(HeChengOKSolution merge)
    {
        var main = merge.GetHeChengMainCostItem();
        var effects = panel.backPackGeZiManager.ItemEffectsCtrl;
        GameSoundManager.Instance.PlaySfxItemComposited();

        // The main item goes last: its place in the box is read once the other has left the row.
        main.ComeToRest();
        foreach (var item in merge.items.Where(item => item != main)) UseUp(item);
        var place = ItemOrigin.Of(main);
        var top = main.Root.TransformPoint(new Vector3(0, main.Root.Height / 2, 0));
        UseUp(main);

        if (merge.toHeChengItemConf.NextHighLevelItem != "") effects.ShowItemNewEffect(place.Position);
        else
        {
            effects.ShowItemMergeMaxLevelEffectGo(place.Position);
            panel.UpgradeMaxLevelHintCtrl.ShowHintMaxLevel(top);
        }
        var product = new ProtoBackpackItem { ObjectId = panel.GetNextObjectId(), ItemId = merge.toHeChengItemConf.Id };
        panel.Maker.MakeAt(product, place);

        void UseUp(BackPackItemGeZiCtrl item)
        {
            effects.ShowItemDisappearEffect(item.Root.Position);
            panel.OnItemRemoved(item, keepXiangQianItem: true);
        }
    }
}

namespace ScriptsGame.Util;

/// <summary>The way from the items' places to their records, and back.</summary>
sealed class Lineup(PanelBackPackBuJuCtrl panel)
{
    const int MostWaits = 200;

    static readonly WaitForSeconds OneWait = new(.1f);

    int rebuilds;

    BackPackGeZiManager Board => panel.backPackGeZiManager;

    static List<ProtoBackpackItem> RunRecords => BackpackDataService.LatestBackpackData?.BackpackItems?.Item.ToList() ?? [];

    /// <summary>Writes an item's place into its record; false for one that is in the air.</summary>
    public static bool Record(BackPackItemGeZiCtrl item)
    {
        var place = item.Place;
        if (place == ItemPlace.Nowhere || item.GetProtoBackpackItem() is not { } record) return false;

        // Nothing touches anything on a hidden board, but nothing has moved there either.
        if (place == ItemPlace.Board && !item.IsRunning) return true;

        record.InBag = place == ItemPlace.Board;
        record.SpaceIndex = -1;
        record.TakeUpGeZi.Clear();
        (record.QianRuToObjectId, record.QianRuToKongIndex) = item.Host is { } host
            ? ($"{host.GetProtoBackpackItem()!.ObjectId}", BackPackGeZiUtil.SocketsOf(host.Root).ToList().IndexOf(item.Root.Parent!) + 1)
            : ("", 0);
        if (!record.InBag) return true;

        record.TakeUpGeZi.AddRange(item.CoveredCells().Select(cell => cell.geZiIndex).Order());
        record.SpaceIndex = BackPackGeZiManager.CalculatePosIndexByTakeUpGeZis(record);
        record.Rotation = item.Angle;
        return true;
    }

    public ProtoBackpackItemsData? Export(bool ignoresRed)
    {
        Board.RefreshCells();
        if (!ignoresRed && Board.HasRedConflictGeZis()) return null;
        var lineup = new ProtoBackpackItemsData();
        foreach (var item in panel.Items) panel.ReCalculateItemProtoData(item, lineup);
        return lineup;
    }

    /// <summary>Replaces all items by those of the run's records, but for the gems in sockets.</summary>
    public void Rebuild(bool immediate)
    {
        rebuilds++;
        Board.ItemEffectsCtrl.ClearAllPotionEffectData();
        Board.ItemEffectsCtrl.ClearAllPlayingCardEffectData();
        foreach (var root in panel.Items.Select(item => item.Root).ToList())
        {
            // One that only goes at the end of the frame must be out of the way of the new ones already.
            root.OrNull()?.SceneObject.SetActive(false);
            root.OrNull()?.SetParent(null, keepWorldPlacement: false);
            if (immediate) root.OrNull()?.SceneObject.DestroyNow();
            else root.OrNull()?.SceneObject.Destroy();
        }
        panel.Items.Clear();
        panel.Maker.ForgetLoads();
        Board.ForceClearAllBackGroundGeZisColliderData();
        foreach (var record in RunRecords) panel.PutItemToBagOrStorage(record);
    }

    /// <summary>The second half of a rebuild: gems need their hosts. A load that hangs is given up after a while.</summary>
    public IEnumerator SetGemsIn()
    {
        var (rebuild, waits) = (rebuilds, 0);
        while (panel.Maker.IsLoading && waits++ < MostWaits) yield return OneWait;
        if (rebuild != rebuilds) yield break;
        foreach (var gem in RunRecords.Where(record => record.QianRuToObjectId != "" && panel.Items.Find(record.ObjectId) == null))
            panel.PutItemToQianRuToTargetItem(gem, gem.QianRuToObjectId);
        while (panel.Maker.IsLoading && waits++ < MostWaits) yield return OneWait;
    }
}

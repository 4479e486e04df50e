namespace ScriptsGame.Util;

/// <summary>The items in the box that only an advert gives. Until then they wear a badge, don't move and sell for nothing.</summary>
sealed class AdvertItems(PanelBackPackBuJuCtrl panel)
{
    readonly HashSet<int> lockedObjectIds = [];

    public bool IsLocked(int objectId) => lockedObjectIds.Contains(objectId);

    public void Lock(int objectId) => lockedObjectIds.Add(objectId);

    /// <param name="oddsOfTwin">For the twin of a level 2 item on the board.</param>
    /// <param name="oddsOfLevel2">Failing that, for any item at level 2.</param>
    /// <param name="oddsOfEpic">Failing that, for an Epic or better one.</param>
    /// <param name="draw">Draws an item of at least a quality.</param>
    public void Offer(float oddsOfTwin, float oddsOfLevel2, float oddsOfEpic, Func<BackpackItemQuality, BackpackItemConf?> draw)
    {
        if (Choose() is not { } row) return;
        var objectId = panel.GetNextObjectId();
        Lock(objectId);
        panel.Maker.MakeNew(row, objectId);

        BackpackItemConf? Choose()
        {
            var owned = panel.Items.In(ItemPlace.Board).Where(item => BackpackItemConfUtil.GetBackpackItemLevel(item.ItemId) == 2).ToList();
            if (owned.Count > 0 && GameUtil.odds(oddsOfTwin)) return Chance.OneOf(owned).Row;
            if (GameUtil.odds(oddsOfLevel2)) return MergeChains.RaisedToSecondLevel(draw(BackpackItemQuality.Rare));
            return GameUtil.odds(oddsOfEpic) ? draw(BackpackItemQuality.Epic) : null;
        }
    }

    public void PinBadge(BackPackItemGeZiCtrl item)
    {
        if (panel.BagItemWatchAdvGo?.CopyTo(item.Root).GetComponent<BagItemWatchAdvHintCtrl>() is not { } badge) return;
        badge.SetBelongsToBagItem(item.Root);
        item.SetBagItemWatchAdvHintCtrl(badge);
    }

    public void Claim(int objectId)
    {
        if (panel.Items.Find(objectId) is not { } item) return;
        lockedObjectIds.Remove(objectId);
        item.GetSpriteDragClick().enableDragging = true;
        item.GetBagItemWatchAdvHintCtrl()?.SceneObject.SetActive(false);
        panel.OnItemsChanged();
        item.Pulse.SpringFrom(1.3f);
        panel.backPackGeZiManager.ItemEffectsCtrl.ShowItemNewEffect(item.Root.Position);
    }
}

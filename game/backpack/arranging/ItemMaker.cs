namespace ScriptsGame.Util;

/// <summary>Makes a run's items from their records and takes them away again. The run's list of records stays in step.</summary>
sealed partial class ItemMaker(PanelBackPackBuJuCtrl panel)
{
    /// <summary>Stands in for a template that doesn't load, so that the player keeps what they have paid for.</summary>
    const string FallbackTemplate = "ItemUnknown";

    const float FlySeconds = .3f;

    readonly List<Load> loads = [];

    public bool IsLoading => loads.Count > 0;

    BackPackGeZiManager Board => panel.backPackGeZiManager;

    /// <summary>A new layout begins: what is still loading belongs to the old one and is dropped.</summary>
    public void ForgetLoads() => loads.Clear();

    /// <summary>Drops what is still loading for the box, and answers its records.</summary>
    public List<ProtoBackpackItem> RecallFromStorage()
    {
        var recalled = loads.FindAll(load => load.IsForStorage);
        foreach (var load in recalled)
        {
            loads.Remove(load);
            BackpackDataService.RemoveBackpackObject(load.Record.ObjectId);
        }
        return recalled.ConvertAll(load => load.Record);
    }

    /// <summary>A new item for the box or, if asked and there is room, for the board.</summary>
    public void MakeNew(BackpackItemConf row, int objectId, bool triesBoard = false)
    {
        var record = new ProtoBackpackItem { ObjectId = objectId, ItemId = row.Id, SpaceIndex = -1 };
        BackpackDataService.OnBuyedNewItem(record);
        MakeForStorage(record, triesBoard);
    }

    public void MakeForStorage(ProtoBackpackItem record, bool triesBoard = false) => Make(record, isForStorage: !triesBoard, put: item =>
    {
        if (triesBoard && Board.TryAutoPutItemInBag(item.Root.SceneObject, item, showPutFlyEffect: false)) ShowArrival(item);
        else if (BackPackDragRangeManager.GetInstance()?.Shelf is { } shelf)
        {
            var isLocked = panel.IsBagItemNeedToGetByAdv(record.ObjectId);
            shelf.Take(item, isLocked ? shelf.Count : shelf.Count / 2);
            shelf.SkipGlide(item);
            item.Pulse.SpringFrom(0);
            if (isLocked) panel.InitAdvHintForBagItem(item);
        }
        if (panel.IsLuckyObject(record.ObjectId)) item.ShowLuckyAnimationEffect(panel.LuckyHintCtrl);
    });

    public void MakeOnCell(ProtoBackpackItem record) => Make(record, item =>
    {
        Board.PutBackBackItemToGeZiIndex(item, record);
        Board.Receive(item);
    });

    /// <summary>The only way that also makes a bag.</summary>
    public void MakeAt(ProtoBackpackItem record, ItemOrigin place, Action<BackPackItemGeZiCtrl>? arrived = null) =>
        Make(record, makesBags: true, isForStorage: place.Place == ItemPlace.Storage, put: item =>
        {
            item.Root.Position = place.Position;
            place.Receive(item);
            item.Root.Parent!.GetComponent<StorageShelf>()?.SkipGlide(item);
            arrived?.Invoke(item);
            ShowArrival(item);
        });

    public void MakeInSocket(ProtoBackpackItem record, string hostId)
    {
        if (FindSocket(record, hostId) == null) return;
        Make(record, gem =>
        {
            // Asked again, as another gem may have loaded first.
            if (FindSocket(record, hostId) is { } socket) gem.SetIntoSocket(socket);
            else FlyToStorage(gem);
        });
    }

    public void Unmake(BackPackItemGeZiCtrl item, bool keepsGems)
    {
        item.GetSpriteDragClick().CancelDrag();
        foreach (var gem in BackPackGeZiUtil.GemsIn(item.Root))
        {
            if (keepsGems) FlyToStorage(gem);
            else Forget(gem);
        }
        Forget(item);
        item.Root.SceneObject.DestroyNow();
        panel.OnItemsChanged();
        PanelBackPackBuJuCtrl.SetZhenRongChangedLatestTimeNow();
    }

    void Make(ProtoBackpackItem record, Action<BackPackItemGeZiCtrl> put, bool makesBags = false, bool isForStorage = false)
    {
        if (BackpackItemConfTable.Instance.GetRecord(record.ItemId) is not { } row) return;
        if (BackpackItemConfUtil.IsBag(row) && !makesBags) return;
        var load = new Load(record, isForStorage);
        loads.Add(load);
        panel.Items.Reserve(record.ObjectId);
        KeptAssets.Load<SceneObject>(BackpackItemConf.TemplateFolder + row.Template, template =>
        {
            if (template != null) Arrive(template);
            else KeptAssets.Load<SceneObject>(BackpackItemConf.TemplateFolder + FallbackTemplate, Arrive);
        });

        void Arrive(SceneObject? template)
        {
            if (panel == null || !loads.Remove(load) || template == null) return;

            // Made off the board, so that one whose cell is closed isn't taken to lie where it happens to be.
            var item = BackPackItemGeZiCtrl.On(template.CopyTo(Board.allItemsParentTransform, row.Template).Transform)!;
            item.Root.LocalPosition = new Vector3(0, -Screen.CanvasSize.Y, 0);
            Adopt(item, record);
            put(item);
            panel.OnItemsChanged();
        }
    }

    void Adopt(BackPackItemGeZiCtrl item, ProtoBackpackItem record)
    {
        item.ItemId = record.ItemId;
        item.SetProtoBackpackItem(record);
        item.SetBackPackGeZiManager(Board);
        item.GetSpriteDragClick().enableDragging = panel.AreItemsDraggable && !panel.IsBagItemNeedToGetByAdv(record.ObjectId);
        item.GetSpriteDragClick().SetPointClickCallback(panel.OnBackPackItemClicked);
        item.SetSpriteGrayCdCtrl(BackPackItemEffectsCtrl.Cover(item, Board.ItemEffectsCtrl.spriteGrayTemplateGo));
        item.SceneObject.GetOrAddComponent<BBattleBagItemCtrl>().SetBackPackItemGeZiCtrl(item);
        item.SetItemStaticEffectState(show: true);
        BackPackGeZiUtil.SetBackpackItemQianRuKongsShowState(item.Root, show: false);
        panel.Items.Add(record.ObjectId, item);
        if (BackpackDataService.GetBackpackObject(record.ObjectId) == null) BackpackDataService.OnBuyedNewItem(record);

        // With the next level at hand, a merge leaves its cells empty for no frame.
        if (MergeChains.NextLevelOf(item.Row) is { } next)
            KeptAssets.Load<SceneObject>(BackpackItemConf.TemplateFolder + next.Template, _ => { });
    }

    void Forget(BackPackItemGeZiCtrl item)
    {
        if (item.GetProtoBackpackItem() is not { } record) return;
        panel.OnBackPackItemSoldOut(record.ObjectId);
        BackpackDataService.RemoveBackpackObject(record.ObjectId);
    }

    Transform? FindSocket(ProtoBackpackItem gem, string hostId)
    {
        if (panel.Items.Find(StringUtils.ToInt32(hostId)) is not { Root: var host })
        {
            LogUtil.Error($"Bug: not found qian ru to target game object: {hostId}");
            return null;
        }
        var socket = BackPackGeZiUtil.FindAbleToQianRuKong(host, gem.QianRuToKongIndex) ?? BackPackGeZiUtil.FindAbleToQianRuKong(host);
        if (socket == null) LogUtil.Error($"Not found qianru kong {hostId}");
        return socket;
    }

    void FlyToStorage(BackPackItemGeZiCtrl item) =>
        BackPackDragRangeManager.PutItemToStorageScrollContentSpace(item.Root, Board, showFlyEffect: true, FlySeconds);

    // No larger than this, or a long item would reach its neighbours' cells.
    static void ShowArrival(BackPackItemGeZiCtrl item) => item.Pulse.SpringFrom(1.3f);

    /// <summary>An item whose template isn't there yet.</summary>
    sealed class Load(ProtoBackpackItem record, bool isForStorage)
    {
        public ProtoBackpackItem Record => record;

        public bool IsForStorage => isForStorage;
    }
}

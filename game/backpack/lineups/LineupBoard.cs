namespace ScriptsGame.Util;

/// <summary>Lays a saved arrangement out on a grid, to be looked at only. The grid must have woken before the first layout.</summary>
public abstract partial class LineupBoard : Component
{
    const string LockName = "HeChengLock";
    const int MostWaits = 200;

    /// <summary>More than fit on a board with all its sockets filled. Lineups come from outside.</summary>
    const int MostItems = 4 * BoardShape.MostCells;

    static readonly WaitForSeconds OneWait = new(.1f);

    public BackPackGeZiManager backPackGeZiManager = null!;

    /// <summary>For the bag of the hero whose items these are, where there is one.</summary>
    public Image? ImageBigBag;

    /// <summary>The mark of an item that is locked against merging.</summary>
    public SceneObject HeChengLockSceneObject = null!;

    readonly Dictionary<int, BackPackItemGeZiCtrl> items = [];
    int layout;
    int loads;

    /// <summary>The items whose templates have arrived.</summary>
    public IReadOnlyCollection<BackPackItemGeZiCtrl> Items => items.Values;

    public BackPackItemGeZiCtrl? GetBackPackItemGeZiCtrlByObjectId(int objectId) => items.GetValueOrDefault(objectId);

    /// <summary>A record whose cell the grid doesn't have is left out.</summary>
    public void PutItemToSpecifiedGeZiIndex(ProtoBackpackItem record)
    {
        var cell = backPackGeZiManager.GetBackGroundGeZiCtrl(BackPackGeZiManager.CalculatePosIndexByTakeUpGeZis(record), true);
        if (cell == null || ShownRow(record) is not { } row) return;
        Load(row, template =>
        {
            var item = Make(template, row, record);
            backPackGeZiManager.PutBackBackItemToGeZiIndex(item, record);
            Dress(item);
            if (record.ComposeLocked) HeChengLockSceneObject.CopyTo(item.Root, LockName).SetActive(true);
        });
    }

    public void PutItemToQianRuToTargetItem(ProtoBackpackItem record, string qianRuToObjectId)
    {
        if (ShownRow(record) is not { } row || FindSocket(record, qianRuToObjectId) == null) return;
        Load(row, template =>
        {
            // Asked again, as another gem may have loaded first.
            if (FindSocket(record, qianRuToObjectId) is not { } socket) return;
            var gem = Make(template, row, record);
            gem.SetIntoSocket(socket);
            Dress(gem);
        });
    }

    /// <summary>A task that replaces all items: first those on cells, then the gems, which need their hosts.</summary>
    protected IEnumerator LayOut(IEnumerable<ProtoBackpackItem> onCells, IEnumerable<ProtoBackpackItem> inSockets)
    {
        var (own, waits) = (++layout, 0);
        loads = 0;
        items.Clear();
        UiUtil.RemoveAllChildren(backPackGeZiManager.allItemsParentTransform, immediate: true);
        backPackGeZiManager.ForceClearAllBackGroundGeZisColliderData();
        backPackGeZiManager.SetOpenGeZiCount(BoardShape.MostCells);

        foreach (var record in onCells.Take(MostItems)) PutItemToSpecifiedGeZiIndex(record);
        while (own == layout && loads > 0 && waits++ < MostWaits) yield return OneWait;
        if (own != layout) yield break;
        foreach (var gem in inSockets.Take(MostItems)) PutItemToQianRuToTargetItem(gem, gem.QianRuToObjectId);
        while (own == layout && loads > 0 && waits++ < MostWaits) yield return OneWait;
    }

    /// <summary>An item has come to its cell or socket.</summary>
    protected abstract void Dress(BackPackItemGeZiCtrl item);

    protected abstract bool ExplainsTappedItems();

    static BackpackItemConf? ShownRow(ProtoBackpackItem record) =>
        BackpackItemConfTable.Instance.GetRecord(record.ItemId) is { } row && !BackpackItemConfUtil.IsBag(row) ? row : null;

    void Load(BackpackItemConf row, Action<SceneObject> arrived)
    {
        var askedIn = layout;
        loads++;
        KeptAssets.Load<SceneObject>(BackpackItemConf.TemplateFolder + row.Template, template =>
        {
            if (this == null || askedIn != layout) return;
            loads--;
            if (template == null) LogUtil.Error($"loader obj null: {BackpackItemConf.TemplateFolder}{row.Template}");
            else arrived(template);
        });
    }

    BackPackItemGeZiCtrl Make(SceneObject template, BackpackItemConf row, ProtoBackpackItem record)
    {
        var item = BackPackItemGeZiCtrl.On(template.CopyTo(backPackGeZiManager.allItemsParentTransform, row.Template).Transform)!;
        item.ItemId = row.Id;
        item.SetProtoBackpackItem(record);
        item.SetBackPackGeZiManager(backPackGeZiManager);
        item.GetSpriteDragClick().enableDragging = false;
        item.GetSpriteDragClick().SetPointClickCallback(OnBackPackItemClicked);
        BackPackGeZiUtil.SetBackpackItemQianRuKongsShowState(item.Root, show: false);
        return items[record.ObjectId] = item;
    }

    Transform? FindSocket(ProtoBackpackItem gem, string hostId)
    {
        if (!int.TryParse(hostId, out var id) || GetBackPackItemGeZiCtrlByObjectId(id) is not { Root: var host })
        {
            LogUtil.Error($"Bug: not found qian ru to target game object: {hostId}");
            return null;
        }
        var socket = BackPackGeZiUtil.FindAbleToQianRuKong(host, gem.QianRuToKongIndex);
        if (socket == null) LogUtil.Error($"Not found qianru kong {hostId} kong index: {gem.QianRuToKongIndex} to item {host.Name}");
        return socket;
    }

    void OnBackPackItemClicked(SpriteDragClick tapped)
    {
        if (ExplainsTappedItems()) UiUtil.ShowUIBackPackItemDescription(tapped.GetBackPackItemGeZiCtrl().ItemId);
    }
}

namespace ScriptsGame.Util;

public sealed partial class PanelBackPackBuJuCtrl
{
    // What the player owns

    public BackPackItemGeZiCtrl? GetBackPackItemGeZiCtrlByObjectId(int objectId) => Items.Find(objectId);

    public SceneObject? GetBackPackItemSceneObjectByObjectId(int objectId) => Items.Find(objectId)?.Root.SceneObject;

    /// <summary>At a point of the world on the board or, with an index from 0 on, at that place in the box.</summary>
    public void PutItemToSpecifiedPos(ProtoBackpackItem backpackItem, bool showItemSpawnEffect, Vector3 position, int chuWuGeIndex)
    {
        var box = chuWuGeIndex >= 0 ? BackPackDragRangeManager.GetInstance()?.ScrollContentChuWuXiang : null;
        var parent = box ?? backPackGeZiManager.allItemsParentTransform;
        var place = box == null ? ItemPlace.Board : ItemPlace.Storage;
        Maker.MakeAt(backpackItem, new(place, parent, chuWuGeIndex, parent.InverseTransformPoint(position), backpackItem.Rotation));
    }

    /// <summary>Takes over an item that a shop already shows.</summary>
    public void OnNewBuyItem(ProtoBackpackItem backpackItem, Transform itemTransform) => Maker.TakeBought(backpackItem, itemTransform);

    public void ResetAllTempValueForItemStarCalculation()
    {
        foreach (var item in Items) item.TempStarLightCalculatedState = -1;
    }

    // A merge is done when the call returns, so none is ever pending.
    public void DoAutoHeChengNow() { }

    public IEnumerator IEDoAutoHeChengNow()
    {
        yield break;
    }

    public static void DoBeginActionForAutoCompositing() => BackPackBackGroundGeZiCtrl.AutoCompositing = true;

    public static void DoAfterActionForAutoCompositing() => BackPackBackGroundGeZiCtrl.AutoCompositing = false;

    public void ClearLastHeChengShowEffects() { }

    public List<BackPackItemGeZiCtrl> FindAllCaiLiaoAbleToCompositeWithMeItems(int objectId, int itemId) =>
        Hints.Materials(objectId, itemId);

    public void CreateHeChengHintEffect(BackPackItemGeZiCtrl? source, BackPackItemGeZiCtrl? target)
    {
        if (source?.GetProtoBackpackItem() != null && target?.GetProtoBackpackItem() != null) Hints.Link(source, target);
    }

    public void CreateHeChengHintEffectByLineRender(BackPackItemGeZiCtrl source, BackPackItemGeZiCtrl target) => Hints.Link(source, target);

    // Totals

    public void CalculateBackpackItemsPropData(BackPackItemGeZiCtrl? exclude) => Totals.Count(exclude);

    public void CalculateBackpackItemPropData(BackPackItemGeZiCtrl itemGeZiCtrl) => Totals.Add(itemGeZiCtrl);

    public void ShowBackpackItemsOverviewChangeHint(
        BackPackItemGeZiCtrl dragging, BackPackItemGeZiCtrl? useToMerge, List<BackPackItemGeZiCtrl>? offlines) =>
        Totals.Preview(dragging, useToMerge, offlines ?? []);

    public UnitData GetBagEquipedApplyBattleAttrsData() => bagEquipedOnlyUnitData;

    public void AddOneBagItemNeedGetByAdv(int objectId) => Adverts.Lock(objectId);

    /// <inheritdoc cref="LineupSave.ReportIfItMatters"/>
    public void ForceSyncBuZhenItemToServer(BackPackItemGeZiCtrl itemGeZiCtrl) => LineupSave.ReportIfItMatters(itemGeZiCtrl);

    public void SendProtoBackpackSyncBackpackSingleItemNotifyReq(ProtoBackpackItem backpackItem) => LineupSave.Report(backpackItem);

    /// <summary>Saves as soon as nothing moves, so that no item is missing.</summary>
    public IEnumerator AutoSaveCurrentZhenRong(bool allowSaveToServer)
    {
        yield return new WaitUntil(() => !Maker.IsLoading && Items.All(item => item.Place != ItemPlace.Nowhere));
        DoAutoSaveCurrentZhenRong(ExportBuZhenBackPackItems(forceExportIgnoreRed: false), allowSaveToServer);
    }

    public void DoAutoSaveCurrentZhenRong(ProtoBackpackItemsData? req, bool allowSaveToServer) => LineupSave.Write(req, allowSaveToServer);

    public void AutoSaveBattleIdInClientSetting() => LineupSave.NoteBattleId();

    public string? GetAutoSaveBattleIdFromClientSetting() => LineupSave.BattleId;

    public void RestoreClientZhenRongDataIfNeeded() => LineupSave.Restore();

    public static bool HasItem(ProtoBackpackItemsData? data, ProtoBackpackItem item) =>
        data?.Item.Any(other => other.ObjectId == item.ObjectId) ?? false;

    public void CompareAndRestoreClientZhenRong(ProtoBackpackItemsData clientData) => LineupSave.DropUnknown(clientData);

    public void TestExportBackPackData() => LineupSave.ExportForTests(this);

    public void TestImportBackPackData() => TestImportBackPackData2();

    public void TestImportBackPackData2() => LineupSave.ImportForTests(this);

    /// <summary>A new item for the box or, when asked and there is room, for the board.</summary>
    public void NewBackPackItemForBuZhen(BackpackItemConf itemConf, int nextObjectId, bool showNewGeneratedEffect, bool autoPutInBag) =>
        Maker.MakeNew(itemConf, nextObjectId, triesBoard: autoPutInBag);

    public void PutItemToStorageSpace(ProtoBackpackItem backpackItem, bool showNewGeneratedEffect, bool autoPutInBag) =>
        Maker.MakeForStorage(backpackItem, autoPutInBag);

    public void PutItemToSpecifiedGeZiIndex(
        ProtoBackpackItem backpackItem, bool showItemSpawnEffect, bool autoMoveToStorageSpaceAfterSpawn,
        bool tryAutoPutInBagBeforeMoveToStorage)
    {
        if (autoMoveToStorageSpaceAfterSpawn) Maker.MakeOnCellToMove(backpackItem, tryAutoPutInBagBeforeMoveToStorage);
        else Maker.MakeOnCell(backpackItem);
    }

    /// <summary>Makes all items anew from the run's records, in the places that the device has kept.</summary>
    public void InitBackPackItems(bool immediate, UIBackPackBattleRoundHome? roundHome = null)
    {
        RestoreClientZhenRongDataIfNeeded();
        RebuildItems(immediate);
    }

    public IEnumerator OnInitPostAction(UIBackPackBattleRoundHome? roundHome) => FinishRebuilding();

    public void DoEnterShopActionIfNeeded(UIBackPackBattleRoundHome? roundHome) => EnterShopIfNeeded();
}

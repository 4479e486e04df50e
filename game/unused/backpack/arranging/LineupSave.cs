using Google.Protobuf;

namespace ScriptsGame.Util;

/// <summary>Keeps the places of a run's items on the device. That copy says where items lie, not which there are.</summary>
static class LineupSave
{
    const string BattleIdKey = "backpack_battle_id";
    const string FileName = "backpack_buzhen_data.txt";
    const string TestFileName = "test_backpack_buzhen_data.txt";

    /// <summary>The run that the file was written for.</summary>
    public static string? BattleId => Preferences.Has(BattleIdKey) ? Preferences.GetString(BattleIdKey) : null;

    static string FilePath => Path.Combine(Platform.Current.PersistentFolder, FileName);

    static ProtoBackpackData? Run => BackpackDataService.LatestBackpackData;

    /// <summary>Gives the run's items their saved places. One that the file doesn't know keeps the place that the server has.</summary>
    public static void Restore()
    {
        if (LineupEditorScene.IsActive || Run is not { } run) return;
        LogUtil.Info($"serverBattleId {run.BattleId}, clientBattleId {BattleId}");
        if (string.IsNullOrEmpty(BattleId) || BattleId != run.BattleId) return;
        LogUtil.Info("Need to restore client zhenrong...");
        if (Read(FilePath) is not { } saved) return;

        DropUnknown(saved);
        foreach (var place in saved.Item)
        {
            var record = BackpackDataService.GetBackpackObject(place.ObjectId)!;
            var hostIsGone = !int.TryParse(place.QianRuToObjectId, out var hostId) || BackpackDataService.GetBackpackObject(hostId) == null;
            (record.InBag, record.SpaceIndex, record.Rotation) = (place.InBag, place.SpaceIndex, place.Rotation);
            (record.QianRuToObjectId, record.QianRuToKongIndex) = hostIsGone ? ("", 0) : (place.QianRuToObjectId, place.QianRuToKongIndex);
            record.TakeUpGeZi.Clear();
            record.TakeUpGeZi.AddRange(place.TakeUpGeZi);
        }
    }

    public static void DropUnknown(ProtoBackpackItemsData saved)
    {
        foreach (var unknown in saved.Item.Where(item => !PanelBackPackBuJuCtrl.HasItem(Run?.BackpackItems, item)).ToList())
        {
            saved.Item.Remove(unknown);
            LogUtil.Error($"Removed not exist in server item: {unknown}");
        }
    }

    public static void Write(ProtoBackpackItemsData? lineup, bool alsoToServer)
    {
        if (lineup == null) return;
        if (ConstConfTable.GetInt(ConstConf.BackpackZhenRongAutoSaveInClient) == 1)
        {
            LogUtil.Info($"自动保存布阵阵容在客户端：{lineup}");
            Store(lineup);
        }
        if (alsoToServer) SocketManager.SendReq(new ProtoBackpackSyncBackpackItemsReq { BackpackItems = lineup });
    }

    /// <summary>Tells the server where an item lies, if an offer of the shop depends on it.</summary>
    public static void ReportIfItMatters(BackPackItemGeZiCtrl item)
    {
        var matters = BackpackItemConfTable.Instance.List.Any(row => row.ShopSellNeedItem == item.ItemId);
        if (matters && item.Place != ItemPlace.Socket && Lineup.Record(item)) Report(item.GetProtoBackpackItem()!);
    }

    public static void Report(ProtoBackpackItem record) => SocketManager.SendReq(new ProtoBackpackSyncBackpackSingleItemNotifyReq
    {
        ObjectId = record.ObjectId,
        ItemId = record.ItemId,
        SpaceIndex = record.SpaceIndex,
        Rotation = record.Rotation,
    });

    public static void NoteBattleId()
    {
        if (Run is { BattleId: not "" } run) Preferences.SetString(BattleIdKey, run.BattleId);
    }

    public static void ExportForTests(PanelBackPackBuJuCtrl panel)
    {
        var lineup = panel.ExportBuZhenBackPackItems(forceExportIgnoreRed: true)!;
        LogUtil.Info($"导出：{lineup}");
        SafeFile.Write(TestFileName, lineup.ToByteArray(), keepPrevious: false);
    }

    /// <summary>For developers only, as the file may hold any items.</summary>
    public static void ImportForTests(PanelBackPackBuJuCtrl panel)
    {
        if (AppSetting.Instance is not { enableDevGmDebug: true } || Read(TestFileName) is not { } lineup) return;
        CurrentRun.Instance.RecordForEditor().BackpackItems = lineup;
        panel.InitBackPackItems(immediate: true);
    }

    // On a full disk the run goes on, and the server still hears of the lineup.
    static void Store(ProtoBackpackItemsData lineup)
    {
        try
        {
            SafeFile.Write(FilePath, lineup.ToByteArray(), keepPrevious: false);
            NoteBattleId();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogUtil.Error($"The lineup could not be saved: {failure.Message}");
        }
    }

    static ProtoBackpackItemsData? Read(string path)
    {
        var lineup = SafeFile.Read(path, ProtoBackpackItemsData.Parser.ParseFrom, out _);
        if (lineup != null) LogUtil.Info($"导入：{lineup}");
        return lineup;
    }
}

using Google.Protobuf;

namespace ScriptsGame.Util;

static partial class LineupSave
{
    const string TestFileName = "test_backpack_buzhen_data.txt";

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
        panel.RebuildItems(immediate: true);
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
}

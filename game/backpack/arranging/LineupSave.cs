namespace ScriptsGame.Util;

/// <summary>Gives a run's lineup the places that the device has kept. That copy says where items lie, not which there are.</summary>
static partial class LineupSave
{
    const string BattleIdKey = "backpack_battle_id";
    const string FileName = "backpack_buzhen_data.txt";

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

    static ProtoBackpackItemsData? Read(string path)
    {
        var lineup = SafeFile.Read(path, ProtoBackpackItemsData.Parser.ParseFrom, out _);
        if (lineup != null) LogUtil.Info($"导入：{lineup}");
        return lineup;
    }
}

namespace ScriptsGame.Util;

/// <summary>Shows a lineup ("ZhenRong") that the game ships or that the editor has saved.</summary>
public sealed class BackPackZhenRongViewCtrl : LineupBoard
{
    public bool DisableClick;

    int latestRequest;

    /// <summary>The lineup that is not all there yet. Hiding the view stops its tasks, so it begins again when it is shown.</summary>
    ProtoBackpackItemsData? unfinished;

    /// <summary>A task that ends when the items lie on the board.</summary>
    public IEnumerator InitBackPackItems(ProtoBackpackItemsData? req)
    {
        backPackGeZiManager.ItemEffectsCtrl.ClearAllPotionEffectData();
        backPackGeZiManager.ItemEffectsCtrl.ClearAllPlayingCardEffectData();
        var records = req?.Item ?? [];
        yield return LayOut(records.Where(record => record.SpaceIndex >= 0), records.Where(record => record.QianRuToObjectId != ""));
    }

    /// <summary>Of several lineups that are on their way, the one asked for last is shown.</summary>
    /// <param name="zhenRongId">Letters, digits, "_" and "-".</param>
    /// <param name="localFile">From the editor's folder instead of the assets.</param>
    public void LoadZhenRong(string? zhenRongId, bool localFile)
    {
        var request = ++latestRequest;
        if (string.IsNullOrEmpty(zhenRongId)) LogUtil.Error("请输入阵容ID！！！");
        else if (!LineupFiles.IsId(zhenRongId)) LogUtil.Error($"No lineup can have the id {zhenRongId}");
        else if (localFile) LoadFile(LineupFiles.PathOf(zhenRongId));
        else KeptAssets.Load<TextAsset>(LineupFiles.AssetOf(zhenRongId), asset =>
        {
            if (this != null && request == latestRequest && asset != null) OnZhenRongContentReady(asset.Text);
        });
    }

    public void OnZhenRongContentReady(string content)
    {
        if (BackPackZhenRong.Parse(content) is not { } lineup) return;
        unfinished = lineup.ToRecords();
        if (IsRunning) StartTask(Finish());
    }

    protected override void OnEnable()
    {
        if (unfinished != null) StartTask(FinishOnceCellsAreAwake());
    }

    protected override void Dress(BackPackItemGeZiCtrl item) => item.SetItemStaticEffectState(show: true);

    protected override bool ExplainsTappedItems() => !DisableClick;

    IEnumerator FinishOnceCellsAreAwake()
    {
        yield return null;
        yield return Finish();
    }

    IEnumerator Finish()
    {
        if (unfinished is not { } records) yield break;
        yield return InitBackPackItems(records);
        if (ReferenceEquals(unfinished, records)) unfinished = null;
    }

    void LoadFile(string path)
    {
        if (File.Exists(path)) OnZhenRongContentReady(File.ReadAllText(path));
        else LogUtil.Error($"阵容配置 {path}文件不存在！");
    }
}

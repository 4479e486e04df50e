using System.Globalization;

namespace Zolm.Logic;

using Zolm.Role;

/// <summary>What was bought, which activities run and the stages' rank lists. It also applies level and task pushes.</summary>
public sealed partial class PlayerDataService : SingletonComponent<PlayerDataService>
{
    const int RankListLength = 10;

    static readonly PerWorld<Dictionary<int, ProtoGetRankDataRes>> StageCachedRankDataDict = new(() => []);
    static readonly PerWorld<Dictionary<int, ProtoActivityData>> activityDataDict = new(() => []);
    static readonly PerWorld<Dictionary<int, int>> boughtCountDictTotal = new(() => []);
    static readonly PerWorld<Dictionary<int, int>> boughtCountDictDaily = new(() => []);

    public static Dictionary<int, ProtoActivityData> ActivityDataDict => activityDataDict.Value;

    /// <summary>By the id of the pay item, as is the next.</summary>
    public static Dictionary<int, int> BoughtCountDictTotal => boughtCountDictTotal.Value;

    public static Dictionary<int, int> BoughtCountDictDaily => boughtCountDictDaily.Value;

    public static void RequestShopPayData() => SocketManager.SendReq(new ProtoGetShopPayItemDataReq());

    public static int GetBoughtCountTotal(int payItemId) => BoughtCountDictTotal.GetValueOrDefault(payItemId);

    public static int GetBoughtCountDaily(int payItemId) => BoughtCountDictDaily.GetValueOrDefault(payItemId);

    public static bool HasFreeDiamondToClaim() =>
        GetBoughtCountDaily(PayItemConf.PayDiamondAdv) < PayItemConfTable.Instance.GetRecord(PayItemConf.PayDiamondAdv)?.DailyLimitBuyCount;

    public static void SendProtoGetAllActivitiesReq() => SocketManager.SendReq(new ProtoGetAllActivitiesReq());

    public static void UpdateActivityData(ProtoActivityData? data)
    {
        if (data != null) ActivityDataDict[data.Code] = data;
    }

    /// <summary>The stage's rank list. Without one it asks and answers null; "PVEStageRankDataReady" tells of its coming.</summary>
    public static ProtoGetRankDataRes? GetPveStageRankData(int pveStageCode)
    {
        if (StageCachedRankDataDict.Value.TryGetValue(pveStageCode, out var ranks)) return ranks;
        SocketManager.SendReq(new ProtoGetRankDataReq
        {
            RankType = (int)RankType.PveStage,
            PveStageCode = pveStageCode.ToString(CultureInfo.InvariantCulture),
            TopCount = RankListLength,
        });
        return null;
    }

    public static int GetCurrentMainStageLevel() => BackpackDataService.GetFixUpCurrentMainStageCodeLevel();

    protected override void OnWake()
    {
        LogUtil.Debug("PlayerDataService awake");
        SceneObject.KeepAcrossScenes();
        ZolmDataResponse.AddCallback<ProtoGetRankDataRes>(TakeRanks);
        ZolmDataResponse.AddCallback<ProtoPlayerEnterRankPVENotify>(push => StageCachedRankDataDict.Value.Remove(push.PveStageCode));
        ZolmDataResponse.AddCallback<ProtoPlayerTaskDataUpdatedNotify>(TakeTasks);
        ZolmDataResponse.AddCallback<ProtoNotifyPlayerLevelExpChangeRes>(TakeLevel);
        ZolmDataResponse.AddCallback<ProtoGetAllActivitiesRes>(TakeActivities);
        ZolmDataResponse.AddCallback<ProtoGetShopPayItemDataRes>(TakeBoughtCounts);
        ZolmDataResponse.AddCallback<ProtoBuyShopPayItemRes>(TakePurchase);
    }

    static void TakeRanks(ProtoGetRankDataRes reply)
    {
        if (reply.RankType != (int)RankType.PveStage) return;
        var stageCode = StringUtils.ToInt32(reply.PveStageCode);
        StageCachedRankDataDict.Value[stageCode] = reply;
        EventManager.FireEvent(ZolmEvent.PVEStageRankDataReady, stageCode);
    }

    static void TakeTasks(ProtoPlayerTaskDataUpdatedNotify push) =>
        Role.MyRole.UpdateTaskData(push.UpdateTaskData, notifyTaskFinishedHint: true);

    static void TakeLevel(ProtoNotifyPlayerLevelExpChangeRes push)
    {
        var oldLevel = Role.MyRole.level;
        Role.MyRole.level = push.NowLevel;
        Role.MyRole.exp = push.Exp;
        EventManager.FireEvent(ZolmEvent.RoleLevelExpChanged, oldLevel, push.NowLevel, push.Exp, push.ExpAdd);
    }

    static void TakeActivities(ProtoGetAllActivitiesRes reply)
    {
        ActivityDataDict.Clear();
        foreach (var activity in reply.ActivityData) UpdateActivityData(activity);
    }

    static void TakeBoughtCounts(ProtoGetShopPayItemDataRes reply)
    {
        foreach (var item in reply.ShopItem) KeepBoughtCounts(item.Id, item.TotalBoughtCount, item.DailyBoughtCount);
    }

    // A receipt stands for one purchase, even if it names no count.
    static void TakePurchase(ProtoBuyShopPayItemRes reply) =>
        KeepBoughtCounts(reply.Id, Math.Max(reply.TotalBoughtCount, 1), reply.DailyBoughtCount);

    static void KeepBoughtCounts(int payItemId, int total, int today)
    {
        BoughtCountDictTotal[payItemId] = total;
        BoughtCountDictDaily[payItemId] = today;
    }
}

/*
 * Answers the client's requests about runs: a typical handler lets the shared backpackService
 * apply the rules, converts the resulting bean and pushes the reply through ServerMocker. The push
 * comes last, so a rule that throws leaves the request without a reply from here. Item lists take
 * another path: syncPlayerBackpackItems writes them into the bean and saves it itself.
 */
namespace Zolm.Logic.Ui.MockServer;

/// <summary>The local server's answers about runs and stages. Each handler sends its own reply.</summary>
public static partial class MockBackpackService
{
    public static readonly BackpackService backpackService = new();

    /// <summary>
    /// Even this read can write: in local play, getPlayerBackpackData gives a player without a hero
    /// the initial one, which also resets the run and saves.
    /// </summary>
    public static void handleProtoBackpackDataReq() =>
        ServerMocker.Push(new ProtoBackpackDataRes { BackpackData = toProtoBackpackData(backpackService.getPlayerBackpackData()) });

    public static void handleProtoBackpackStartNewBattleReq(ProtoBackpackStartNewBattleReq req)
    {
        var bean = backpackService.doStartNewBattle(req.BattleMode, req.NewUserGuide, req.PveStageCode);
        ServerMocker.Push(new ProtoBackpackStartNewBattleRes { BackpackData = toProtoBackpackData(bean) });
    }

    public static void handleProtoBackpackEnterShopReq() =>
        ServerMocker.Push(new ProtoBackpackEnterShopRes { BackpackData = toProtoBackpackData(backpackService.doEnterShop()) });

    public static void handleProtoBackpackSyncBackpackItemsReq(ProtoBackpackSyncBackpackItemsReq req)
    {
        var bean = backpackService.getPlayerBackpackData();
        BusinessException.RefuseIf(!bean.IsUnderWay);
        syncPlayerBackpackItems(bean, req.BackpackItems);
        ServerMocker.Push(new ProtoBackpackSyncBackpackItemsRes());
    }

    /// <summary>Keeps the items, and then always refuses.</summary>
    public static void handleProtoBackpackStartToBattleReq(ProtoBackpackStartToBattleReq req)
    {
        // The items must be stored first, because RefuseBattle throws whether or not a run is
        // under way.
        syncPlayerBackpackItems(backpackService.getPlayerBackpackData(), req.BackpackItems);
        backpackService.RefuseBattle();
    }

    public static void handleProtoBackpackGiveUpOngoingBattleReq(ProtoBackpackGiveUpOngoingBattleReq req)
    {
        // The run is already reset when the result comes back, so the result carries its earlier
        // wins, tries and mode: after a run with 4 wins, BackpackData shows 0 and WinsOfBattle 4.
        var result = backpackService.doGiveUpOnGoingBattle(req.ManuallyEndInBattleResultUI, req.LastBattleWin);
        ServerMocker.Push(new ProtoBackpackGiveUpOngoingBattleRes
        {
            BackpackData = toProtoBackpackData(result.bean),
            RewardCups = result.giveCupsRewardCount,
            ChangedPoints = result.changedPoints,
            WinsOfBattle = result.winsOfBattle,
            TriesOfBattle = result.triesOfBattle,
            Win = result.win,
            BattleMode = StringUtils.ToInt32(result.battleMode),
        });
    }

    public static void handleProtoGetAllPVEStageRewardInfoReq()
    {
        // Reads the document directly, so no missing hero is given out here.
        var stages = MockDb.getPlayerBackpackData().StageBeansDict.Values;
        ServerMocker.Push(new ProtoGetAllPVEStageRewardInfoRes { StageRewardInfo = { stages.Select(toProtoPVEStageRewardInfo) } });
    }

    public static void handleProtoClaimPVEStageRewardReq(ProtoClaimPVEStageRewardReq req)
    {
        var stage = backpackService.getPlayerBackpackData().claimReward(req.StageCode, req.RewardType);
        ServerMocker.Push(new ProtoClaimPVEStageRewardRes
        {
            StageCode = req.StageCode,
            RewardType = req.RewardType,
            StageRewardInfo = toProtoPVEStageRewardInfo(stage),
        });
    }

    /// <summary>Replaces the run's items with these, and saves.</summary>
    public static void syncPlayerBackpackItems(PlayerBackpackBean bean, ProtoBackpackItemsData? items)
    {
        // The new collection drops items that the request leaves out, and null items empty the
        // run. If an object id occurs twice, the later entry stays.
        bean.items = new();
        foreach (var item in items?.Item ?? []) bean.items.items[item.ObjectId] = toBackpackItemInfo(item);
        MockDb.SavePlayerBackpackBean(bean);
    }
}

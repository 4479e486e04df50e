/*
 * Translates between the stored run and the messages exchanged with the client. Runs and stage
 * records go outwards only here, while items go both ways: syncPlayerBackpackItems stores what
 * toBackpackItemInfo makes of them, and toProtoBackpackData sends them out again. Stored null
 * strings go out as empty ones, because protobuf string fields reject null, and 0/1 numbers become
 * booleans.
 */
using System.Globalization;

namespace Zolm.Logic.Ui.MockServer;

public static partial class MockBackpackService
{
    /// <summary>The run as the client sees it: a copy, which screens are free to change.</summary>
    public static ProtoBackpackData toProtoBackpackData(PlayerBackpackBean bean) => new()
    {
        BattleMode = bean.battleMode ?? "",
        HeroObjectId = bean.heroObjectId,
        BattleId = bean.battleId ?? "",
        Coin = bean.coin,
        Health = bean.health + bean.extraAddHealth,
        Stamina = (bean.stamina + bean.extraAddStamina).ToString(CultureInfo.InvariantCulture),
        Round = bean.round,
        Tries = bean.tries,
        Wins = bean.wins,
        EnteredShopFlag = bean.shopEnterFlag == 1,
        OwnMaxUniqueExtraCount = bean.extraOwnUniqueItemCount,
        FinishedTrainingMode = bean.finishTrainingMode == 1,
        PveMaxStageCode = bean.pveMaxStageCode ?? "",
        PveUsingStageCode = bean.pveUsingStageCode ?? "",
        PveCurrentStageMaxRound = bean.pveCurrentStageMaxRound,
        PveMaxStagePassed = bean.pveMaxStagePassed == 1,
        ForgeCount = bean.forgeCount,
        ForgeAdvCount = bean.forgeAdvCount,
        BackpackItems = bean.items?.items is { Count: > 0 } items ? new() { Item = { items.Values.Select(toProtoBackpackItem) } } : null,
    };

    /// <summary>
    /// A gotRound below 1 goes out as 1, so an item stored with 0 reaches the client as got in
    /// round 1. A null cell list gives an empty repeated field.
    /// </summary>
    public static ProtoBackpackItem toProtoBackpackItem(BackpackItemInfo info) => new()
    {
        ObjectId = info.objectId,
        ItemId = info.itemId,
        InBag = info.inBag,
        SpaceIndex = info.spaceIndex,
        Rotation = info.rotation,
        GotRound = Math.Max(info.gotRound, 1),
        QianRuToKongIndex = info.qianRuToKongIndex,
        ComposeLocked = info.composeLocked,
        TriggerByObjectId = info.triggerObjectId,
        QianRuToObjectId = info.qianRuToObjectId ?? "",
        TakeUpGeZi = { info.takeUpGeZis ?? [] },
    };

    /// <summary>
    /// An empty QianRuToObjectId and an empty cell list are stored as null again. The cells are
    /// copied into a new list, so the stored item does not share the message's own. gotRound is
    /// taken as it comes.
    /// </summary>
    public static BackpackItemInfo toBackpackItemInfo(ProtoBackpackItem item) => new()
    {
        objectId = item.ObjectId,
        itemId = item.ItemId,
        inBag = item.InBag,
        spaceIndex = item.SpaceIndex,
        rotation = item.Rotation,
        gotRound = item.GotRound,
        qianRuToKongIndex = item.QianRuToKongIndex,
        composeLocked = item.ComposeLocked,
        triggerObjectId = item.TriggerByObjectId,
        qianRuToObjectId = item.QianRuToObjectId == "" ? null : item.QianRuToObjectId,
        takeUpGeZis = item.TakeUpGeZi.Count == 0 ? null : [.. item.TakeUpGeZi],
    };

    /// <summary>
    /// Just the value 1 counts as true for these flags. The full stage list and the reply to a
    /// claim both use this form.
    /// </summary>
    public static ProtoPVEStageRewardInfo toProtoPVEStageRewardInfo(PlayerBackpackStageBean stageBean) => new()
    {
        StageCode = stageBean.stageCode,
        Passed = stageBean.passedFlag == 1,
        PassedMinRound = stageBean.passedMinRound,
        ClaimedRewardPass = stageBean.claimedRewardPass == 1,
        ClaimedRewardPassBigWin = stageBean.claimedRewardBigWin == 1,
        ClaimedRewardPassPerfect = stageBean.claimedRewardPassPerfect == 1,
    };
}

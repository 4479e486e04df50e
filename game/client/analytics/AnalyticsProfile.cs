using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic;

/// <summary>What the analytics service keeps of a player. Numbered slots take the entries in order, from the stage code on.</summary>
public sealed partial class AnalyticsProfile
{
    /// <summary>The device id.</summary>
    public required string Name { get; init; }

    /// <summary>No age: the slot carries the highest stage reached, 0 before the first.</summary>
    public int Age { get; init; }

    public required string HighestStageCode { get; init; }
    public long Diamonds { get; init; }
    public long AdvertPoints { get; init; }
    public long SoulStones { get; init; }
    public int CardSlots { get; init; }
    public int OwnedCards { get; init; }
    public int TrainedAttributes { get; init; }
    public int BoughtCards { get; init; }
    public int WatchedAdverts { get; init; }

    /// <summary>The player as of now.</summary>
    public static AnalyticsProfile OfPlayer()
    {
        var player = MockDb.GetPlayersBean();
        var stageCode = MockDb.getPlayerBackpackData().pveMaxStageCode;
        var items = ItemDataService.Instance;
        return new AnalyticsProfile
        {
            Name = DeviceUtil.GetDeviceID(),
            Age = StringUtils.ToInt32(stageCode),
            HighestStageCode = string.IsNullOrEmpty(stageCode) ? "1" : stageCode,
            Diamonds = items.GetDiamonds(),
            AdvertPoints = items.GetAdvPoint(),
            SoulStones = items.GetSoulStone(),
            CardSlots = player.CardSlotUnLockCount,
            OwnedCards = player.AttrCardOwnDict.Count,
            TrainedAttributes = player.TrainBattleAttrsLevelDict.Count,
            BoughtCards = player.BuyCardCounter,
            WatchedAdverts = player.totalWatchAdvCount,
        };
    }
}

using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BackpackItemRefreshDropPosType;

namespace Zolm.Logic.Ui;

/// <summary>The ids of what a supply crate holds: two free items and a better one for an advert. 0 stands for none.</summary>
public readonly record struct SupplyOffers(int First, int Second, int ForAdvert)
{
    const int MostDraws = 6;

    /// <summary>Items that the player has newly unlocked come first. The crate's number in its run picks the qualities.</summary>
    /// <param name="isArmed">If he isn't, a free item is a weapon: behind good shields, he could neither win a day nor lose it.</param>
    public static SupplyOffers Draw(int crateNumber, IReadOnlyList<int> startingItems, BackpackStageConf stage, bool isArmed)
    {
        var player = MockDb.GetPlayersBean();
        var hadNewItems = player.HasNextSupplyItem();

        var first = NewItem() ?? Drawn(SupplyBase);
        var needsWeapon = !isArmed && BackpackItemConfTable.Instance.GetRecord(first) is { } item && !BackpackItemConfUtil.IsWeapon(item);
        var second = needsWeapon
            ? ConstConfTable.GetInt(ConstConf.BackpackPlayerInitWeaponItemId)
            : NewItem() ?? DrawnOtherThan(first);
        var third = NewItem() ?? Drawn(SupplyAdv);
        if (hadNewItems) MockDb.SavePlayerBean(player);
        return new(first, second, NextLevelOf(third));

        int? NewItem() => player.HasNextSupplyItem() ? player.GetNextSupplyItem() : null;

        int Drawn(BackpackItemRefreshDropPosType place) =>
            BackPackForgeUtil.DrawForStage(crateNumber, place, startingItems, stage)?.Id ?? 0;

        // The first stage has a single item that is good enough for a crate, so a plain one lies beside it.
        int DrawnOtherThan(int other)
        {
            for (var draws = 0; draws < MostDraws; draws++)
            {
                var itemId = Drawn(SupplyBase);
                if (itemId != other) return itemId;
            }
            return Drawn(SupplyAdv);
        }
    }

    static int NextLevelOf(int itemId) => MergeChains.NextLevelOf(BackpackItemConfTable.Instance.GetRecord(itemId))?.Id ?? itemId;
}

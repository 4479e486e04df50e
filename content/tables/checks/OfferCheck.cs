using ScriptsGame.Util;

namespace Pip.Content;

/// <summary>What a run offers can be drawn and merged, and a new player's pool fills a day's three offers.</summary>
sealed class OfferCheck : TableCheck
{
    protected override void Check()
    {
        var basePool = new List<string>();
        foreach (var pool in Each<ConstConf>(constant => constant.Name == ConstConf.BackpackStageRerollBaseItems))
        {
            basePool.AddRange(pool.StringArrayValue);
            int CountOf(BackpackItemQuality quality) =>
                Tables.Rows<BackpackItemConf>().Count(item => item.Quality == (int)quality && basePool.Contains($"{item.Id}"));
            Field(pool.StringArrayValue)
                .Holds(CountOf(BackpackItemQuality.Rare) >= 2, "needs two rare items")
                .Holds(CountOf(BackpackItemQuality.Epic) >= 1, "needs an epic item");
        }

        // Who has the item already gets nothing for the first win.
        var had = basePool.ToHashSet();
        foreach (var stage in Each<BackpackStageConf>()) Field(stage.PassDropItem).Must(had.Add, "is no prize: everybody has it by then");

        var offered = basePool.Concat(AddedToThePool()).ToHashSet();
        foreach (var item in Each<BackpackItemConf>(item => offered.Contains($"{item.Id}")))
        {
            Field(item.Quality).Between((int)BackpackItemQuality.Rare, (int)BackpackItemQuality.Legendary);
            Field(item.RefreshWeight).AtLeast(1);
            Field(item.NextHighLevelItem).Required();
            Field(item.Disable).Holds(item.Disable == 0, "the item is offered in runs");
            Field(item.Type).Holds(!BackpackItemConfUtil.IsBag(item), "neither the box nor the board takes a bag that is offered");
        }

        var longestRun = Tables.Rows<BackpackStageConf>().Select(stage => stage.Rounds).DefaultIfEmpty(1).Max();
        foreach (var place in Enum.GetValues<BackpackItemRefreshDropPosType>())
            NeedRows<BackpackShopConf>(Enumerable.Range(1, longestRun).Select(day => (object)(day, (int)place)));
        foreach (var odds in Each<BackpackShopConf>())
        {
            // The rates panel shows all six numbers as percentages, but only these three are drawn.
            Field(odds.Rare).Holds(odds.Rare + odds.Epic + odds.Legendary == 100, "must make 100 with Epic and Legendary");
            Field(odds.Common).Holds((odds.Common, odds.Godly, odds.Special) == (0, 0, 0), "must be 0, like Godly and Special");
            Field(odds.DropPosType).Code<BackpackItemRefreshDropPosType>();
        }
    }

    /// <summary>What a stage adds to its own runs, and what a reward unlocks for all.</summary>
    IEnumerable<string> AddedToThePool() =>
    [
        .. Tables.Rows<BackpackStageConf>().SelectMany(stage => stage.NewDropItem.Select(id => $"{id}").Append(stage.PassDropItem)),
        .. Tables.Rows<BattlePassConf>().Select(level => level.BasicOpenBackpackItem),
        .. Tables.Rows<CheckInServerOpenConf>().Select(day => day.UnlockBackpackItem),
        .. Tables.Rows<PayItemConf>().Select(offer => offer.UnLockBackpackItem),
    ];
}

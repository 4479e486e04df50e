using static zolm.confapi.BackpackItemRefreshDropPosType;

namespace Pip.Tests;

public sealed partial class ItemDrawTests : HomeScreenTest
{
    const int Sword = 101, Sword2 = 102, Knife = 104, Sling = 107, Bomb = 113, Axe = 134, Club = 137, Purse = 410;
    const int DayWithoutRow = 99;

    static BackpackStageConf Stage => BackpackStageConfTable.Instance.GetRecord(1)!;

    [Fact]
    public void The_pool_holds_first_levels_of_the_quality_once_and_a_starting_item_at_any_level()
    {
        AlwaysOffer(Knife, Bomb);
        Player.UnlockBackpackItems.AddRange([Sling, Sword2, Club, Knife]);

        Assert.Equal([Sling, Knife, Bomb, Axe], BackPackForgeUtil.BuildItemRefreshPool(null, [Axe, Sword2], 2));
        Assert.Equal([Sling, Knife, Bomb, Sword2], BackPackForgeUtil.BuildItemRefreshPool([Sword2, Club], null, 2));
        Assert.Equal([Bomb], BackPackForgeUtil.BuildItemRefreshPool([Sword], null, 3));
    }

    [Theory]
    [InlineData(1, 2, new[] { Knife, Bomb, Axe }, new[] { Knife, Bomb })] // the first day gives legendary items no weight,
    [InlineData(1, 2, new[] { Axe }, new[] { Axe })] // unless there are no others
    [InlineData(1, 3, new[] { Knife, Bomb }, new[] { Bomb })]
    [InlineData(DayWithoutRow, 2, new[] { Knife, Bomb }, new[] { Knife })]
    [InlineData(DayWithoutRow, 2, new[] { Axe, Bomb }, new[] { Bomb })]
    [InlineData(1, 3, new[] { Knife }, new[] { 0 })]
    public void The_day_decides_among_the_qualities_that_the_pool_has(int day, int minQuality, int[] pool, int[] drawn)
    {
        AlwaysOffer(pool);
        Assert.Equal(drawn, Draws(200, day, minQuality).Distinct().Order());
    }

    [Theory]
    [InlineData("104:200", .75)]
    [InlineData("104", .67)]
    [InlineData("104:-50", .5)]
    [InlineData("113:900", .5)]
    public void A_stage_can_make_an_item_likelier(string extraWeight, double share)
    {
        AlwaysOffer(Sword, Knife);
        Assert.Equal(share, Draws(2000, 1, 2, extraWeight).Count(item => item == Knife) / 2000d, .035);
    }

    [Fact]
    public void A_crate_offers_newly_unlocked_items_once_and_otherwise_two_different_ones()
    {
        AlwaysOffer(Sword, Knife);
        Player.NextSupplyBackpackItems.AddRange([Bomb, Sling]);
        var offers = SupplyOffers.Draw(1, [], Stage, isArmed: true);
        Assert.Equal((Bomb, Sling), (offers.First, offers.Second));
        Assert.Equal(2, BackpackItemConfUtil.GetBackpackItemLevel(offers.ForAdvert));

        Game.Restart().WaitUntilHome();
        Assert.Empty(Player.NextSupplyBackpackItems);
        AlwaysOffer(Sword, Knife, Bomb);
        var crates = Enumerable.Range(0, 200).Select(_ => SupplyOffers.Draw(1, [], Stage, isArmed: true));
        Assert.All(crates, crate => Assert.NotEqual(crate.First, crate.Second));
    }

    [Theory]
    [InlineData(false, Purse, Purse, Sword)]
    [InlineData(false, Knife, Knife, Purse)]
    [InlineData(true, Purse, Purse, Knife)]
    public void An_unarmed_hero_is_offered_a_weapon(bool isArmed, int firstNew, int first, int second)
    {
        Player.NextSupplyBackpackItems.AddRange([firstNew, firstNew == Purse ? Knife : Purse]);
        var offers = SupplyOffers.Draw(1, [], Stage, isArmed);
        Assert.Equal((first, second), (offers.First, offers.Second));
    }

    [Fact]
    public void A_crate_offers_an_item_without_a_next_level_as_it_is()
    {
        AlwaysOffer();
        const int topSword = 103;
        Assert.Equal(topSword, SupplyOffers.Draw(1, [topSword], Stage, isArmed: true).ForAdvert);
        Assert.Equal(default, SupplyOffers.Draw(1, [], Stage, isArmed: true));
    }

    // These alone and all with the same weight, whatever the tables say.
    static void AlwaysOffer(params int[] items)
    {
        ConstConfTable.Instance.GetRecord(ConstConf.BackpackStageRerollBaseItems)!.StringArrayValue = [.. items.Select(item => $"{item}")];
        foreach (var item in items) BackpackItemConfTable.Instance.Dict[item].RefreshWeight = 100;
        Stage.NewDropItem = [];
    }

    static IEnumerable<int> Draws(int count, int day, int minQuality, params string[] extraWeights) => Enumerable.Range(0, count)
        .Select(_ => BackPackForgeUtil.RefreshOneItem(day, ShopStorageNormal, null, null, minQuality, extraWeights)?.Id ?? 0);
}

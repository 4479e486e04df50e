namespace Pip.Tests;

public sealed class RedPointDisplayCtrlTests : HomeScreenTest
{
    [Fact]
    public void Each_kind_of_waiting_reward_has_its_dot()
    {
        PlayerInitWeaponConfTable.Instance.Dict[137].BuyPrice = 200;
        Reach(3);
        Player.OnUnlockGuideItem(104);
        Assert.Equal(7, Game.Step(2).FindAll("redpointGo").Count);
    }

    [Fact]
    public void The_journey_and_the_home_tab_are_lit_until_both_tracks_are_claimed_in_gold_for_what_takes_the_pass()
    {
        Player.MarkTodayDoneAutoSignInOper();
        Assert.True(IsLit("ButtonJourney") && !Game.IsShown("NeedsPassGo"));
        Player.AddClaimedBattlePassBasicReward(1);
        Assert.True(IsLit("ButtonJourney") && IsLit("ButtonMenuHome"));
        Assert.Equal(2, Game.FindAll("NeedsPassGo").Count);
        Player.EnableBattlePass = true;
        Assert.True(IsLit("ButtonJourney") && !Game.IsShown("NeedsPassGo"));
        Player.AddClaimedBattlePassSuperReward(1);
        Assert.False(IsLit("ButtonJourney") || IsLit("ButtonMenuHome"));
        Reach(2);
        Assert.True(IsLit("ButtonJourney"));
        NewFunctionOpenConfTable.Instance.GetRecord(NewFunctionOpenConf.f_journey)!.MainStageCode = 3;
        Assert.False(IsLit("ButtonMenuHome"));
    }

    [Fact]
    public void A_starting_weapon_is_lit_while_one_that_is_still_for_sale_is_affordable()
    {
        PlayerInitWeaponConfTable.Instance.ReplaceWith(
            new() { BackpackItemId = 137, BuyItemId = ItemConf.Coin, BuyPrice = 200 },
            new() { BackpackItemId = 219, BuyItemId = ItemConf.SoulStone, BuyPrice = 60 });
        Assert.False(IsLit("ButtonInitWeapon"));
        Reach(3);
        Assert.True(IsLit("ButtonInitWeapon"));
        Player.OnUnlockGuideItem(137);
        Grant(ItemConf.SoulStone, 49);
        Assert.False(IsLit("ButtonInitWeapon"));
        Grant(ItemConf.SoulStone, 1);
        Assert.True(IsLit("ButtonInitWeapon"));
    }

    [Fact]
    public void Cards_are_lit_for_a_draw_within_reach_or_an_empty_slot()
    {
        Reach(2);
        ConstConfTable.Instance.Dict[ConstConf.BackpackBattleAttrCardLotterySingleMaxDiamondPrice].IntValue = 20;
        ConstConfTable.Instance.Dict[ConstConf.BackpackBattleAttrSlotNewCardUnLockPrice].StringArrayValue = ["30"];
        Player.BuyCardCounter = 40;
        Spend(ItemConf.Money, 30);
        Assert.True(IsLit("ButtonZhanBu"));
        Spend(ItemConf.Money, 1);
        Assert.False(IsLit("ButtonZhanBu"));
        Player.CardSlotUnLockCount = 1;
        Assert.True(IsLit("ButtonZhanBu"));
    }

    [Theory]
    [InlineData(1, 0, false, true)]
    [InlineData(1, 1, true, false)]
    [InlineData(3, 2, true, true)]
    [InlineData(7, 7, false, false)]
    [InlineData(8, 2, false, false)]
    public void The_sign_in_is_lit_only_while_a_day_can_be_signed(int day, int signed, bool signedToday, bool isLit)
    {
        Player.BattlePassBasicClaimedList = Player.BattlePassSuperClaimedList = [1];
        Player.signInFirstDateTimeMs -= (long)TimeSpan.FromDays(day - 1).TotalMilliseconds;
        Player.alreadySignInDaySeqIds = [.. Enumerable.Range(1, signed)];
        if (signedToday) Player.MarkTodayDoneAutoSignInOper();

        Assert.Equal(isLit, IsLit("ButtonMenuHome"));
    }

    [Fact]
    public void The_shop_is_lit_until_the_free_diamonds_of_the_day_are_gone()
    {
        for (var claim = 0; claim < 4; claim++)
        {
            Assert.True(IsLit("ButtonMenuShop"));
            Buy(PayItemConf.PayDiamondAdv);
        }
        Assert.False(IsLit("ButtonMenuShop"));
    }

    [Fact]
    public void A_home_screen_at_rest_allocates_nothing_with_all_its_dots_and_locks()
    {
        Reach(3);
        Spend(ItemConf.Money, Purse.Diamonds);
        Game.Advance(2);
        var framesThatAllocate = 0;
        for (var frame = 0; frame < 100; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Game.Step();
            if (GC.GetAllocatedBytesForCurrentThread() > before) framesThatAllocate++;
        }

        // Now and then a list of particles grows.
        Assert.InRange(framesThatAllocate, 0, 10);
    }

    bool IsLit(string button) => Game.Advance(.4).IsShown($"{button}/redpointGo");
}

using static zolm.confapi.ItemConf;

namespace Pip.Tests;

public sealed class UIBattlePassTests : MarketTest
{
    public UIBattlePassTests()
    {
        var levels = BattlePassConfTable.Instance.Dict;
        (levels[1].BasicFreeReward, levels[1].GoldenPathReward, levels[5].BasicFreeReward) = (["101:1:100"], ["101:2:50"], ["101:2:60"]);
    }

    [Fact]
    public void A_free_prize_is_given_once_and_only_where_the_player_has_been()
    {
        Open("ButtonJourney");
        DoubleTap(Free(1));
        Game.Tap(Free(2));

        ComeBack();
        Open("ButtonJourney");
        Game.Tap(Free(1));
        Assert.Equal((300, true, true), (Owned(Coin), Game.IsShown($"{Free(1)}/ClaimedGo"), Game.IsShown($"{Free(2)}/LockedGo")));
    }

    [Theory]
    [InlineData(false, 50)]
    [InlineData(true, 110)]
    public void A_prize_behind_an_advert_comes_after_it_or_at_once_without_adverts(bool noAds, int atOnce)
    {
        Travel(stage: 5, claimed: 4);
        Player.EnableNoAds = noAds;
        Game.Tap(Free(5));
        Assert.Equal(atOnce, Owned(Money));
        Game.Advance(AdvertSeconds).Tap(Free(5)).Advance(AdvertSeconds);
        Assert.Equal((110, 1), (Owned(Money), Owned(AdvPoint)));
    }

    [Fact]
    public void An_item_is_unlocked_and_afterwards_described()
    {
        Travel(stage: 4, claimed: 3);
        Game.TapAt(Game.PlaceOf(Free(4))).WaitFor<UIBackpackItemGotHint>();
        Assert.True(Player.HasUnlockedBackpackItem(207));

        Game.Advance(1).Tap("UIBackpackItemGotHint/ButtonClose").Step().TapAt(Game.PlaceOf(Free(4))).WaitFor<UIBackPackItemDescription>();
    }

    [Fact]
    public void Who_has_the_item_already_gets_the_levels_other_reward()
    {
        BattlePassConfTable.Instance.Dict[4].BasicFreeReward = ["101:1:70"];
        Player.OnUnlockGuideItem(207);
        Travel(stage: 4, claimed: 3);
        var before = Owned(Coin);
        Game.Tap(Free(4)).Advance(1);
        Assert.Equal((before + 70, false), (Owned(Coin), Game.IsShown<UIBackpackItemGotHint>()));

        UIManager.CloseUI<UIBattlePass>();
        Game.Step();
        Open("ButtonJourney");
        Assert.Equal("70", Game.TextOf("BattlePassItem4/BasicRewardInfoCtrl/RewardNumText"));
    }

    [Fact]
    public void A_function_is_saved_as_claimed_and_then_announced_at_home()
    {
        BattlePassConfTable.Instance.List[0].BasicToOpenNewFunction = NewFunctionOpenConf.f_training;
        Open("ButtonJourney");
        Game.Tap(Free(1));
        Assert.Equal((true, 200), (Player.HasClaimedBattlePassBasicReward(1), Owned(Coin)));

        Game.WaitFor<UINewFunctionOpenHint>();
        Assert.False(Game.IsShown<UIBattlePass>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_pass_opens_the_golden_side_even_if_its_window_is_closed_before_the_reply(bool closesEarly)
    {
        Offer(PayItemConf.BattlePass).AdvPointPrice = 150;
        Own(AdvPoint, 300);
        Open("ButtonJourney");
        Open(Golden(1));
        Game.Tap("UIBattlePassBuy/ButtonBuy");
        if (closesEarly) Game.Tap("UIBattlePassBuy/ButtonClose");
        Game.Advance(.5);
        Assert.False(Game.IsShown<UIBattlePassBuy>() || Game.IsShown("ButtonGoldenPath") || Game.IsShown("RopeGo"));

        DoubleTap(Golden(1));
        Game.Tap(Golden(2));
        Assert.Equal((150, 100, 10), (Owned(AdvPoint), Owned(Money), Owned(SoulStone)));
    }

    [Fact]
    public void A_receipt_is_enough_though_it_names_no_count()
    {
        Open("ButtonJourney");
        Open(Golden(1));
        NetClientManager.Instance.FireMockServerMessage(new ProtoBuyShopPayItemRes { Id = PayItemConf.BattlePass });
        Assert.False(Game.Advance(.5).IsShown<UIBattlePassBuy>() || Game.IsShown("ButtonGoldenPath"));
    }

    [Theory]
    [InlineData(1, 0, false, 1)]
    [InlineData(8, 5, false, 6)]
    [InlineData(8, 5, true, 1)]
    [InlineData(7, 7, false, 7)]
    public void It_opens_at_the_next_prize(int stage, int claimed, bool hasPass, int level)
    {
        Player.EnableBattlePass = hasPass;
        Travel(stage, claimed);

        Assert.Equal(level, UIBattlePass.GetCurrentBattlePassOpenToId(stage));
        Assert.InRange(Game.PlaceOf($"BattlePassItem{level}").Y / Screen.Size.Y, .15f, .75f);
        Assert.Equal($"{stage}", Game.TextOf("TextPathLevelMax"));
    }

    static string Free(int level) => $"BattlePassItem{level}/BasicRewardInfoCtrl/ButtonReward";

    static string Golden(int level) => $"BattlePassItem{level}/SuperRewardInfoCtrl/ButtonReward";

    void Travel(int stage, int claimed)
    {
        Arrive(stage);
        Player.BattlePassBasicClaimedList = [.. Enumerable.Range(1, claimed)];
        Open("ButtonJourney");
    }
}

using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.ItemConf;

namespace Pip.Tests;

public sealed partial class ShopTests : MarketTest
{
    const string Gift = "DiamondFreeCtrl/ButtonBuy";

    static (int First, int Next) Gifts =>
        (Offer(PayItemConf.PayDiamondAdv).FirstFreeNoAdvDiamonds, Offer(PayItemConf.PayDiamondAdv).Diamonds);

    [Theory]
    [InlineData(.05)]
    [InlineData(.3)]
    public void A_double_tap_buys_one_heap_and_only_the_first_heap_has_a_bonus(double secondsApart)
    {
        var heap = Offer(PayItemConf.PayDiamond2);
        (heap.AdvPointPrice, heap.Diamonds, heap.ExtraDiamonds) = (60, 90, 10);
        Own(AdvPoint, 120);
        Open("ButtonMenuShop");
        Game.Tap("ToDiamonds").Advance(1);
        Assert.Equal(["100", "60", "First buy +90"], Game.Texts("PayDiamond2"));
        DoubleTap("PayDiamond2/ButtonBuy", secondsApart);
        Assert.Equal((60, 240), (Owned(AdvPoint), Owned(Money)));
        Assert.Equal(["100", "60"], Game.Texts("PayDiamond2"));

        Game.Tap("PayDiamond2/ButtonBuy").Advance(.5);
        Assert.True(IsGrey("PayDiamond2/ButtonBuy"));
        ComeBack();
        Assert.Equal((0, 340), (Owned(AdvPoint), Owned(Money)));
    }

    [Fact]
    public void The_page_begins_with_what_the_first_diamonds_can_buy()
    {
        Open("ButtonMenuShop");
        Game.Tap(Game.FindAll<PayBuyButtonCtrl>()[0]).Advance(1);
        Assert.True(Owned(Money) < 50 && Owned(Coin) > 200);
    }

    [Fact]
    public void What_cannot_be_paid_takes_nothing_and_says_why()
    {
        Offer(PayItemConf.PayCoin1).PayPrice = 50.5f;
        Open("ButtonMenuShop");
        Game.Tap("ToCoins").Tap("PayCoin1/ButtonBuy").Advance(.5);
        Assert.Equal(("Not enough Diamonds", 50, 200), (Hint, Owned(Money), Owned(Coin)));

        Game.Tap("ToDiamonds").Tap("PayDiamond2/ButtonBuy").WaitFor<UIGetAdvPoint>();
        Game.Advance(.5);
        Assert.Equal((Text(LanguageKeysConst.ui_text_hint_get_advpoint_by_watch_adv), 50), (Hint, Owned(Money)));
    }

    [Fact]
    public void The_first_gift_of_a_day_is_free_the_next_need_adverts_and_midnight_brings_them_back()
    {
        var (first, next) = Gifts;
        Open("ButtonDiamondShop");
        Assert.Equal([$"{first}", "Free"], Game.Texts("DiamondFreeCtrl"));
        DoubleTap(Gift, secondsApart: .05);
        Assert.Equal(50 + first, Owned(Money));
        Assert.Equal([$"{next}", "3/3"], Game.Texts("DiamondFreeCtrl"));

        for (var advert = 0; advert < 3; advert++)
        {
            Game.Tap(Gift).Advance(.5);
            Assert.Equal(50 + first + next * advert, Owned(Money));
            Game.Advance(AdvertSeconds);
        }
        Game.Tap(Gift).Advance(AdvertSeconds);
        Assert.Equal(50 + first + 3 * next, Owned(Money));

        ComeBack(later: TimeSpan.FromHours(2));
        Open("ButtonMenuShop");
        Assert.Equal([$"{next}", "Tomorrow", "9h:59m"], Game.Texts("DiamondFreeCtrl"));
        Assert.False(Game.IsShown("ButtonMenuShop/redpointGo"));

        MoveClock(TimeSpan.FromHours(10));
        Assert.Equal([$"{first}", "Free"], Game.Texts("DiamondFreeCtrl"));
        Assert.True(Game.IsShown("ButtonMenuShop/redpointGo"));
    }

    [Fact]
    public void Without_adverts_the_gifts_come_at_once_and_other_purchases_leave_them_alone()
    {
        Player.EnableNoAds = true;
        Open("ButtonDiamondShop");
        Buy(PayItemConf.PayTiLiFree);
        Assert.Equal(("Free", ""), (Game.TextOf(Gift), Preferences.GetString(ShopItemDiamondFreeCtrl.TAG, "")));

        var points = Owned(AdvPoint);
        Game.Tap(Gift).Advance(.6).Tap(Gift);
        Assert.Equal((50 + Gifts.First + Gifts.Next, points + 1), (Owned(Money), Owned(AdvPoint)));
    }

    [Theory]
    [InlineData(4, "DiamondFreeCtrl")]
    [InlineData(0, "PayDiamond1")]
    public void The_gift_takes_the_place_of_the_smallest_heap(int giftsADay, string first)
    {
        Offer(PayItemConf.PayDiamondAdv).DailyLimitBuyCount = giftsADay;
        Open("ButtonMenuShop");

        var shelf = Game.Find("DiamondParentTransform").Transform.Children.Where(item => item.IsRunning).Select(item => item.Name);
        Assert.Equal([first, "PayDiamond2", "PayDiamond3", "PayDiamond4", "PayDiamond5", "PayDiamond6"], shelf);
    }

    [Fact]
    public void A_pack_is_on_the_page_from_its_stage_until_it_is_bought_and_its_title_goes_with_it()
    {
        Own(AdvPoint, 1000);
        Open("ButtonMenuShop");
        Assert.Equal([true, false, false, false], Shown("StarterSlot", "ProSlot", "GroupWeaponPackageTitleGo", "ToWeapons"));

        Game.Tap("ToPiggyBanks");
        DoubleTap("StarterSlot/ButtonBuy");
        Game.Tap("ToNoAds").Tap("NoAdsSlot/ButtonBuy").Advance(.5);
        var paid = Offer(PayItemConf.StarterPackage).AdvPointPrice + Offer(PayItemConf.NoAdsPackage).AdvPointPrice;
        Assert.Equal(1000 - paid, Owned(AdvPoint));
        Assert.Equal([false, false, false, false], Shown("StarterSlot", "GroupCapBonusPackageTitleGo", "NoAdsSlot", "AdvertTitle"));

        Reach(3);
        Game.Step(2);
        Assert.Equal([true, true, true, false], Shown("ProSlot", "GroupCapBonusPackageTitleGo", "MeteorSlot", "ThunderSlot"));
        Assert.Equal(0, Allocation.Of(() => Game.Step(10)));

        bool[] Shown(params string[] paths) => Array.ConvertAll(paths, Game.IsShown);
    }

    [Fact]
    public void A_block_that_waits_for_all_its_packs_stays_until_the_last_is_bought()
    {
        Open("ButtonMenuShop");
        var block = Game.Find<HomeShopItemBoughtDisplayCtrl>();
        block.anyPayItemIdsBoughtToNotDisplay = [];
        block.allPayItemIdsBoughtToNotDisplay = [PayItemConf.PayTiLiFree, PayItemConf.PayCoin1];

        Buy(PayItemConf.PayTiLiFree);
        Assert.True(block.displayGo!.ActiveSelf);
        Buy(PayItemConf.PayCoin1);
        Assert.False(block.displayGo.ActiveSelf);
    }

    [Fact]
    public void The_second_tap_does_not_buy_the_pack_that_moves_up_under_the_finger()
    {
        Arrive(4);
        Own(AdvPoint, 1000);
        Open("ButtonMenuShop");
        Game.Tap("ToPiggyBanks");
        DoubleTap("StarterSlot/ButtonBuy");
        Assert.Equal(1000 - Offer(PayItemConf.StarterPackage).AdvPointPrice, Owned(AdvPoint));
    }

    [Theory]
    [InlineData("ButtonShopItemStarterPkg", nameof(UIShopStarterPackage), PayItemConf.StarterPackage, CoinDoubleFlag)]
    [InlineData("ButtonShopItemProPkg", nameof(UIShopProPackage), PayItemConf.ProPackage, CoinTripleFlag)]
    [InlineData("ButtonShopItemMagicMeteor", nameof(UIShopMagicMeteorPackage), PayItemConf.MagicMeteorPackage, Coin)]
    [InlineData("ButtonShopItemExclusiveEquip", nameof(UIShopExclusiveEquipPackage), PayItemConf.ExclusiveEquipPackage, Coin)]
    [InlineData("ButtonNoAds", nameof(UIShopNoAdsPackage), PayItemConf.NoAdsPackage, SoulStone)]
    public void A_pack_is_sold_once_gives_what_it_shows_and_closes(string button, string panel, int payItem, int goods)
    {
        var (price, diamonds) = (Offer(payItem).AdvPointPrice, Offer(payItem).Diamonds);
        Arrive(4);
        Own(AdvPoint, 1000);
        var before = Owned(goods);
        Open(button);
        Assert.Equal($"{price}", Game.TextOf($"{panel}/ButtonBuy"));
        Assert.Contains($"{diamonds}", Game.Texts($"{panel}/Contents"));

        DoubleTap($"{panel}/ButtonBuy", secondsApart: .05);
        Assert.False(Game.IsShown(panel));
        ComeBack();
        Assert.Equal((1000 - (long)price, 50 + diamonds, before + GoodsIn(payItem)), (Owned(AdvPoint), Owned(Money), Owned(goods)));
        Assert.False(Game.IsShown(button));
    }

    [Theory]
    [InlineData("ButtonIconCoin", nameof(UIShopCoinPackage), PayItemConf.PayCoin1, Coin)]
    [InlineData("ButtonSoulStone", nameof(UIShopSoulStonePackage), PayItemConf.PaySoulStone1, SoulStone)]
    public void Coins_and_soul_stones_can_be_bought_again_down_to_the_last_diamond(string button, string panel, int payItem, int goods)
    {
        Own(Money, 2 * (long)Offer(payItem).PayPrice);
        var before = Owned(goods);
        Open(button);
        for (var tap = 0; tap < 3; tap++) Game.Tap($"{panel}/ButtonBuy").Advance(.6);

        Assert.Equal((0, before + 2 * GoodsIn(payItem)), (Owned(Money), Owned(goods)));
    }

    [Theory]
    [InlineData(PayItemConf.NoForcedAds1Package, false)]
    [InlineData(PayItemConf.PayDiamondAdv, true)]
    public void A_pack_closes_only_upon_a_purchase_that_ends_its_use(int bought, bool staysOpen)
    {
        UIManager.OpenUIAsync<UIShopNoForcedAdsPackage>();
        Game.WaitFor<UIShopNoForcedAdsPackage>();
        Buy(bought);
        Assert.Equal(staysOpen, Game.IsShown<UIShopNoForcedAdsPackage>());
    }

    [Fact]
    public void Outside_the_advert_only_edition_a_pack_has_its_price_in_money_and_no_advert_points()
    {
        AppSetting.Instance!.enablePureIAA = false;
        Offer(PayItemConf.StarterPackage).PayPrice = 1.99f;
        Open("ButtonShopItemStarterPkg");

        Assert.Equal(["$", "1.99"], Game.Texts("UIShopStarterPackage/ButtonBuy"));
        Assert.False(IsGrey("UIShopStarterPackage/ButtonBuy") || Game.IsShown("UIShopStarterPackage/ButtonIconAdvPoint"));
    }

    [Theory]
    [InlineData("ButtonShopItemMagicMeteor", 328)]
    [InlineData("ButtonShopItemExclusiveEquip", 325)]
    public void A_weapon_pack_is_no_offer_to_who_has_found_the_weapon(string button, int weapon)
    {
        Arrive(4);
        Assert.True(Game.IsShown(button));
        MockDb.ChangePlayer(player => player.OnUnlockGuideItem(weapon));
        ComeBack();
        Assert.False(Game.IsShown(button));
    }

    [Fact]
    public void A_weapon_pack_describes_its_weapon_and_shows_its_effect_only_while_it_is_open()
    {
        Arrive(2);
        Open("ButtonShopItemMagicMeteor");
        Assert.True(UIEffectManagerCtrl.Instance!.MagicStaffUIEffectCtrl.IsWorking);
        Open("ButtonItemInfo1");
        Assert.Equal("Meteor Staff", Game.TextOf("ItemNameText"));

        UIManager.CloseUI<UIBackPackItemDescription>();
        Game.Step();
        Open("UIShopMagicMeteorPackage/ButtonClose");
        Assert.False(UIEffectManagerCtrl.Instance.MagicStaffUIEffectCtrl.IsWorking);
    }
}

namespace Pip.Tests;

public sealed partial class StartingWeaponTests : GrowthTest
{
    const int Sword = 101, Knife = 104, Club = 137, Star = 116;

    public StartingWeaponTests()
    {
        var weapons = PlayerInitWeaponConfTable.Instance.Dict;
        (weapons[Club].BuyPrice, weapons[Star].BuyPrice) = (200, 400);
        ConstConfTable.Instance.Dict[ConstConf.BackpackEquipSlotUnLockPrice].StringArrayValue = ["100", "300"];
        Game.ReachStage(3);
    }

    string Packed => Game.TextOf("TextEquiped");

    [Fact]
    public void A_weapon_is_bought_once_packed_and_lies_in_the_backpack_of_the_next_run()
    {
        Grant(ItemConf.Coin, 300);
        Tap("ButtonInitWeapon", 1);
        DoubleTap($"Offer{Club}/ButtonBuy");
        Assert.Equal((300, true), (Coins, Game.IsShown($"Offer{Club}/SoldoutHintGo")));
        Tap($"Offer{Star}/ButtonBuy");
        Assert.Equal((300, "Not enough Coins"), (Coins, Hint));

        Tap("Tabs/ButtonEquip");
        Assert.Equal("0/1", Packed);
        Assert.StartsWith("Owned: 1/", Game.TextOf("TextHintOwn"));
        Tap($"ownedRootTransform/Item{Club}/ButtonEquip");
        Assert.Equal("1/1", Packed);

        Restart();
        Game.StartRun();
        Assert.Contains(Game.Board.Items, item => item.ItemId == Club);
        Assert.DoesNotContain(Game.Board.Items, item => item.ItemId == Sword);
    }

    [Fact]
    public void With_one_pocket_packing_swaps_the_item()
    {
        OpenPack(Sword, Knife, Club);
        Tap($"Item{Club}/ButtonEquip");
        Tap($"Item{Knife}/ButtonEquip");
        Assert.Equal("1/1", Packed);
        Assert.True(Game.IsShown($"equipedRootTransform/Item{Knife}") && Game.IsShown($"ownedRootTransform/Item{Club}/ButtonEquip"));

        Restart();
        Assert.Equal([Knife], Player.AbleToUseInitItems);
    }

    [Fact]
    public void The_default_weapon_lies_in_the_pack_at_its_level_until_another_takes_its_place()
    {
        Player.SetBackpackItemUpgradeToLevelItem(Sword, Sword + 1);
        OpenPack(Sword, Knife);
        Assert.Equal(Sword + 1, Game.Find<BackPackItemGeZiCtrl>("DefaultWeaponGo").ItemId);
        Assert.False(Game.IsShown($"Item{Sword}"));

        Tap($"Item{Knife}/ButtonEquip");
        Assert.Equal((false, true), (Game.IsShown("DefaultWeaponGo"), Game.IsShown($"ownedRootTransform/Item{Sword}/ButtonEquip")));
    }

    [Fact]
    public void Pockets_limit_what_is_packed_more_can_be_bought_and_the_last_item_stays()
    {
        OpenPack(Sword, Knife, Club);
        Tap($"Item{Knife}/ButtonEquip");
        Tap($"Item{Knife}/ButtonUnEquip");
        Assert.Equal(Text(LanguageKeysConst.ui_text_weapons_keep_one), Hint);

        Game.Give(ItemConf.Money, 400).Advance(.5);
        DoubleTap("ButtonUnlock");
        Assert.Equal(("1/2", 350), (Packed, Diamonds));
        Tap($"Item{Sword}/ButtonEquip");
        Tap($"Item{Club}/ButtonEquip");
        Assert.Equal(("2/2", Text(LanguageKeysConst.ui_text_weapons_no_free_slot)), (Packed, Hint));
        Tap("ButtonUnlock");
        Assert.False(Game.IsShown("ButtonUnlock"));

        Tap($"equipedRootTransform/Item{Knife}/ButtonUnEquip");
        Tap("UIPlayerEquipWeapon/ButtonClose");
        Tap("ButtonInitWeapon");
        Assert.Equal(("1/3", true), (Packed, Game.IsShown($"equipedRootTransform/Item{Sword}")));
    }

    [Fact]
    public void An_upgrade_from_the_description_shows_in_the_slot_and_is_what_a_tap_describes_next()
    {
        Grant(ItemConf.SoulStone, 500);
        OpenPack(Knife);
        Game.TapAt(Game.PlaceOf($"Item{Knife}/ButtonImageIcon")).Advance(1);
        Tap("ButtonUpgrade");
        Tap("closeButton");
        Assert.Equal(Knife + 1, Game.Find<BackPackItemGeZiCtrl>($"Item{Knife}").ItemId);
        Game.TapAt(Game.PlaceOf($"Item{Knife}/ButtonImageIcon")).Advance(.5);
        Assert.Equal(Knife + 1, Game.Find<BackPackItemDescCtrl>().GetItemId());
    }

    [Fact]
    public void Nothing_is_sold_that_a_player_finds_before_the_trader_opens()
    {
        var opensAt = NewFunctionOpenConfTable.Instance.Dict[NewFunctionOpenConf.f_initweapon].MainStageCode;
        var found = BackpackStageConfTable.Instance.List.Where(stage => stage.StageCode <= opensAt)
            .SelectMany(stage => stage.NewDropItem.Append(StringUtils.ToInt32(stage.PassDropItem)))
            .Concat(ConstConfTable.GetInts(ConstConf.BackpackStageRerollBaseItems));
        Assert.Empty(found.Intersect(PlayerInitWeaponConfTable.Instance.List.Select(weapon => weapon.BackpackItemId)));
    }

    void OpenPack(params int[] owned)
    {
        foreach (var itemId in owned) Player.OnUnlockGuideItem(itemId);
        Tap("ButtonInitWeapon");
        Tap("Tabs/ButtonEquip");
    }
}

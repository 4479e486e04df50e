namespace Pip.Tests;

public sealed class ItemUpgradeTests : ItemPanelTest
{
    public ItemUpgradeTests()
    {
        foreach (var row in BackpackItemQualityUpgradePriceConfTable.Instance.List) row.Price = row.Level == 1 ? 60 : 180;
    }

    static long SoulStones => Purse.CountOf(ItemConf.SoulStone);

    [Fact]
    public void A_tap_or_a_double_tap_buys_one_level_down_to_the_last_stone_and_it_lasts()
    {
        List<object?> announced = [];
        EventManager.AddListener(ZolmEvent.BackpackItemUpgraded, data => announced.Add(data.Param1));
        Player.OnUnlockGuideItem(Axe);
        HoldSoulStones(60 + 180);
        var button = Describe(Axe).ButtonUpgrade;
        Assert.Equal(["永久升级", "60", "用作初始装备时生效"], Game.Texts("ButtonUpgrade"));

        var place = Game.PlaceOf("ButtonUpgrade");
        Game.TapAt(place).TapAt(place).Advance(1);
        Assert.Equal(["永久升级", "180", "用作初始装备时生效"], Game.Texts("ButtonUpgrade"));
        Assert.Equal(["等级2"], Game.Texts("MiddleLevelCtrl"));
        Assert.False(UiUtil.IsImageGray(button.TargetImage));

        Game.Tap(button).Advance(1);
        Assert.Equal(["已满级"], Game.Texts("ButtonUpgrade"));
        Assert.True(UiUtil.IsImageGray(button.TargetImage));
        Assert.Equal([Axe + 1, Axe + 2], announced);
        Assert.Equal(0, ItemDataService.Instance.GetSoulStone());
        Describe(Axe);
        Assert.Equal(["已拥有"], Game.Texts("ButtonUpgrade"));

        Game.Restart().WaitUntilHome();
        Assert.Equal((Axe + 2, 0), (Player.GetLevelOneBaseItemUpgradeToLevelItemId(Axe), SoulStones));
        Assert.True(Player.HasUnlockedBackpackItem(Axe + 2));
    }

    [Theory]
    [InlineData(Sword, Axe, 999, "装备尚未解锁！")]
    [InlineData(Axe + 2, Axe + 2, 999, "装备已是最高等级！")]
    [InlineData(Boomerang, Axe, 999, "装备不能再升级了")]
    [InlineData(Axe + 1, Axe + 2, 999, "装备升级需要按等级依次升级！")]
    [InlineData(Axe + 1, Axe, 999, "装备升级需要按等级依次升级！")]
    [InlineData(Axe, Axe, 59, "魂石不足")]
    public void A_grey_button_says_why_and_takes_nothing(int shown, int reached, long stones, string reason)
    {
        foreach (var itemId in new[] { Boomerang, Axe, Axe + 1, Axe + 2 }) Player.OnUnlockGuideItem(itemId);
        Player.SetBackpackItemUpgradeToLevelItem(Axe, reached);
        Row(Boomerang).Quality = 99; // has no price
        HoldSoulStones(stones);
        var button = Describe(shown).ButtonUpgrade;
        Assert.True(UiUtil.IsImageGray(button.TargetImage));

        Game.Tap(button).Step();

        Assert.Equal(reason, Game.TextOf("HintTextTemplateGo/TextHintInfo"));
        Assert.Equal(stones, SoulStones);
        Assert.Equal([reached], Player.BackpackItemUpgradeLevelDict.Values);
    }

    static void HoldSoulStones(long count) => Give(ItemCategoryConf.Item, ItemConf.SoulStone, count - SoulStones);
}

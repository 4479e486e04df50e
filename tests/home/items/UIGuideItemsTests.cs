namespace Pip.Tests;

public sealed class UIGuideItemsTests : HomeScreenTest
{
    static long Diamonds => Purse.Diamonds;

    [Theory]
    [InlineData(104, 0)]
    [InlineData(516, 1)]
    public void A_new_sticker_is_in_sight_pays_once_and_then_describes_its_item(int itemId, int extra)
    {
        var expected = Diamonds + ConstConfTable.GetInt(ConstConf.BackpackGuideItemClaimRewardDiamondCount) + extra;
        Player.GuideItemStateDict.Clear();
        Player.OnUnlockGuideItem(itemId);
        Open();

        Game.Tap($"Sticker{itemId}/ButtonItem").Advance(.5).Tap($"Sticker{itemId}/ButtonItem").WaitFor<UIBackPackItemDescription>();

        Assert.Equal((expected, itemId), (Diamonds, UIBackPackItemDescription.ItemId));
        Assert.StartsWith("1/", Game.TextOf("TextSliderHint"));
        Assert.False(Player.HasGuideItemNotClaimed());
    }

    [Fact]
    public void After_the_last_sticker_in_sight_the_page_turns_to_the_next_that_waits()
    {
        foreach (var itemId in (int[])[104, 105, 516]) Player.OnUnlockGuideItem(itemId);
        Open();
        foreach (var itemId in (int[])[104, 105, 516]) Game.Tap($"Sticker{itemId}/ButtonItem").Advance(1.2);
        Assert.False(Player.HasGuideItemNotClaimed());
    }

    [Fact]
    public void An_outline_says_how_to_get_it_and_an_upgrade_turns_it_into_a_reward()
    {
        Open();
        Game.Tap("Sticker105/ButtonNowOwn").Advance(.2);
        Assert.Contains(Text(LanguageKeysConst.ui_text_guides_item_locked_click_hint), Game.Texts());

        Player.OnUnlockGuideItem(105);
        EventManager.FireEvent(ZolmEvent.BackpackItemUpgraded, 105);
        Assert.True(Game.Step().IsShown("Sticker105/NotClaimHintGo"));
    }

    void Open()
    {
        UIManager.OpenUIAsync<UIGuideItems>();
        Game.WaitFor<UIGuideItems>();
        Game.Advance(.3);
    }
}

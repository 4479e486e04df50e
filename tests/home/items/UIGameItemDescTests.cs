namespace Pip.Tests;

public sealed class UIGameItemDescTests : ItemPanelTest
{
    [Fact]
    public void A_tapped_reward_explains_itself_until_the_next_press()
    {
        SpeakIn("en");
        UIRewardPreview.OpenUIForRewards(["101:2:5", "100:1001:1"]);
        Settled<UIRewardPreview>();
        var cells = Game.FindAll<RewardItemInfoCtrl>();

        Game.Tap(cells[1]);
        Settled<UIGameItemDesc>();
        Assert.Equal(["Pip", "You have 1"], Game.Texts("UIGameItemDesc/Head"));

        Game.Tap(cells[0]);
        Settled<UIGameItemDesc>();
        Assert.Equal(["Diamonds", "You have 50", LanguageTextManager.GetText("item_description_2")!], Game.Texts("UIGameItemDesc"));

        Game.TapAt(Game.PlaceOf("UIGameItemDesc/root")).Advance(1);
        Assert.False(Game.IsShown<UIGameItemDesc>());
        Assert.True(Game.IsShown<UIRewardPreview>());
    }

    [Theory]
    [InlineData(-400, 300, -400, 300)]
    [InlineData(530, 300, -204, 300)]
    [InlineData(-900, 2000, -516, 936)]
    [InlineData(-400, -950, -400, -732)]
    public void Its_corner_comes_to_rest_at_the_tap_unless_it_would_leave_the_screen(float x, float y, float left, float top)
    {
        UIGameItemDesc.OpenUI(ItemCategoryConf.Item, ItemConf.Exp, Game.Canvas.TransformPoint(new Vector3(x, y, 0)));
        var box = Settled<UIGameItemDesc>().root.BoundsIn(Game.Canvas);

        Assert.Equal(left, box.Min.X, tolerance: .5);
        Assert.Equal(top, box.Max.Y, tolerance: .5);
    }

    [Fact]
    public void A_thing_without_a_row_shows_only_its_count_and_a_place_that_is_nowhere_shows_nothing()
    {
        UIGameItemDesc.OpenUI(ItemCategoryConf.Item, 7777, Vector3.Zero);
        Settled<UIGameItemDesc>();
        Assert.Equal(["拥有 0"], Game.Texts("UIGameItemDesc"));

        UIGameItemDesc.OpenUI(ItemCategoryConf.Item, ItemConf.Coin, Vector3.NaN);
        Assert.False(Game.Advance(1).IsShown<UIGameItemDesc>());
    }
}

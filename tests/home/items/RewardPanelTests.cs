namespace Pip.Tests;

public sealed partial class RewardPanelTests : ItemPanelTest
{
    List<string> Amounts => Game.Texts("ScrollContentRewards");

    [Fact]
    public void A_gained_hero_comes_out_of_the_chest_but_the_first_one_opens_no_window()
    {
        Assert.False(Game.Advance(1).IsShown<UIGotRewardHint>());

        Give(ItemCategoryConf.Hero, 1002, 3);
        Game.WaitFor<UIGotRewardHint>();
        Assert.Equal((true, false), (Game.IsShown("Wrapped"), Game.IsShown("Opened")));
        Game.Advance(2);
        Assert.Equal((false, true), (Game.IsShown("Wrapped"), Game.IsShown("Opened")));
        Assert.Equal(["3"], Amounts);
    }

    [Fact]
    public void The_latest_rewards_are_shown_and_once_seen_they_are_forgotten()
    {
        UIGotRewardHint.OpenUIForRewards([new RewardItem(101, 1, 21)]);
        Settled<UIGotRewardHint>();
        Assert.Equal(["21"], Amounts);

        UIGotRewardHint.OpenUIForRewards([new RewardItem(101, 1, 31)]);
        Settled<UIGotRewardHint>();
        Assert.Equal(["31"], Amounts);

        Game.Tap("UIGotRewardHint/ButtonClose");
        UIManager.OpenUIAsync<UIGotRewardHint>();
        Settled<UIGotRewardHint>();
        Assert.Empty(Amounts);
        Assert.True(Game.IsShown("UIGotRewardHint/HintEmptyGo"));
    }

    [Fact]
    public void Twelve_prizes_are_seen_at_once_and_more_scroll()
    {
        var view = Preview(12);
        Assert.All(view.Content.Children, cell => AssertWithin(view.Transform, cell));

        view = Preview(21);
        AssertWithin(Game.Canvas, Game.Find("Chest/Shut").Transform);
        Game.Drag("RewardsCtrl", by: new(0, 700)).Advance(2);
        var last = view.Content.Children[^1];
        AssertWithin(view.Transform, last);
        Assert.Equal(0, last.BoundsIn(Game.Canvas).Center.X, tolerance: .5);

        ScrollView Preview(int count)
        {
            UIRewardPreview.OpenUIForRewards(Enumerable.Repeat("101:1:5", count).ToArray());
            return Settled<UIRewardPreview>().RewardsCtrl.GetComponent<ScrollView>()!;
        }
    }

    [Fact]
    public void A_new_item_without_a_description_tells_its_target()
    {
        const int meteorStaff = 328;
        var staff = Row(meteorStaff);
        (staff.Description, staff.DamageVal, staff.CoolDownTime) = ("", 48, 3);
        UIBackpackItemGotHint.ShowUI(meteorStaff);
        Settled<UIBackpackItemGotHint>();

        Assert.Equal(["流星法杖", "伤害", "48", "冷却", "3s", "占用格子", "3", "最近的敌人", "太好了"], Game.Texts("InfoRootTransform"));
    }

    [Theory]
    [InlineData(nameof(UIBackPackItemDescription), "closeButton", "closeButton2")]
    [InlineData(nameof(UIBackpackItemGotHint), "ButtonClose", "ButtonClose2")]
    [InlineData(nameof(UIGotRewardHint), "ButtonClose", "ButtonCloseFullMask")]
    [InlineData(nameof(UIRewardPreview), "ButtonClose", "ButtonCloseFullMask")]
    [InlineData(nameof(UIGameItemDesc), "root", "root")]
    public void Opened_without_a_subject_and_then_a_hundred_times_it_leaves_nothing_behind(string panel, string button, string shade)
    {
        UIBackpackItemGotHint.ItemId = 0;
        UIManager.OpenUIAsync(panel);
        Close(button);
        var before = ObjectCount();

        for (var time = 0; time < 100; time++)
        {
            (UIBackPackItemDescription.ItemId, UIBackpackItemGotHint.ItemId) = (Axe, Axe);
            UIGotRewardHint.RewardItems = RewardItem.GetRewardsItem(UIRewardPreview.Rewards = ["101:1:5", "100:1002:1"]);
            UIManager.OpenUIAsync(panel);
            Close(time % 2 == 0 ? button : shade);
        }
        Assert.Equal(before, ObjectCount());

        void Close(string button) =>
            Assert.False(Game.WaitUntil(() => Game.IsShown(panel)).Step(2).Tap($"{panel}/{button}").IsShown(panel));

        int ObjectCount() => Census.Objects(Game.Advance(3)).Count;
    }
}

using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>The first run teaches the game, whatever the player does meanwhile.</summary>
public sealed class FirstRunTests : IDisposable
{
    const int Drags = 3;
    const int MergedKnife = 105;
    const int Apple = 210;

    readonly HeadlessGame game = HeadlessGame.AtHome().TameMonsters().BeginGuide();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_finger_leads_to_a_merge_and_the_run_to_its_prizes_and_the_next_is_not_guided()
    {
        Assert.False(game.IsShown("ButtonBattle"));
        FollowToTheEnd(Drags);
        new RunPlayer(game).PlayToEnd();
        Assert.Equal(2, game.WaitUntilHome().Find<PanelChallengeCtrl>().currentStageCode);

        game.Restart().WaitUntilHome().StartRun(withGuide: true).Advance(3);
        Assert.True(game.CanTap("ButtonBattle"));
    }

    [Fact]
    public void It_outlasts_taps_and_drags_elsewhere_a_long_wait_and_a_resize()
    {
        var random = new Random(3);
        for (var drag = 0; drag < Drags; drag++)
        {
            var (from, to) = (game.WaitForFinger().PlaceOf("UIGuide/TargetArea"), game.PlaceOf("HintDragToTargetGeZiGo"));
            for (var gesture = 0; gesture < 40; gesture++)
            {
                game.PressAt(gesture % 2 == 0 ? from : SomePoint());
                if (gesture % 3 > 0 && SomePoint() is var point && Vector2.Distance(point, to) > Screen.Width / 4) game.MoveTo(point);
                if (gesture % 5 == 0) game.World.Input.LosePointer();
                game.Release().Step(random.Next(30));
            }
            Screen.FitInto(new Vector2(random.Next(300, 2000), random.Next(600, 2000)));
            if (drag < Drags - 1) game.Advance(100).FollowFinger();
        }
        FollowToTheEnd(1);

        Vector2 SomePoint() => new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
    }

    [Fact]
    public void Quitting_halfway_lets_it_begin_again()
    {
        game.FollowFinger().Restart().WaitUntilHome().Advance(2).CloseWindowsAtHome().BeginGuide();
        FollowToTheEnd(Drags);
    }

    [Fact]
    public void A_hero_who_is_given_meanwhile_waits_for_its_end_and_it_ends_with_the_run()
    {
        game.WaitForFinger();
        MockItemDataService.Instance.Give(LogAction.Gm, "gift", new RewardItem(ItemCategoryConf.Hero, 1002, 1));
        Assert.False(game.Advance(1).IsShown<UIGotRewardHint>());

        NetClientManager.Instance.FireMockServerMessage(new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() });
        Assert.False(game.Step().IsShown("UIGuide/TargetArea") || GuideManager.IsGuideRunning());
        game.WaitUntilHome().WaitFor<UIGotRewardHint>();
        game.CloseWindowsAtHome().Tap("UIGameHome/ButtonSetting");
    }

    void FollowToTheEnd(int drags)
    {
        for (var drag = 0; drag < drags; drag++) game.Advance(1).FollowFinger();
        Assert.True(game.Advance(1).CanTap("ButtonBattle"));
        Assert.Equal((MergedKnife, Apple), (game.ItemAt(7)?.ItemId, game.ItemAt(12)?.ItemId));
    }
}

/*
 * Checks the sign-in cycle and the guide item rewards kept in the player's record. Time passes by
 * restarting the game with a later clock, and SignIn changes the stored player directly, as a
 * signing client would.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class PlayersBeanTests : LocalServerTest
{
    [Fact]
    public void Days_of_the_sign_in_cycle_last_24_hours_but_signing_goes_by_the_calendar()
    {
        PlayerDataService.InitSignInData();
        SignIn();
        Assert.False(Player.HasSignInMakeUpChance());

        // 13 hours are less than a full day, so the cycle stays on day 1, but the date has changed
        // and today's sign-in is open again.
        Restart(later: TimeSpan.FromHours(13));
        Assert.Equal((1, false), (Player.GetTodaySignInDaySeqId(), Player.HasTodayOperAutoSignIn()));

        // The shifts add up: 13 + 36 = 49 hours are two full days, hence day 3. The first signing
        // then covers day 2 and leaves day 3 to make up; the second uses that up.
        Restart(later: TimeSpan.FromHours(36));
        Assert.Equal((3, false), (Player.GetTodaySignInDaySeqId(), Player.HasSignInMakeUpChance()));
        SignIn();
        Assert.Equal((3, true), (Player.GetNextDayToSignInSeqId(), Player.HasSignInMakeUpChance()));
        SignIn();
        Assert.False(Player.HasSignInMakeUpChance());
    }

    /// <summary>
    /// Six days away lead to day 6 + 1 = 7. From a whole week on the result is 2 however long the
    /// absence, and a clock set back starts at 1.
    /// </summary>
    [Theory]
    [InlineData(6, 7)]
    [InlineData(7, 2)]
    [InlineData(30, 2)]
    [InlineData(-30, 1)]
    public void The_sign_in_week_counts_days_missed_but_neither_a_whole_week_away_nor_a_clock_that_was_a_month_off(int daysLater, int day)
    {
        PlayerDataService.InitSignInData();
        Restart(later: TimeSpan.FromDays(daysLater));
        Assert.Equal(day, Player.GetTodaySignInDaySeqId());
    }

    [Fact]
    public void An_item_unlocked_again_does_not_offer_its_reward_again()
    {
        Player.OnUnlockGuideItem(101);
        Assert.True(Player.HasGuideItemNotClaimed());
        Player.SetGuideItemState(101, BackpackItemGuideState.Claimed);
        Player.OnUnlockGuideItem(101);

        Assert.False(Player.HasGuideItemNotClaimed());
        Assert.Equal((101, false), (Player.GetNextSupplyItem(), Player.HasNextSupplyItem()));
    }

    /// <summary>
    /// Both marks are needed: one moves the next day to sign, the other records that today's
    /// signing is done.
    /// </summary>
    static void SignIn() => MockDb.ChangePlayer(player =>
    {
        player.MarkDaySeqIdAsAlreadySignIn(player.GetNextDayToSignInSeqId());
        player.MarkTodayDoneAutoSignInOper();
    });
}

/*
 * Checks the test driver itself: which taps it refuses, how it fails, and what outlives a restart.
 * Most tests show a scrap of markup in an empty game and look for the telling words in the
 * DriverException.
 */
namespace Pip.Tests;

public sealed class HeadlessGameTests
{
    /// <summary>
    /// In the last row the parent takes the pointer and Go does not, so a touch that only reaches
    /// the parent must not pass for a tap on Go.
    /// </summary>
    [Theory]
    [InlineData("""<Button Name="Go" Size="200"/><Image Name="Shade" Margin="0" TakesPointer="true"/>""", "Shade covers it")]
    [InlineData("""<Button Name="Go" Size="200" At="900 0"/>""", "off the screen")]
    [InlineData("""<Button Name="Go" Size="200" Active="false"/>""", "No Go is shown")]
    [InlineData("""<Image TakesPointer="true" Margin="0"><Image Name="Go" Size="200"/></Image>""", "takes no pointer")]
    public void A_tap_that_a_player_could_not_make_fails_and_says_why(string objects, string reason)
    {
        using var game = HeadlessGame.Empty();
        game.Show($"""<Object Margin="0">{objects}</Object>""");
        Assert.Contains(reason, Assert.Throws<DriverException>(() => game.Tap("Go")).Message);
    }

    [Fact]
    public void A_backdrop_is_tapped_beside_its_window()
    {
        using var game = HeadlessGame.Empty();
        // The image lies over Behind and leaves only a rim of 60 free, so a tap at Behind's middle
        // would be refused and the driver has to find a point on the rim.
        game.Show("""
            <Object Name="Panel" Margin="0">
              <Object Name="Behind" Margin="0"><Button/><OnClick Hide="Panel"/></Object><Image Margin="60" TakesPointer="true"/>
            </Object>
            """);
        Assert.False(game.Tap("Panel/Behind").IsShown("Panel"));
    }

    [Fact]
    public void A_vain_wait_and_an_unexpected_error_fail_with_the_log()
    {
        using var game = HeadlessGame.Empty();
        EngineLog.Error("the bag has burst");
        Assert.Contains("the bag has burst", Assert.Throws<DriverException>(() => game.WaitFor<Button>(seconds: 1)).Message);
        // Quoting the error in the failed wait did not settle it, so Dispose fails over it too.
        // The using then disposes a second time, which must not throw again.
        Assert.Contains("the bag has burst", Assert.Throws<DriverException>(game.Dispose).Message);
    }

    [Fact]
    public void A_restart_keeps_the_folder_and_the_wall_clock_but_no_static_field()
    {
        using var game = HeadlessGame.WithServices();
        var pool = WarPool.Instance;
        Preferences.SetInt("level", 3);

        game.Restart(later: TimeSpan.FromDays(1));
        Assert.Equal(3, Preferences.GetInt("level", 0));
        // Only the dates are compared, because the game's clock also moves on a little while it
        // runs.
        Assert.Equal(HeadlessGame.FirstMoment.Date.AddDays(1), Time.Now.Date);
        Assert.NotSame(pool, WarPool.Instance);
    }
}

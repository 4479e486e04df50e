namespace Pip.Tests;

public sealed partial class GameUtilTests : EngineTest
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 0)]
    [InlineData(.0005, 1)]
    [InlineData(.5, 501)]
    [InlineData(.999, 1000)]
    public void A_chance_succeeds_once_more_than_its_share_of_a_thousand(float chance, int winningDraws)
    {
        Chance.Seed(1);
        var expected = Enumerable.Range(0, 10_000).Select(_ => Chance.Range(0, 1000) < winningDraws).ToList();
        Chance.Seed(1);
        Assert.Equal(expected, expected.Select(_ => GameUtil.odds(chance)).ToList());
    }

    [Theory]
    [InlineData(200 * 1.06f, 212)]
    [InlineData(-200 * 1.06f, -212)]
    [InlineData(211.9f, 211)]
    [InlineData(-.9f, 0)]
    [InlineData(600_000.875f, 600_000)]
    [InlineData(5_000_001, 5_000_001)]
    public void A_number_is_cut_to_a_whole_one_that_a_rounding_error_does_not_make_smaller(float computed, int whole) =>
        Assert.Equal(whole, GameUtil.Whole(computed));

    [Fact]
    public void A_shuffle_reaches_every_order()
    {
        Chance.Seed(1);
        HashSet<string> orders = [];
        for (var i = 0; i < 100; i++)
        {
            List<int> items = [1, 2, 3];
            GameUtil.RandomList(items);
            orders.Add(string.Concat(items));
        }
        Assert.Equal(["123", "132", "213", "231", "312", "321"], orders.Order());
    }

    [Fact]
    public void A_key_value_file_skips_comments_and_lets_the_later_line_win()
    {
        var values = GameUtil.ParseFileToKeyValueDict("# note=1\r\nA = x \r\n=y\r\nplain\r\nb=\r\n a = z=1 \r\n", "=");
        Assert.Equal(new Dictionary<string, string> { ["a"] = "z=1", ["b"] = "" }, values);
    }

    [Theory]
    [InlineData(90000, "1Days")]
    [InlineData(3600, "1h:0m")]
    [InlineData(61, "1m:1s")]
    [InlineData(0, "0s")]
    public void A_countdown_shows_its_largest_units(int seconds, string text) => Assert.Equal(text, DateUtil.GetLeftDayOrTime(seconds));

    [Fact]
    public void Days_follow_the_local_wall_clock()
    {
        World.Platform.StartedAt = new DateTimeOffset(1970, 1, 2, 1, 0, 0, TimeSpan.FromHours(8));
        const long hour = TimeSpan.MillisecondsPerHour;

        Assert.Equal(19700102, DateUtil.dayInt());
        Assert.Equal(25 * hour, DateUtil.CurrentTimeMillis());
        Assert.Equal(1, DateUtil.GetDateExpire((25 + 36) * hour));
        Assert.Equal(0, DateUtil.GetDateExpire(0));
        Assert.DoesNotContain(Log, entry => entry.IsError);
    }
}

namespace Pip.Tests;

public sealed partial class GameUtilTests
{
    [Fact]
    public void The_hours_of_the_zone_are_no_part_of_universal_time()
    {
        World.Platform.StartedAt = new DateTimeOffset(1970, 1, 2, 1, 0, 0, TimeSpan.FromHours(8));
        Assert.Equal(17 * TimeSpan.MillisecondsPerHour, DateUtil.CurrentTimeMillisOfUTC());
    }
}

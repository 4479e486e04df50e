using static Zolm.Logic.PlayerDataService;

namespace Pip.Tests;

public partial class PlayerDataServiceTests
{
    [Theory]
    [InlineData(1, true, true)]
    [InlineData(1, false, false)]
    [InlineData(2, true, false)]
    public void An_activity_is_open_while_it_runs_and_the_tables_know_it(int code, bool isRunning, bool isOpen)
    {
        Use(ActivityConfTable.Of(new ActivityConf { Code = 1, ActivityTypeValue = ActivityType.DoubleCups }));
        UpdateActivityData(new() { Code = 1, Running = true });
        Server.Push(new ProtoGetAllActivitiesRes { ActivityData = { new ProtoActivityData { Code = code, Running = isRunning } } });

        Assert.Equal(isOpen, IsDoubleCupsActivityOpen());
    }
}

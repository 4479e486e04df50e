namespace Pip.Tests;

public sealed class MonkeyInRunsTests : RunTest
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 4)]
    [InlineData(3, 6)]
    public void No_run_hangs_or_ends_unfairly_and_none_is_paid_twice(int seed, int stage)
    {
        var wildRun = new WildRun(Game, seed);
        Game.Give(ItemConf.Money, 200);
        for (var runs = 0; runs < 3; runs++)
        {
            wildRun.Play(stage, canGiveUp: runs > 0);
            Assert.InRange(Game.Log.Entries.Count(entry => IsPayOfRun(entry.Message)), 0, 1);
            Assert.Equal((1f, "", 0), (Time.Scale, Stored.battleMode ?? "", Stored.coin));
            Assert.Equal(Purse.CountOf(ItemConf.Coin), ItemDataService.Instance.GetItemCount(ItemConf.Coin));
        }

        static bool IsPayOfRun(string line) => line.StartsWith($"addPlayerItem 101-{ItemConf.Coin} ") && line.Contains(" battle");
    }
}

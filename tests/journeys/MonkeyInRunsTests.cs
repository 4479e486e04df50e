using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class MonkeyInRunsTests : RunTest
{
    /// <summary>The monkey takes turns with a player who means to win. In the first run it has no white flag, so it gets far.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 4)]
    [InlineData(3, 6)]
    public void No_run_hangs_and_none_is_paid_twice(int seed, int stage)
    {
        var (monkey, player, turns) = (new Monkey(Game, seed), new RunPlayer(Game), new Random(seed));
        Game.Give(ItemConf.Money, 200);
        for (var runs = 0; runs < 3; runs++)
        {
            Game.StartRun(stage, withEvents: true).Log.Forget();
            Run.ButtonGiveup.Interactable = runs > 0;
            while (IsInRun())
            {
                monkey.Play(turns.Next(1, 5), IsInRun);
                var turnEnds = Time.RealTime + turns.Next(30);
                player.PlayUntil(run => Time.RealTime > turnEnds || (run.Phase == RunPhase.Over && turns.Next(2) == 0));
            }

            Game.WaitUntilHome().Advance(3);
            Assert.InRange(Game.Log.Entries.Count(entry => IsPayOfRun(entry.Message)), 0, 1);
            Assert.Equal((1f, "", 0), (Time.Scale, Stored.battleMode ?? "", Stored.coin));
            Assert.Equal(MockItemDataService.Instance.GetCoin(), ItemDataService.Instance.GetCoin());
        }

        static bool IsInRun() => BWar.Instance.BattleRoundHome != null;

        static bool IsPayOfRun(string line) => line.StartsWith($"addPlayerItem 101-{ItemConf.Coin} ") && line.Contains(" battle");
    }
}

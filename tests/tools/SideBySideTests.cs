/*
 * Records the course of two stages played alone, then in turns on one thread, then on two threads,
 * and compares the texts. A Play owns one game and its simulated player: Glance plays a little and
 * notes what is seen, and End closes the game and returns the notes. Both first move the game's
 * world to the calling thread, since another game may have run there before.
 */
namespace Pip.Tests;

/// <summary>Two games in one process take the course that each takes alone.</summary>
public sealed class SideBySideTests
{
    static readonly int[] Stages = [1, 2];

    [Fact]
    public void Two_runs_stepped_in_turns_or_on_two_threads_go_as_each_goes_alone()
    {
        var alone = Array.ConvertAll(Stages, stage => Course(new Play(stage)));
        // If both stages took the same course, a mix-up between the two games could go unnoticed.
        Assert.NotEqual(alone[0], alone[1]);

        var plays = Array.ConvertAll(Stages, stage => new Play(stage));
        // Count asks both plays on each pass; Any would stop at the first that goes on, and the
        // games would run one after the other.
        while (plays.Count(play => play.Glance()) > 0) { }
        Assert.Equal(alone, Array.ConvertAll(plays, Course));

        var onThreads = Array.ConvertAll(Stages, stage => Task.Run(() => Course(new Play(stage))));
        Assert.Equal(alone, Array.ConvertAll(onThreads, play => play.Result));
    }

    static string Course(Play play)
    {
        while (play.Glance()) { }
        return play.End();
    }

    /// <summary>A run up to its second battle, and what the player has seen at each glance.</summary>
    sealed class Play
    {
        readonly HeadlessGame game = HeadlessGame.AtHome();
        readonly RunPlayer player;
        readonly List<string> seen = [];

        public Play(int stage) => player = new RunPlayer(game.StartRun(stage, withEvents: true)) { FramesPerSecond = 30 };

        /// <summary>Answers whether the run goes on.</summary>
        public bool Glance()
        {
            game.World.MoveToThisThread();
            // Checked before anything is noted, so a finished play can be asked again, as Course
            // does, without a further line.
            if (game.Run is { Phase: RunPhase.Battle } && game.Run.GetCurrentRound() == 2) return false;
            var glances = 0;
            // The condition is false when first asked and true the second time, which ends
            // PlayUntil after one glance.
            player.PlayUntil(_ => glances++ > 0);
            var run = game.Run;
            seen.Add($"{run.GetCurrentRound()} {run.Phase} {game.Hero.GetUnitData().GetHp()} {string.Join(' ', game.Board.Items)}");
            return true;
        }

        public string End()
        {
            game.World.MoveToThisThread();
            game.Dispose();
            return string.Join('\n', seen);
        }
    }
}

namespace Pip.Tools;

/// <summary>One run after another in which a monkey takes turns with a player who means to win, and with what the device does.</summary>
public sealed class WildRun
{
    /// <summary>A weapon with a socket, and gems to quarrel about it.</summary>
    static readonly int[] FirstGifts = [134, 401, 401, 404];

    readonly HeadlessGame game;
    readonly Monkey monkey;
    readonly RunPlayer player;
    readonly Random turns;

    public WildRun(HeadlessGame game, int seed)
    {
        (this.game, turns) = (game, new Random(seed));
        (monkey, player) = (new Monkey(game, seed), new RunPlayer(game));
        _ = new FairPlay(game);
    }

    static bool IsUnderWay => BWar.Instance.BattleRoundHome != null;

    /// <summary>Starts a run and plays until it has ended somehow, and the player is at home.</summary>
    /// <param name="canGiveUp">Without the way out, the monkey gets far.</param>
    public void Play(int stage, bool canGiveUp)
    {
        game.StartRun(stage, withEvents: true).Log.Forget();
        foreach (var item in FirstGifts) game.Run.Box.Put(BackpackItemConfTable.Instance.Dict[item]);
        game.Run.ButtonGiveup.Interactable = canGiveUp;
        while (IsUnderWay)
        {
            monkey.Play(turns.Next(1, 5), () => IsUnderWay);

            // A window that the last tap has asked for may come a moment later.
            game.Advance(.2);
            var turnEnds = Time.RealTime + turns.Next(30);
            player.PlayUntil(run => Time.RealTime > turnEnds || (run.Course.IsOver && turns.Next(2) == 0));
        }
        game.WaitUntilHome().Advance(3);
    }
}

namespace Pip.Tools;

/// <summary>
/// Ends real processes at random moments of play, mostly by a kill. Each next start must load a state that the game has been in, no older
/// than the last that the local server had confirmed to the player; he must own at least what he was shown in that state, the earnings
/// of a run included; and it must play on without an error.
/// </summary>
static class KillCommand
{
    public const string Usage = "kills <count> [<processes>]";

    /// <summary>Then a new player begins, so that first starts are killed as well as long careers.</summary>
    const int KillsOfPlayer = 50;

    const int KillsForOneInLaunch = 10;
    const int EndsForOneByQuitting = 4;

    /// <summary>Without a window, this is time for a whole run.</summary>
    static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(2);

    public static int Run(string[] arguments)
    {
        var numbers = new NumberArguments(arguments, Usage);
        var players = Enumerable.Range(1, numbers.At(0)).Chunk(KillsOfPlayer);
        var kills = players.AsParallel().WithDegreeOfParallelism(numbers.At(1, Environment.ProcessorCount)).SelectMany(KillPlayer).ToList();

        foreach (var place in kills.GroupBy(kill => kill.Place).OrderBy(place => place.Key))
        {
            Console.WriteLine($"{place.Key}: {place.Count()} kills, {place.Count(kill => kill.HasLost)} lost something, "
                + $"{place.Count(kill => kill.HasFault)} with a fault; {place.Count(kill => kill.WasSaving)} came before a save had ended");
        }
        return kills.Exists(kill => kill.HasLost || kill.HasFault) ? 1 : 0;
    }

    static List<Kill> KillPlayer(int[] seeds)
    {
        var folder = Directory.CreateTempSubdirectory("pip-kills-");

        // One more start shows what the last kill has left.
        var lives = seeds.Append(-seeds[^1]).Select(seed => Live(folder.FullName, seed)).ToList();
        var kills = lives.Zip(lives.Skip(1), Judge).ToList();
        if (lives[^1].Faults.Count > 0) kills[^1] = kills[^1] with { HasFault = true };
        if (kills.Exists(kill => kill.HasLost || kill.HasFault)) Console.WriteLine($"The save and its logs stay in {folder.FullName}");
        else folder.Delete(recursive: true);
        return kills;
    }

    static KilledLife Live(string folder, int seed)
    {
        var place = Random.Shared.Next(KillsForOneInLaunch) == 0 ? VictimPlace.Launch
            : Random.Shared.Next(2) == 0 ? VictimPlace.Home
            : VictimPlace.Run;
        var lifetime = LongestLife * Random.Shared.NextDouble() / (place == VictimPlace.Launch ? 2 : 1);
        var life = KilledLife.Live(folder, seed, place, lifetime, quits: Random.Shared.Next(EndsForOneByQuitting) == 0).Result;
        if (life.Faults is [var fault, ..]) Console.WriteLine($"Seed {seed}: {fault}");
        return life;
    }

    static Kill Judge(KilledLife killed, KilledLife next)
    {
        // A state that the game was never in is at -1, and so counts as a loss. What quitting itself changes, nobody has noted.
        var found = killed.HasQuit ? killed.States.Count - 1 : killed.States.LastIndexOf(next.States.FirstOrDefault(""));
        var hasLost = found < killed.Confirmed;
        if (found >= 0 && killed.Shown[found] is { } shown && next.Owned is { } owned && !owned.Covers(shown))
        {
            hasLost = true;
            Console.WriteLine($"In the {killed.Place} the player was shown {shown}, and then had {owned}");
        }
        return new(killed.Place, hasLost, killed.Faults.Count > 0, WasSaving: found < killed.States.Count - 1);
    }

    sealed record Kill(VictimPlace Place, bool HasLost, bool HasFault, bool WasSaving);
}

namespace Pip.Tools;

/// <summary>
/// Kills real processes at random moments of play. Each next start must load a state that the game has been in, no older than the
/// last that the local server had confirmed to the player, and must play on without an error.
/// </summary>
static class KillCommand
{
    public const string Usage = "kills <count> [<processes>]";

    /// <summary>Then a new player begins, so that first starts are killed as well as long careers.</summary>
    const int KillsOfPlayer = 50;

    const int KillsForOneInLaunch = 10;

    /// <summary>Without a window, this is time for a whole run.</summary>
    static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(2);

    public static int Run(string[] arguments)
    {
        var numbers = new NumberArguments(arguments, Usage);
        var players = Enumerable.Range(1, numbers.At(0)).Chunk(KillsOfPlayer);
        var kills = players.AsParallel().WithDegreeOfParallelism(numbers.At(1, Environment.ProcessorCount)).SelectMany(KillPlayer).ToList();

        foreach (var place in kills.GroupBy(kill => kill.Place).OrderBy(place => place.Key))
        {
            Console.WriteLine($"{place.Key}: {place.Count()} kills, {place.Count(kill => kill.HasLost)} lost something confirmed, "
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
        var awaitsHome = Random.Shared.Next(KillsForOneInLaunch) > 0;
        var lifetime = LongestLife * Random.Shared.NextDouble() / (awaitsHome ? 1 : 2);
        var life = KilledLife.Live(folder, seed, awaitsHome, lifetime).Result;
        if (life.Faults is [var fault, ..]) Console.WriteLine($"Seed {seed}: {fault}");
        return life;
    }

    static Kill Judge(KilledLife killed, KilledLife next)
    {
        // A state that the game was never in is at -1, and so counts as a loss.
        var found = killed.States.LastIndexOf(next.States.FirstOrDefault(""));
        return new(killed.Place, found < killed.Confirmed, killed.Faults.Count > 0, WasSaving: found < killed.States.Count - 1);
    }

    sealed record Kill(VictimPlace Place, bool HasLost, bool HasFault, bool WasSaving);
}

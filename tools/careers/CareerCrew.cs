using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>One career to be played. The same one goes the same way.</summary>
/// <param name="Habits">The player's, if they aren't to be a matter of his taste.</param>
public sealed record CareerOrder(Temper Temper, int Seed, int LastStage, int MostRuns, Habits? Habits = null);

/// <summary>Plays careers side by side in processes that stay: one game to a process is quickest, and quicker when it is warm.</summary>
sealed class CareerCrew(int size) : IDisposable
{
    readonly List<Process> players = [.. Enumerable.Range(0, size).Select(_ => StartPlayer())];

    /// <summary>The careers in the order of their orders; none for one that broke off, or that hadn't begun when the time was up.</summary>
    public List<RunRecord>?[] Play(IReadOnlyList<CareerOrder> orders, TimeSpan? time = null)
    {
        var clock = Stopwatch.StartNew();
        var careers = new List<RunRecord>?[orders.Count];
        var waiting = new ConcurrentQueue<int>(Enumerable.Range(0, orders.Count));
        Task.WaitAll([.. players.Select(player => Task.Factory.StartNew(() => Serve(player), TaskCreationOptions.LongRunning))]);
        return careers;

        void Serve(Process player)
        {
            while (!(clock.Elapsed > time) && waiting.TryDequeue(out var number))
            {
                player.StandardInput.WriteLine(JsonSerializer.Serialize(orders[number]));
                var answer = player.StandardOutput.ReadLine() ?? throw new InvalidOperationException("A player's process has ended.");
                careers[number] = JsonSerializer.Deserialize<List<RunRecord>?>(answer);
            }
        }
    }

    /// <summary>What such a process does: an order a line, and for each a career, or null after the reason why it broke off.</summary>
    public static int Serve()
    {
        while (Console.In.ReadLine() is { } line)
        {
            List<RunRecord>? career = null;
            try
            {
                var order = JsonSerializer.Deserialize<CareerOrder>(line)!;
                using var game = HeadlessGame.AtHome();
                career = [.. new Career(game, order.Temper, order.Seed, order.Habits).Play(order.LastStage, order.MostRuns)];
            }
            catch (DriverException failure)
            {
                Console.Error.WriteLine($"{line}: {failure.Message}");
            }
            Console.WriteLine(JsonSerializer.Serialize(career));
        }
        return 0;
    }

    public void Dispose()
    {
        foreach (var player in players)
        {
            player.StandardInput.Close();
            player.Dispose();
        }
    }

    static Process StartPlayer() => Process.Start(new ProcessStartInfo("dotnet", [typeof(CareerCrew).Assembly.Location, "career"])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,

        // Each has one core: threads that collect, spin or measure would only keep it from playing.
        Environment =
        {
            ["DOTNET_gcConcurrent"] = "0",
            ["DOTNET_ThreadPool_UnfairSemaphoreSpinLimit"] = "0",
            ["DOTNET_TieredPGO"] = "0",
        },
    })!;
}

using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>Plays seeded careers and prints how they went. A process holds one game, so they are shared out to several.</summary>
static class CareerCommand
{
    public const string Usage = "careers careful|modest|careless|mixed|devoted|idle <count> [<last stage> [<processes> [<first seed>]]]";

    const int MostRuns = 120;
    const int MostIdleRuns = 5;

    public static int Run(string[] arguments)
    {
        if (arguments is not [var name, _, ..] || !Enum.TryParse(name, ignoreCase: true, out Temper temper))
            throw new UsageException($"usage: {Usage}");
        var numbers = new NumberArguments(arguments, Usage);
        var (count, lastStage) = (numbers.At(1), numbers.At(2, int.MaxValue));
        var processes = Math.Min(count, numbers.At(3, Environment.ProcessorCount));
        var shares = Enumerable.Range(numbers.At(4, 1), count).GroupBy(seed => seed % processes)
            .Select(seeds => Start(temper, lastStage, seeds)).ToList();
        var careers = shares.SelectMany(share => share.Result.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            .Select(line => JsonSerializer.Deserialize<List<RunRecord>>(line)!).ToList();

        using var game = HeadlessGame.AtHome();
        new CareerReport(careers, lastStage).Print(Console.Out);
        if (careers.Count == count) return 0;
        Console.WriteLine($"{count - careers.Count} careers broke off, and are not counted.");
        return 1;
    }

    /// <summary>The share of one process: a line of JSON for each career, or the reason why it broke off.</summary>
    public static int RunShare(string[] arguments)
    {
        if (arguments is not [var temper, var lastStage, .. var seeds])
            throw new UsageException("usage: career <temper> <last stage> <seed>...");
        foreach (var seed in seeds)
        {
            try
            {
                Console.WriteLine(JsonSerializer.Serialize(Play(Enum.Parse<Temper>(temper, true), int.Parse(seed), int.Parse(lastStage))));
            }
            catch (DriverException failure)
            {
                Console.Error.WriteLine($"career {temper} {lastStage} {seed}: {failure.Message}");
            }
        }
        return 0;
    }

    static List<RunRecord> Play(Temper temper, int seed, int lastStage)
    {
        using var game = HeadlessGame.AtHome();
        return [.. new Career(game, temper, seed).Play(lastStage, temper == Temper.Idle ? MostIdleRuns : MostRuns)];
    }

    static async Task<string> Start(Temper temper, int lastStage, IEnumerable<int> seeds)
    {
        var program = typeof(CareerCommand).Assembly.Location;
        var start = new ProcessStartInfo("dotnet", [program, "career", $"{temper}", $"{lastStage}", .. seeds.Select(seed => $"{seed}")])
        {
            RedirectStandardOutput = true,

            // Each process has one core: a collector on a second thread would only wait for it.
            Environment = { ["DOTNET_gcConcurrent"] = "0" },
        };
        using var process = Process.Start(start)!;
        return await process.StandardOutput.ReadToEndAsync();
    }
}

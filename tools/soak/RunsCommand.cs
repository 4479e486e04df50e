namespace Pip.Tools;

/// <summary>Lets monkeys play runs, each in a game of its own, and names those that were unfair, hung or logged an error.</summary>
static class RunsCommand
{
    public const string Usage = "runs <count> [<first seed> [<at a time>]]";

    const int Stages = 8;

    public static int Run(string[] arguments)
    {
        var numbers = new NumberArguments(arguments, Usage);
        var count = numbers.At(0);
        var faults = Enumerable.Range(numbers.At(1, usual: 1), count)
            .AsParallel().WithDegreeOfParallelism(numbers.At(2, Environment.ProcessorCount))
            .Select(FaultOf).OfType<string>().ToList();
        Console.WriteLine($"{count} runs, {faults.Count} with a fault.");
        return faults.Count == 0 ? 0 : 1;
    }

    static string? FaultOf(int seed)
    {
        try
        {
            using var game = HeadlessGame.AtHome();
            Chance.Seed(seed);
            new WildRun(game, seed).Play(stage: seed % Stages + 1, canGiveUp: seed % 3 == 0);
            return null;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"Seed {seed}: {failure.Message}\n");
            return failure.Message;
        }
    }
}

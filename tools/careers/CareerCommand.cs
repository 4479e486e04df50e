/*
 * Turns the arguments into one order for each seed, has a crew of processes play them, and prints
 * a report on the careers that were completed. It returns 1 if any broke off, otherwise 0.
 */
using System.Text.Json;

namespace Pip.Tools;

/// <summary>Plays seeded careers and prints how they went.</summary>
static class CareerCommand
{
    public const string Usage =
        "careers careful|modest|careless|mixed|devoted|idle|<file of habits> <count> [<last stage> [<processes> [<first seed>]]]";

    const int MostRuns = 120;
    const int MostIdleRuns = 5;

    public static int Run(string[] arguments)
    {
        if (arguments is not [var name, _, ..]) throw new UsageException($"usage: {Usage}");
        // A file of that name wins over a temper. With habits from a file the temper stays
        // careful.
        var habits = File.Exists(name) ? JsonSerializer.Deserialize<Habits>(File.ReadAllText(name)) : null;
        var temper = Temper.Careful;
        if (habits == null && !Enum.TryParse(name, ignoreCase: true, out temper)) throw new UsageException($"usage: {Usage}");
        var numbers = new NumberArguments(arguments, Usage);
        var (count, lastStage) = (numbers.At(1), numbers.At(2, int.MaxValue));
        // No more processes than careers, since the surplus would get no order.
        using var crew = new CareerCrew(Math.Min(count, numbers.At(3, Environment.ProcessorCount)));
        // A first seed of 5 and a count of 3 give the seeds 5, 6 and 7.
        var orders = Enumerable.Range(numbers.At(4, 1), count)
            .Select(seed => new CareerOrder(temper, seed, lastStage, temper == Temper.Idle ? MostIdleRuns : MostRuns, habits));
        // A career that broke off is null, and OfType drops it; the counts are compared below.
        var careers = crew.Play([.. orders]).OfType<List<RunRecord>>().ToList();

        using var game = HeadlessGame.AtHome();
        new CareerReport(careers, lastStage).Print(Console.Out);
        if (careers.Count == count) return 0;
        Console.WriteLine($"{count - careers.Count} careers broke off, and are not counted.");
        return 1;
    }
}

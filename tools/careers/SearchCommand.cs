using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>
/// Looks for the strongest way to live at home. Many ways begin with few careers each; in every round the best go on, together with
/// mixtures of them, to fewer ways with more careers. The last figures come from new seeds, or luck would pass for strength.
/// </summary>
static class SearchCommand
{
    public const string Usage = "careers search [<first seed>]";

    const int FirstWays = 64;
    const int LastWays = 8;
    const int CareersOfRound = 128;
    const int CareersOfFinal = 64;

    /// <summary>Who needs more isn't strong.</summary>
    const int MostRuns = 30;

    static readonly TimeSpan SearchTime = TimeSpan.FromMinutes(10);
    static readonly TimeSpan FinalTime = TimeSpan.FromMinutes(4);

    public static int Run(string[] arguments)
    {
        var seed = new NumberArguments(arguments, Usage).At(0, 1);
        var clock = Stopwatch.StartNew();
        using var game = HeadlessGame.AtHome();
        using var crew = new CareerCrew(Environment.ProcessorCount);
        var maker = new HabitMaker(new Random(seed));
        List<Way> ways = [.. Enumerable.Range(0, FirstWays).Select(_ => new Way(maker.Draw()))];
        while (true)
        {
            var seeds = Enumerable.Range(seed, CareersOfRound / ways.Count).ToList();
            var orders = seeds.SelectMany(_ => ways, (own, way) => (Way: way, Order: OrderFor(way.Habits, own))).ToList();
            var careers = crew.Play(orders.ConvertAll(each => each.Order), SearchTime - clock.Elapsed);
            foreach (var (each, career) in orders.Zip(careers))
                if (career != null) each.Way.Careers.Add(career);

            seed += seeds.Count;
            var usual = ways.SelectMany(way => way.Careers).Average(FirstTriesWon);
            ways = [.. ways.OrderByDescending(way => way.Strength(usual))];
            Console.WriteLine(
                $"{clock.Elapsed:mm\\:ss}  {ways.Count} ways: {usual:F1} first tries won, by the best {ways[0].Strength(usual):F1}");
            if (ways.Count <= LastWays || clock.Elapsed > SearchTime) break;
            var best = ways[..(ways.Count / 4)];
            ways = [.. best, .. best.Select(way => new Way(maker.Mix(way.Habits, maker.OneOf(best).Habits)))];
        }

        foreach (var way in ways.Take(3)) Console.WriteLine(JsonSerializer.Serialize(way.Habits));
        var final = crew.Play([.. Enumerable.Range(seed, CareersOfFinal).Select(own => OrderFor(ways[0].Habits, own))], FinalTime)
            .OfType<List<RunRecord>>().ToList();
        new CareerReport(final, int.MaxValue).Print(Console.Out);
        var percents = final.SelectMany(career => career.DistinctBy(run => run.Stage))
            .GroupBy(run => run.Stage, run => run.IsWon ? 100 : 0).OrderBy(stage => stage.Key).Select(stage => $"{stage.Average():F0}");
        Console.WriteLine($"strongest: {string.Join(' ', percents)}");
        return 0;
    }

    static CareerOrder OrderFor(Habits habits, int seed) => new(Temper.Careful, seed, int.MaxValue, MostRuns, habits);

    static int FirstTriesWon(List<RunRecord> career) => career.DistinctBy(run => run.Stage).Count(run => run.IsWon);

    sealed record Way(Habits Habits)
    {
        /// <summary>So many careers of the usual kind are counted in, as a few good ones can be luck.</summary>
        const int Doubt = 4;

        public List<List<RunRecord>> Careers { get; } = [];

        public double Strength(double usual) => (Careers.Sum(FirstTriesWon) + Doubt * usual) / (Careers.Count + Doubt);
    }
}

using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>
/// Looks for the strongest way to play. Many ways begin with a career each. In every round the most promising go on, tried or new, fewer
/// of them and with more careers. The last figures come from new seeds, or luck would pass for strength.
/// </summary>
static class SearchCommand
{
    public const string Usage = "careers search [<first seed>]";

    const int CareersOfRound = 96;
    const int CareersOfFinal = 64;
    const int NewIdeas = 2000;

    static readonly int[] WaysOfRounds = [96, 24, 12, 6];

    /// <summary>Before it, what a player does at home has brought him little, and luck decides.</summary>
    const int FirstLateStage = 3;

    /// <summary>Who needs more isn't strong.</summary>
    const int MostRuns = 30;

    static readonly TimeSpan SearchTime = TimeSpan.FromMinutes(12);
    static readonly TimeSpan FinalTime = TimeSpan.FromMinutes(4);

    public static int Run(string[] arguments)
    {
        var seed = new NumberArguments(arguments, Usage).At(0, 1);
        var clock = Stopwatch.StartNew();
        using var game = HeadlessGame.AtHome();
        using var crew = new CareerCrew(Environment.ProcessorCount);
        var maker = new HabitMaker(new Random(seed));
        List<Way> tried = [], ways = [.. Enumerable.Range(0, WaysOfRounds[0]).Select(_ => new Way(maker.Draw()))];
        foreach (var size in WaysOfRounds)
        {
            ways = ways[..size];
            var seeds = Enumerable.Range(seed, CareersOfRound / size).ToList();
            var orders = seeds.SelectMany(_ => ways, (own, way) => (Way: way, Order: OrderFor(way.Habits, own))).ToList();
            var careers = crew.Play(orders.ConvertAll(each => each.Order), SearchTime - clock.Elapsed);
            if (careers.All(career => career == null)) break; // the time is up
            foreach (var (each, career) in orders.Zip(careers))
                if (career != null) each.Way.Successes.Add(LateFirstTriesWon(career));
            seed += seeds.Count;

            tried = [.. tried.Union(ways)];
            var credit = new Credit([.. tried.SelectMany(way => way.Successes, (way, success) => (way.Habits, success))]);
            var ideas = Enumerable.Range(0, size > WaysOfRounds[^1] ? NewIdeas : 0)
                .Select(_ => new Way(maker.Mix(maker.OneOf(tried).Habits, maker.OneOf(tried).Habits)));
            ways = [.. tried.Concat(ideas).OrderByDescending(way => way.Strength(credit)).DistinctBy(way => way.GearAsText)];
            var (won, hope) = (careers.OfType<List<RunRecord>>().Average(LateFirstTriesWon), ways[0].Strength(credit));
            Console.WriteLine($"{clock.Elapsed:mm\\:ss}  {size} ways won {won:F1} late first tries; of the best, {hope:F1} are expected");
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

    static int LateFirstTriesWon(List<RunRecord> career) =>
        career.DistinctBy(run => run.Stage).Count(run => run.IsWon && run.Stage >= FirstLateStage);

    sealed record Way(Habits Habits)
    {
        public List<int> Successes { get; } = [];

        public string GearAsText => string.Join(' ', Habits.Gear.Select(keepsake => keepsake.Item).Order());

        public double Strength(Credit credit) =>
            (Successes.Sum() + Credit.Doubt * credit.Expect(Habits)) / (Successes.Count + Credit.Doubt);
    }
}

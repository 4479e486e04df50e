using System.Diagnostics;
using System.Text.Json;

namespace Pip.Tools;

/// <summary>
/// Looks for the way to play that wins most, and for the one that does on the last stages: who rules only these isn't seen among all.
/// Many ways begin with a career each. In every round the most promising go on, tried or new, fewer of them and with more careers.
/// The last figures come from new seeds, or luck would pass for strength.
/// </summary>
static class SearchCommand
{
    public const string Usage = "careers search [<first seed>]";

    const int CareersOfRound = 96;
    const int CareersOfFinal = 64;
    const int NewIdeas = 2000;

    static readonly int[] WaysOfRounds = [96, 24, 12, 6];

    /// <summary>Where the first tries count. Before them, what a player does at home has brought him little, and luck decides.</summary>
    static readonly int[] FirstStages = [3, 7];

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
        List<Way> tried = [], best = [], ways = [.. Enumerable.Range(0, WaysOfRounds[0]).Select(_ => new Way(maker.Draw()))];
        foreach (var size in WaysOfRounds)
        {
            ways = ways[..size];
            var seeds = Enumerable.Range(seed, CareersOfRound / size).ToList();
            var orders = seeds.SelectMany(_ => ways, (own, way) => (Way: way, Order: OrderFor(way.Habits, own))).ToList();
            var careers = crew.Play(orders.ConvertAll(each => each.Order), SearchTime - clock.Elapsed);
            if (careers.All(career => career == null)) break; // the time is up
            foreach (var (each, career) in orders.Zip(careers))
                if (career != null) each.Way.Careers.Add(career);
            seed += seeds.Count;

            tried = [.. tried.Union(ways)];
            var ideas = Enumerable.Range(0, size > WaysOfRounds[^1] ? NewIdeas : 0)
                .Select(_ => new Way(maker.Mix(maker.OneOf(tried).Habits, maker.OneOf(tried).Habits))).ToList();
            var rankings = FirstStages.Select(first => Rank([.. tried, .. ideas], tried, first)).ToList();
            best = rankings.ConvertAll(ranking => ranking[0]);
            var inTurns = rankings[0].Zip(rankings[1]).SelectMany(pair => new[] { pair.First, pair.Second });
            ways = [.. inTurns.DistinctBy(way => way.GearAsText)];
            var won = careers.OfType<List<RunRecord>>().Average(career => FirstTriesWon(career, FirstStages[0]));
            Console.WriteLine($"{clock.Elapsed:mm\\:ss}  {size} ways won {won:F1} first tries from stage {FirstStages[0]} on");
        }

        foreach (var (first, way) in FirstStages.Zip(best))
        {
            Console.WriteLine($"\nwins most from stage {first} on:\n{JsonSerializer.Serialize(way.Habits)}");
            var final = crew.Play([.. Enumerable.Range(seed, CareersOfFinal).Select(own => OrderFor(way.Habits, own))], FinalTime)
                .OfType<List<RunRecord>>().ToList();
            new CareerReport(final, int.MaxValue).Print(Console.Out);
        }
        return 0;
    }

    /// <summary>The most promising first.</summary>
    static List<Way> Rank(IEnumerable<Way> ways, List<Way> tried, int firstStage)
    {
        var successes = tried.SelectMany(way => way.Careers, (way, career) => (way.Habits, FirstTriesWon(career, firstStage)));
        var credit = new Credit([.. successes]);
        return [.. ways.OrderByDescending(way => way.Strength(credit, firstStage)).DistinctBy(way => way.GearAsText)];
    }

    static CareerOrder OrderFor(Habits habits, int seed) => new(Temper.Careful, seed, int.MaxValue, MostRuns, habits);

    static int FirstTriesWon(List<RunRecord> career, int firstStage) =>
        career.DistinctBy(run => run.Stage).Count(run => run.IsWon && run.Stage >= firstStage);

    sealed record Way(Habits Habits)
    {
        public List<List<RunRecord>> Careers { get; } = [];

        public string GearAsText => string.Join(' ', Habits.Gear.Select(keepsake => keepsake.Item).Order());

        public double Strength(Credit credit, int firstStage)
        {
            var won = Careers.Sum(career => FirstTriesWon(career, firstStage));
            return (won + Credit.Doubt * credit.Expect(Habits)) / (Careers.Count + Credit.Doubt);
        }
    }
}

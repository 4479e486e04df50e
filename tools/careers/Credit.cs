namespace Pip.Tools;

/// <summary>What each single habit has brought the players who had it, whatever else they did.</summary>
sealed class Credit
{
    const int Passes = 30;

    readonly Dictionary<string, double> gains = [];
    readonly double usual;

    /// <param name="careers">With what came of them.</param>
    public Credit(IReadOnlyList<(Habits Habits, int Success)> careers)
    {
        usual = careers.Average(career => career.Success);
        var unexplained = careers.Select(career => career.Success - usual).ToArray();
        var followers = careers.Index().SelectMany(career => TraitsOf(career.Item.Habits), (career, trait) => (Trait: trait, career.Index))
            .GroupBy(each => each.Trait, each => each.Index).Select(each => (Trait: each.Key, Careers: each.ToList())).ToList();

        // Each habit in turn takes on what the others leave unexplained, until they agree.
        for (var pass = 0; pass < Passes; pass++)
        {
            foreach (var (trait, own) in followers)
            {
                var before = gains.GetValueOrDefault(trait);
                gains[trait] = own.Sum(index => unexplained[index] + before) / (own.Count + Doubt);
                foreach (var index in own) unexplained[index] += before - gains[trait];
            }
        }
    }

    /// <summary>So many careers that were as expected are counted in, as a few good ones can be luck.</summary>
    public static int Doubt => 4;

    /// <summary>What should come of a way that has these habits, by what each has brought others.</summary>
    public double Expect(Habits habits) => usual + TraitsOf(habits).Sum(trait => gains.GetValueOrDefault(trait));

    static IEnumerable<string> TraitsOf(Habits habits) =>
    [
        .. habits.Gear.Select(keepsake => $"packs {keepsake.Item}"), .. habits.Gear.Select(keepsake => $"raises {keepsake}"),
        $"begins with {habits.Stopgap}", $"plays {habits.Hero}", $"tries newcomers: {habits.TriesNewcomers}",
        $"draws for {habits.Thrift.DearestDraw}", $"saves for {habits.Thrift.Patience}",
        $"values life {habits.Thrift.Caution}", $"values notes {habits.Thrift.WorthOfNote}",
        $"looks ahead: {habits.Thrift.LooksAhead}", $"values poison {habits.Thrift.FesterSeconds}",
        $"wishes for {habits.Packs[0]}", $"spends diamonds on {habits.Diamonds[0]}", $"then on {habits.Diamonds[1]}",
        .. habits.Pages.Index().Select(page => $"trains {page}"), $"regrets {habits.Regret}", $"raises his hero for {habits.HerosShare}",
    ];
}

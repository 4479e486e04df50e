namespace Pip.Tools;

/// <summary>The samples of one feature. Every set is found by itself.</summary>
public abstract class SampleSet
{
    /// <summary>All samples of all features, a feature's side by side.</summary>
    public static IReadOnlyList<Sample> All => field ??=
    [
        .. typeof(SampleSet).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(SampleSet)) && !type.IsAbstract).OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => ((SampleSet)Activator.CreateInstance(type)!).Samples),
    ];

    /// <summary>Listed while no game runs: whatever needs the game belongs into a sample's action.</summary>
    public abstract IEnumerable<Sample> Samples { get; }

    /// <summary>The sample of that name; else all that show the object of that name; with a star at the end, all that begin so.</summary>
    public static List<Sample> Named(string name) =>
        name.EndsWith('*') ? [.. All.Where(sample => sample.Name.StartsWith(name[..^1], StringComparison.Ordinal))]
        : All.FirstOrDefault(sample => sample.Name == name) is { } named ? [named]
        : [.. All.Where(sample => sample.Shown == name)];
}

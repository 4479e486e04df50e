using Xunit.Sdk;
using Xunit.v3;

// Every test has a world of its own, so all run side by side, even those of one class: some classes take a minute.
[assembly: Parallelization(Mode = ParallelMode.All)]
[assembly: TestCollectionOrderer(typeof(Pip.Tests.LongestFirst))]

namespace Pip.Tests;

/// <summary>One that takes ten seconds and begins last would keep seven cores idle.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest = [nameof(FirstStartTests), nameof(CareerTests), nameof(MonkeyTests), nameof(SideBySideTests)];

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderByDescending(collection => Longest.Any(collection.TestCollectionDisplayName.Contains))];
}

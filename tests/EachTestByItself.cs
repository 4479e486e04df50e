using System.Reflection;
using System.Threading;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Pip.Tests.EachTestByItself", "Pip.Tests")]
[assembly: TestCollectionOrderer("Pip.Tests.LongestFirst", "Pip.Tests")]

namespace Pip.Tests;

/// <summary>
/// Every test has a world of its own, so all run side by side, even those of one class: some classes take a minute. Only a test of the
/// <see cref="WholeProcess"/> has the process to itself.
/// </summary>
public sealed class EachTestByItself(IMessageSink messages) : XunitTestFramework(messages)
{
    const int ThreadsPerCore = 8;

    /// <summary>The tests hold one of the pool's threads for each core. What they hand to the pool would wait for them.</summary>
    static EachTestByItself() => ThreadPool.SetMinThreads(ThreadsPerCore * Environment.ProcessorCount, ThreadsPerCore);

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> cases, IMessageSink execution, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, cases, DiagnosticMessageSink, execution, options);
            await runner.RunAsync();
        }
    }

    sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> cases, IMessageSink messages, IMessageSink execution,
        ITestFrameworkExecutionOptions options) : XunitTestAssemblyRunner(assembly, cases, messages, execution, options)
    {
        // Each waits for a free place by itself, so that no more run at a time than there are cores.
        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancellation)
        {
            if (collection.CollectionDefinition != null) return await base.RunTestCollectionAsync(bus, collection, tests, cancellation);
            var total = new RunSummary();
            var casesOnly = new BusOfCases(bus);
            var runs = tests.Select(test => Task.Run(() => base.RunTestCollectionAsync(casesOnly, collection, [test], cancellation)));
            foreach (var run in await Task.WhenAll(runs)) total.Aggregate(run);
            return total;
        }
    }
}

/// <summary>Whoever listens takes a second beginning of the same class for a fault, so only the tests themselves are reported.</summary>
sealed class BusOfCases(IMessageBus bus) : IMessageBus
{
    public bool QueueMessage(IMessageSinkMessage message) =>
        message is ITestCollectionMessage and not ITestCaseMessage || bus.QueueMessage(message);

    public void Dispose()
    { }
}

/// <summary>One that takes ten seconds and begins last would keep seven cores idle.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] Longest = [nameof(FirstStartTests), nameof(CareerTests), nameof(MonkeyTests), nameof(SideBySideTests)];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderByDescending(collection => Longest.Any(collection.DisplayName.EndsWith));
}

/// <summary>For tests that measure what the whole process uses.</summary>
[CollectionDefinition(nameof(WholeProcess), DisableParallelization = true)]
public sealed class WholeProcess;

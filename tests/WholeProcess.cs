namespace Pip.Tests;

/// <summary>For tests that measure what the whole process uses.</summary>
[CollectionDefinition(nameof(WholeProcess), DisableParallelization = true)]
public sealed class WholeProcess;

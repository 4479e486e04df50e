using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCaseOrderer("Pip.Tests.TestShare", "Pip.Tests")]

namespace Pip.Tests;

/// <summary>A process holds one world at a time, so tests spread over processes: with PIP_TEST_SHARE=2/8 this one runs an eighth.</summary>
public sealed class TestShare : ITestCaseOrderer
{
    static readonly int[] Share = [.. (Environment.GetEnvironmentVariable("PIP_TEST_SHARE") ?? "1/1").Split('/').Select(int.Parse)];

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase =>
        testCases.Where(test => test.UniqueID.Sum(letter => letter) % Share[1] == Share[0] - 1).OrderBy(test => test.UniqueID);
}

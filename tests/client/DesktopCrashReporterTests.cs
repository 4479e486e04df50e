namespace Pip.Tests;

public sealed class DesktopCrashReporterTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pip").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_last_crash_is_kept_with_its_place_in_the_code()
    {
        var reporter = new DesktopCrashReporter(folder);

        reporter.Report(new InvalidOperationException("an older crash"));
        reporter.Report(Record.Exception(TearTheStrap)!);

        var report = File.ReadAllText(Path.Combine(folder, "Log", "last-crash.txt"));
        Assert.Contains("InvalidOperationException: the strap tore", report);
        Assert.Contains(nameof(TearTheStrap), report);
        Assert.DoesNotContain("older", report);
    }

    [Fact]
    public void A_report_that_cannot_be_written_does_not_bury_the_crash_under_another()
    {
        File.WriteAllText(Path.Combine(folder, "Log"), "a file in the folder's place");

        Assert.Null(Record.Exception(() => new DesktopCrashReporter(folder).Report(new InvalidOperationException())));
    }

    static void TearTheStrap() => throw new InvalidOperationException("the strap tore");
}

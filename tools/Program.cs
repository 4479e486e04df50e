/*
 * Starts the developer command that the arguments name and hands its number back as the exit code.
 * Main matches the whole argument list against patterns and passes what remains to the command.
 * Arguments that fit no pattern, and failures that a command reports as UsageException or
 * DriverException, end as a message on the error stream and code 2.
 */
namespace Pip.Tools;

/// <summary>The developers' commands.</summary>
static class Program
{
    /// <summary>
    /// Joined with a line break and seven blanks, the width of "usage: ", so that the entries stand
    /// below each other.
    /// </summary>
    static readonly string[] Usages =
    [
        PictureOptions.Usage, "sheets <folder> <locale>", "benchmark [board | openings [<panel>…]]",
        CareerCommand.Usage, SearchCommand.Usage, MonkeyCommand.Usage, RunsCommand.Usage, KillCommand.Usage,
    ];

    static int Main(string[] arguments)
    {
        try
        {
            // The arms are tried from the top. "careers search" must stay above "careers", which
            // would otherwise take "search" as an argument of its own.
            return arguments switch
            {
                ["picture", .. var rest] => PictureCommand.Run(PictureOptions.Parse(rest)),
                ["sheets", var folder, var locale] => PictureCommand.DrawAll(folder, locale),
                ["benchmark"] => BenchmarkCommand.Run(),
                ["benchmark", "board"] => BenchmarkCommand.Run(BoardBenchmark.Run),
                ["benchmark", "openings", .. var panels] =>
                    BenchmarkCommand.Run((target, report) => OpeningBenchmark.Run(target, report, panels)),
                ["careers", "search", .. var rest] => SearchCommand.Run(rest),
                ["careers", .. var rest] => CareerCommand.Run(rest),
                ["career"] => CareerCrew.Serve(),
                ["monkey", .. var rest] => MonkeyCommand.Run(rest),
                ["runs", .. var rest] => RunsCommand.Run(rest),
                ["kills", .. var rest] => KillCommand.Run(rest),
                ["victim", var folder, var seed] => Victim.PlayUntilKilled(folder, int.Parse(seed)),
                ["rehearse"] => RehearsalCommand.Run(),
                _ => throw new UsageException("usage: " + string.Join("\n       ", Usages)),
            };
        }
        catch (Exception failure) when (failure is UsageException or DriverException)
        {
            Console.Error.WriteLine(failure.Message);
            // Differs from the 1 with which a benchmark answers when a limit is missed.
            return 2;
        }
    }
}

/// <summary>A command was given something that it can't work with.</summary>
sealed class UsageException(string message) : Exception(message);

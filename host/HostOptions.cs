/*
 * Turns the command line into options. Parse looks at --help and --data alone; the other switches
 * are searched for in Arguments whenever they are read, so their order doesn't matter and an
 * unknown word raises no error. Wrong use and --help both leave Parse as a HostException, which
 * Main prints.
 */
namespace Pip.Host;

/// <summary>The command line. The game gets all of it, too, and finds "--dev" there.</summary>
sealed record HostOptions(string[] Arguments)
{
    /// <summary>What "--first-frame" and "--empty-window" print before they end; the benchmark times it.</summary>
    public const string FirstFrameLine = "first frame";

    public const string FirstFrameOption = "--first-frame";

    const string Usage = """
        usage: PipAndThePack [options]
          --data <folder>   keep the player's data there
          --dev             play as a developer
          --lineup-editor   arrange and save lineups instead of playing
          --software        draw without the graphics card
          --try-content     read all that ships, and end
          --first-frame     end once the game has shown something
          --empty-window    show one empty frame and end
        """;

    /// <summary>
    /// Parse replaces this when --data names a folder. DoNotVerify gives the path even if the
    /// system's folder doesn't exist yet.
    /// </summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "PipAndThePack");

    public bool DrawsInSoftware => Arguments.Contains("--software");
    public bool EndsAtFirstFrame => Arguments.Contains(FirstFrameOption);
    public bool TriesContent => Arguments.Contains("--try-content");
    public bool ShowsEmptyWindow => Arguments.Contains("--empty-window");

    public static HostOptions Parse(string[] arguments)
    {
        // The help text travels as an exception, before anything else is read. Where a console can
        // be seen, the printed text is enough and Main shows no message box.
        if (arguments.Contains("--help")) throw new HostException(Usage) { IsForConsole = !HiddenConsole.IsHidden };
        var options = new HostOptions(arguments);
        // Only the first --data counts.
        var at = Array.IndexOf(arguments, "--data");
        if (at < 0) return options;
        // With --data as the last word the slice is empty and the pattern fails, as it does for an
        // empty folder name. "--data --dev" is refused too, so that a forgotten folder doesn't
        // swallow the next option.
        return arguments[(at + 1)..] is [{ Length: > 0 } folder, ..] && !folder.StartsWith("--")
            ? options with { DataFolder = folder }
            : throw new HostException($"--data needs a folder\n{Usage}") { IsForConsole = !HiddenConsole.IsHidden };
    }
}

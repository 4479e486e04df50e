using System.Runtime.InteropServices;
using Velk.Log;

namespace Pip.Host;

/// <summary>Started by its icon on Windows, the program has no console, so what would stand there goes to a file beside the log.</summary>
static partial class HiddenConsole
{
    const int StandardError = -12;

    public static bool IsHidden { get; } = OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null;

    /// <summary>Call it before anything is written. The runtime's own last words go there, too.</summary>
    public static void KeepIn(string folder)
    {
        if (!IsHidden) return;
        try
        {
            var logs = Directory.CreateDirectory(Path.Combine(folder, DebugLogFileOutput.LogPath)).FullName;
            using var file = File.OpenHandle(Path.Combine(logs, "console.txt"), FileMode.Create, FileAccess.Write, FileShare.ReadWrite);
            SetStdHandle(StandardError, file.DangerousGetHandle());
            file.SetHandleAsInvalid(); // or it would be closed here, and it is for the whole process
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Then nobody reads it, as without this class.
        }
    }

    [LibraryImport("kernel32")]
    private static partial int SetStdHandle(int which, nint handle);
}

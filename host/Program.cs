using Zolm.Logic;

namespace Pip.Host;

/// <summary>The program: opens the window, starts the game and runs it until it is closed.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        EngineLog.Written += ToConsole;
        try
        {
            Run(HostOptions.Parse(arguments));
            return 0;
        }
        catch (HostException failure)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    static void Run(HostOptions options)
    {
        using var window = new GameWindow(options.DrawsInSoftware);
        if (options.ShowsEmptyWindow)
        {
            window.Display.Begin(window.PixelSize).Canvas.Clear(SceneRenderer.Background.ToSkia());
            window.Display.Present();
            Console.WriteLine(HostOptions.FirstFrameLine);
            return;
        }

        using var world = new World(DesktopPlatform.Create(options, window));
        using var loop = new GameLoop(world, window);
        WindowIcon.Show(window);
        AppSetting.CrashReporter = new DesktopCrashReporter(world.Platform.PersistentFolder);
        Boot.Start(world);
        loop.Run(options.EndsAtFirstFrame);
        if (world.Platform.FatalError is not { } error) return;

        if (!options.EndsAtFirstFrame) window.ShowError(error);
        throw new HostException(error);
    }

    static void ToConsole(LogEntry entry)
    {
        if (entry.Type == LogType.Log) return;
        Console.Error.WriteLine($"{entry.Type}: {entry.Message}");
        if (entry.Type == LogType.Exception) Console.Error.WriteLine(entry.StackTrace);
    }
}

/// <summary>The program can't run; the message tells the player why, and what to do.</summary>
sealed class HostException(string message) : Exception(message);

using System.Runtime;
using Zolm.Logic;

namespace Pip.Host;

/// <summary>The program: opens the window, starts the game and runs it until it is closed.</summary>
static class Program
{
    static readonly RepeatFilter Repeats = new();

    static int Main(string[] arguments)
    {
        EngineLog.Written += ToConsole;
        try
        {
            var options = HostOptions.Parse(arguments);
            if (options.ShowsEmptyWindow) ShowEmptyWindow(options);
            else if (Run(options).IsSaveFailing) throw new HostException($"The last progress could not be saved in {options.DataFolder}.");
            return 0;
        }
        catch (HostException failure)
        {
            Console.Error.WriteLine(failure.Message);
            if (failure.IsForPlayer && !arguments.Contains(HostOptions.FirstFrameOption)) GameWindow.ShowError(failure.Message);
            return 1;
        }
    }

    /// <summary>Answers the world after its end, and so after its last save.</summary>
    static World Run(HostOptions options)
    {
        using var folderLock = DataFolderLock.Take(options.DataFolder);

        // What the last start still had to compile, the runtime now compiles ahead on another core.
        ProfileOptimization.SetProfileRoot(options.DataFolder);
        ProfileOptimization.StartProfile("start.profile");

        using var world = new World(DesktopPlatform.Create(options));
        AppSetting.CrashReporter = new DesktopCrashReporter(world.Platform.PersistentFolder);
        using var window = HeadStart.OpenWindow(world, options.DrawsInSoftware);
        using var sound = new SoundDevice(world.Mixer);
        using var loop = new GameLoop(world, window);
        world.Platform.LargestTextureSize = window.Display.Context?.MaxTextureSize ?? 0;
        if (window.WhyNoGraphicsCard is { } why) world.Platform.Tell(DeviceTrouble.NoGraphicsCard, why);
        WindowIcon.Show(window);
        loop.Run(options.EndsAtFirstFrame);
        if (world.Platform.FatalError is { } error) throw new HostException(error) { IsForPlayer = true };
        return world;
    }

    static void ShowEmptyWindow(HostOptions options)
    {
        using var window = new GameWindow(options.DrawsInSoftware);
        window.Display.Begin(window.PixelSize).Canvas.Clear(SceneRenderer.Background.ToSkia());
        window.Display.Present();
        Console.WriteLine(HostOptions.FirstFrameLine);
    }

    static void ToConsole(LogEntry written)
    {
        if (written.Type == LogType.Log || Repeats.Pass(written) is not { } entry) return;
        Console.Error.WriteLine($"{entry.Type}: {entry.Message}");
        if (entry.Type == LogType.Exception) Console.Error.WriteLine(entry.StackTrace);
    }
}

/// <summary>The program can't run; the message tells the player why, and what to do.</summary>
sealed class HostException(string message) : Exception(message)
{
    /// <summary>Also shown in a message box, since whoever starts the game by its icon sees no console.</summary>
    public bool IsForPlayer { get; init; }
}

using System.Runtime.InteropServices;
using Zolm.Logic;

namespace Pip.Host;

/// <summary>The program: opens the window, starts the game and runs it until it is closed.</summary>
static partial class Program
{
    // From this size on, what is freed goes back to the system at once.
    const int LargeBlockBytes = 64 << 10;
    const int LargeBlockSetting = -3;

    static readonly RepeatFilter Repeats = new();

    static int Main(string[] arguments)
    {
        // Linux's C library would keep 140 MB of pixels that have long been freed.
        if (OperatingSystem.IsLinux()) _ = SetAllocator(LargeBlockSetting, LargeBlockBytes);
        try
        {
            Do(HostOptions.Parse(arguments));
            return 0;
        }
        catch (HostException failure)
        {
            Console.Error.WriteLine(failure.Message);
            if (!failure.IsForConsole && !arguments.Contains(HostOptions.FirstFrameOption)) MessageBox.ShowError(failure.Message);
            return 1;
        }
    }

    static void Do(HostOptions options)
    {
        try
        {
            if (options.TriesContent) ContentTrial.Run(options);
            else if (options.ShowsEmptyWindow) ShowEmptyWindow(options);
            else Run(options);
        }
        catch (Exception error) when (error is not HostException)
        {
            throw Crash.Report(error, options.DataFolder);
        }
    }

    static void Run(HostOptions options)
    {
        using var folderLock = DataFolderLock.Take(options.DataFolder);
        HiddenConsole.KeepIn(options.DataFolder);
        var world = new World(DesktopPlatform.Create(options, folderLock));
        EngineLog.Written += ToConsole;

        // What the main thread throws, Main hears of. No other thread can be saved, and all but its last frame is on the disk.
        AppDomain.CurrentDomain.UnhandledException += (_, crash) =>
            MessageBox.ShowError(Crash.Report((Exception)crash.ExceptionObject, options.DataFolder).Message);
        try
        {
            Play(world, options);
        }
        finally
        {
            Close(world, options.DataFolder);
        }
    }

    // Whatever has ended the game, the player's last progress is saved, or given up knowingly.
    static void Close(World world, string dataFolder)
    {
        world.Dispose();
        while (world.SaveFailure is { } cause && MessageBox.OffersToSaveAgain(cause)) world.SaveAgain();
        if (world.SaveFailure != null)
            throw new HostException($"The last progress could not be saved in {dataFolder}.") { IsForConsole = true };
    }

    static void Play(World world, HostOptions options)
    {
        AppSetting.CrashReporter = new DesktopCrashReporter(world.Platform.PersistentFolder);
        using var window = HeadStart.OpenWindow(world, options.DrawsInSoftware);
        using var loop = new GameLoop(world, window);
        world.Platform.LargestTextureSize = window.Display.Context?.MaxTextureSize ?? 0;
        if (window.WhyNoGraphicsCard is { } why) world.Platform.Tell(DeviceTrouble.NoGraphicsCard, why);
        loop.Run(options.EndsAtFirstFrame);
        if (world.Platform.FatalError is { } error) throw new HostException(error);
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
        try
        {
            Console.Error.WriteLine($"{entry.Type}: {entry.Message}");
            if (entry.Type == LogType.Exception) Console.Error.WriteLine(entry.StackTrace);
        }
        catch (IOException)
        {
            // It may be a file, and its disk full.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int setting, int value);
}

/// <summary>The program can't go on. A message box tells the player why, as whoever starts the game by its icon sees no console.</summary>
sealed class HostException(string message) : Exception(message)
{
    /// <summary>It needs no message box.</summary>
    public bool IsForConsole { get; init; }
}

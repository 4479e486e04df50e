using System.Runtime.CompilerServices;

namespace Pip.Tools;

/// <summary>
/// The game without a window, on a folder of its own, with a fixed wall clock and seed. This starts it and moves time; what a player
/// does is added by <see cref="Looking"/>, <see cref="Gestures"/> and the other classes beside it.
/// </summary>
public sealed class HeadlessGame : IDisposable
{
    public const double FrameSeconds = 1 / 60d;

    /// <summary>The wall clock of every new game.</summary>
    public static readonly DateTimeOffset FirstMoment = new(2025, 6, 11, 12, 0, 0, TimeSpan.FromHours(8));

    readonly Func<string, Platform> makePlatform;
    readonly Action<HeadlessGame> start;
    ShippedAssets? assets;
    bool isDisposed;

    HeadlessGame(Func<string, Platform>? makePlatform, Action<HeadlessGame> start)
    {
        this.makePlatform = makePlatform ?? (folder => new Platform(folder));
        this.start = start;
        try
        {
            Open(FirstMoment);
        }
        catch
        {
            CleanUp();
            throw;
        }
    }

    public event Action? FrameBegins;

    public event Action? FrameEnded;

    public World World { get; private set; } = null!;

    /// <summary>The persistent folder; it goes with the game.</summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("pip-").FullName;

    public GameLog Log { get; } = new();

    /// <summary>Set this while the game talks to a server on loopback: waiting then lets a little real time pass in each frame.</summary>
    public bool AwaitsLoopback { get; set; }

    /// <summary>The window is minimised, or known to be covered by others.</summary>
    public bool IsUnseen { get; set; }

    /// <summary>Without it, the player is busy with another window, which may cover this one.</summary>
    public bool HasFocus { get; set; } = true;

    internal ShippedAssets Assets => assets ??= new ShippedAssets();

    /// <summary>The whole game, as the program starts it. No frame has run yet.</summary>
    /// <param name="prepare">Runs at each start, after the boot scene has woken and before its first frame.</param>
    /// <param name="platform">Makes the device from the persistent folder.</param>
    public static HeadlessGame Launch(Action<HeadlessGame>? prepare = null, Func<string, Platform>? platform = null) =>
        new(platform, game =>
        {
            Boot.Start(game.World);
            prepare?.Invoke(game);
        });

    /// <summary>A fresh player on the home screen.</summary>
    /// <inheritdoc cref="Launch"/>
    public static HeadlessGame AtHome(Action<HeadlessGame>? prepare = null, Func<string, Platform>? platform = null)
    {
        var game = Launch(prepare, platform);
        try
        {
            return game.WaitUntilHome();
        }
        catch
        {
            game.CleanUp();
            throw;
        }
    }

    /// <summary>The same in a game that was started with the developer switch.</summary>
    public static HeadlessGame AsDeveloper() => AtHome(platform: folder => new(folder) { Arguments = [AppSetting.DeveloperArgument] });

    /// <summary>The boot scene's services, started, but nothing launches the game.</summary>
    public static HeadlessGame WithServices(Func<string, Platform>? platform = null) => new(platform, game =>
    {
        Boot.Start(game.World);
        GameLauncher.Instance.Enabled = false;
        game.Step();
    });

    /// <summary>A world with nothing in it.</summary>
    public static HeadlessGame Empty(Func<string, Platform>? platform = null) => new(platform, _ => { });

    public HeadlessGame Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) Hang(FrameSeconds);
        return this;
    }

    /// <summary>Runs one frame that takes so long.</summary>
    public HeadlessGame Hang(double seconds)
    {
        FrameBegins?.Invoke();
        World.Step(seconds, !IsUnseen, HasFocus);
        FrameEnded?.Invoke();
        return this;
    }

    /// <summary>Runs frames for at least these seconds of the world's real time.</summary>
    public HeadlessGame Advance(double seconds) => Step(FramesIn(seconds));

    /// <summary>The same on a device that is slower, and so quicker to simulate.</summary>
    public HeadlessGame Advance(double seconds, int framesPerSecond)
    {
        for (var frame = 0; frame < seconds * framesPerSecond; frame++) Hang(1d / framesPerSecond);
        return this;
    }

    /// <summary>Runs frames until the condition holds, and fails if it doesn't within the seconds.</summary>
    public HeadlessGame WaitUntil(Func<bool> condition, double seconds = 30, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var left = FramesIn(seconds); !condition(); left--)
        {
            if (left == 0) throw Log.Failure($"Waited {seconds} s in vain for {what}.");
            if (AwaitsLoopback) System.Threading.Thread.Sleep(4);
            Step();
        }
        return this;
    }

    /// <summary>Quits and starts again on the same folder, as a player does who comes back some time later.</summary>
    public HeadlessGame Restart(TimeSpan later = default)
    {
        var now = World.Platform.Now;
        World.Dispose();
        Open(now + later);
        return this;
    }

    /// <summary>Ends the game, and fails if it has logged an error that the test didn't expect.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        CleanUp();
        Log.FailOnUnexpectedErrors();
    }

    void Open(DateTimeOffset now)
    {
        var platform = makePlatform(Folder);
        platform.StartedAt = now;
        World = new World(platform);
        EngineLog.Written += Log.Add;
        assets = null;
        Chance.Seed(1);
        Chance.ForLooks.Seed(1);
        start(this);
    }

    void CleanUp()
    {
        World?.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    static int FramesIn(double seconds) => (int)Math.Ceiling(seconds / FrameSeconds - 1e-4);
}

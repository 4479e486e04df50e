using System.Diagnostics;
using System.Runtime.InteropServices;
using Velk.Language;
using zolm.confapi;

namespace Pip.Host;

/// <summary>Frame after frame: takes the window's events, steps the world, draws it and waits for the next frame's turn.</summary>
sealed class GameLoop : IDisposable
{
    // Unseen, the game stands still, but its connection must stay alive.
    const int UnseenFrameMilliseconds = 100;

    // Seen but not attended to, it runs as ever and is drawn seldom.
    const double UnattendedSecondsBetweenPictures = .125;

    // Where the screen's own pace holds frames back, the wait must never be what makes one late.
    const double WaitedShareOfFrame = .95;

    readonly World world;
    readonly GameWindow window;
    readonly WindowInput input;
    readonly SceneRenderer renderer;
    readonly SideBars bars = new();
    readonly PosixSignalRegistration[] signals;
    SoundDevice? sound;
    Rect surfaceInWindow;
    long drawnAt;
    bool hasShownGame;
    volatile bool isSignalled;

    public GameLoop(World world, GameWindow window)
    {
        (this.world, this.window) = (world, window);
        input = new WindowInput(world, window);
        renderer = new SceneRenderer(window.Display.Context);
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(EndOn)];
        surfaceInWindow = Screen.FitInto(window.PixelSize);
    }

    public void Run(bool endsAtFirstFrame)
    {
        var frameStart = Stopwatch.GetTimestamp();
        var isSeen = true;
        for (var isFirst = true; !isSignalled && !world.Platform.IsQuitRequested; isFirst = false)
        {
            var lastStart = frameStart;
            frameStart = Stopwatch.GetTimestamp();
            input.Pump(surfaceInWindow);
            var windowSize = window.PixelSize;
            surfaceInWindow = Screen.FitInto(windowSize);

            // What the head start has built is shown before the next step, which begins to load everything else.
            if (!isFirst)
            {
                if (sound == null) OpenTheRest();
                world.Step(Stopwatch.GetElapsedTime(lastStart, frameStart).TotalSeconds, isSeen, input.HasFocus);
                if (LanguageTextManager.GetText(LanguageKeysConst.ui_text_game_title) is { } title) window.Title = title;
            }

            world.Mixer.IsMuted = window.IsMinimized;
            isSeen = !window.IsUnseen;
            if (!isSeen)
            {
                window.WaitForEvent(UnseenFrameMilliseconds);
                continue;
            }
            var isDue = endsAtFirstFrame || Stopwatch.GetElapsedTime(drawnAt).TotalSeconds >= UnattendedSecondsBetweenPictures;
            if (window.IsAttended || isDue) Draw(windowSize);
            if (endsAtFirstFrame && DrawOrder.Current.Visuals.Count > 0)
            {
                Console.WriteLine(HostOptions.FirstFrameLine);
                return;
            }
            WaitOut(frameStart);
        }
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        renderer.Dispose();
        bars.Dispose();
        sound?.Dispose();
    }

    // Each takes longer than a frame, and the first one needn't wait for them.
    void OpenTheRest()
    {
        sound = new SoundDevice(world.Mixer);
        WindowIcon.Show(window);
    }

    // A second signal ends the process the hard way, in case the loop hangs.
    PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = !isSignalled;
        isSignalled = true;
    });

    void Draw(Vector2 windowSize)
    {
        var surface = window.Display.Begin(windowSize);
        if (hasShownGame) renderer.WarmUp(surface, surfaceInWindow.Min);
        hasShownGame = Font.Default != null;
        renderer.Draw(surface, surfaceInWindow.Min);
        bars.Draw(surface.Canvas, windowSize, surfaceInWindow);
        window.Display.Present();
        drawnAt = Stopwatch.GetTimestamp();
    }

    void WaitOut(long frameStart)
    {
        var wanted = world.Platform.TargetFrameRate;
        var seconds = Math.Max(WaitedShareOfFrame / window.RefreshRate, wanted > 0 ? WaitedShareOfFrame / wanted : 0);
        var left = seconds - Stopwatch.GetElapsedTime(frameStart).TotalSeconds;
        if (left > 0) SDL_DelayNS((ulong)(left * 1e9));
    }
}

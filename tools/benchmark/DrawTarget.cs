using Pip.Host;
using SkiaSharp;

namespace Pip.Tools;

/// <summary>What the benchmark draws on: the game's own window, or where there can be none a surface in memory.</summary>
sealed class DrawTarget : IDisposable
{
    public static readonly Vector2 Size = Screen.CanvasSize / 2;

    readonly GameWindow? window;

    public DrawTarget()
    {
        try
        {
            window = new GameWindow(drawsInSoftware: false);
        }
        catch (HostException failure)
        {
            Console.WriteLine(failure.Message);
        }
        var info = new SKImageInfo((int)Size.X, (int)Size.Y);
        Surface = Context == null ? SKSurface.Create(info) : SKSurface.Create(Context, budgeted: true, info);
    }

    public bool HasWindow => window != null;

    public GRContext? Context => window?.Display.Context;

    public SKSurface Surface { get; }

    public string Description =>
        $"{Size.X} x {Size.Y} pixels " + (window?.Display is GlDisplay gl ? $"on {gl.CardName}" : "on the processor");

    /// <summary>Returns when the pixels are there.</summary>
    public void Finish() => Context?.Flush(submit: true, synchronous: true);

    public void Dispose()
    {
        Surface.Dispose();
        window?.Dispose();
    }
}

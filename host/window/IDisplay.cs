using SkiaSharp;

namespace Pip.Host;

/// <summary>A way to bring pictures into the window.</summary>
interface IDisplay : IDisposable
{
    /// <summary>None without a graphics card.</summary>
    GRContext? Context { get; }

    /// <summary>The surface of the next frame, for a window of so many pixels.</summary>
    SKSurface Begin(Vector2 size);

    void Present();
}

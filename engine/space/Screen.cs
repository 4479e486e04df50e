namespace Pip.Engine;

/// <summary>The portrait surface that the game is drawn on. Screen points are its pixels, from its lower left corner upwards.</summary>
public static class Screen
{
    /// <summary>The surface in canvas units, whatever the window's size.</summary>
    public static Vector2 CanvasSize => new(1080, 1920);

    /// <summary>The surface in pixels.</summary>
    public static Vector2 Size => World.Current.SurfaceSize;

    public static float Width => Size.X;

    public static float Height => Size.Y;

    public static float PixelsPerCanvasUnit => Size.Y / CanvasSize.Y;

    /// <summary>Makes the surface the largest that fits a window, and answers where it lies in that window.</summary>
    public static Rect FitInto(Vector2 window)
    {
        var scale = Math.Min(window.X / CanvasSize.X, window.Y / CanvasSize.Y);
        World.Current.SurfaceSize = Vector2.Max(Vector2.Round(CanvasSize * scale), Vector2.One);
        return new Rect(Vector2.Truncate((window - Size) / 2), Size);
    }
}

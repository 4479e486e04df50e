/// <summary>Tells how large the canvas is drawn. The surface always has the canvas's shape, so width and height agree on that.</summary>
public static class ScalerMatchSetting
{
    /// <summary>Screen pixels to a canvas unit; it follows the window.</summary>
    public static float ScreenScalerSize => Screen.PixelsPerCanvasUnit;
}

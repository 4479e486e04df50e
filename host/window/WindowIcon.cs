using SkiaSharp;

namespace Pip.Host;

/// <summary>The backpack in the title bar and the task bar.</summary>
static unsafe class WindowIcon
{
    /// <summary>Without its bundle the window keeps the system's icon.</summary>
    public static void Show(GameWindow window)
    {
        var file = Path.Combine(Platform.Current.ShippedBundles, "window.assetbundle");
        var bundle = Bundle.Open(file);
        var sprite = bundle?.Load("window/icon.png") as Sprite;
        bundle?.Unload();
        if (sprite is null) return;

        var info = new SKImageInfo((int)sprite.Size.X, (int)sprite.Size.Y, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        using var bitmap = SKBitmap.Decode(sprite.Png, info);
        if (bitmap == null) return;
        var icon = SDL_CreateSurfaceFrom(
            info.Width, info.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), info.RowBytes);
        SDL_SetWindowIcon(window.Handle, icon);
        SDL_DestroySurface(icon);
    }
}

/*
 * Lets Skia draw into an SDL surface in memory, which Present stretches over the window. Begin
 * keeps that memory until the size changes.
 */
using SkiaSharp;

namespace Pip.Host;

/// <summary>Draws on the processor and copies the pixels into the window: slow, but it needs no OpenGL.</summary>
sealed unsafe class SoftwareDisplay(SDL_Window* window) : IDisplay
{
    SDL_Surface* pixels;
    SKSurface? surface;

    public GRContext? Context => null;

    public SKSurface Begin(Vector2 size)
    {
        var (width, height) = ((int)size.X, (int)size.Y);
        if (surface != null && pixels->w == width && pixels->h == height) return surface;
        Dispose();
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        if (pixels == null) throw new HostException($"There is no room for the window's pixels: {SDL_GetError()}");
        // Skia writes straight into SDL's memory, so the surface must go before the pixels do.
        return surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888), pixels->pixels, pixels->pitch);
    }

    public void Present()
    {
        // Asked for at each frame, since resizing the window makes SDL's earlier answer invalid.
        var shown = SDL_GetWindowSurface(window);
        if (shown == null) throw new HostException(SystemLibraries.WhyNoWindow(SDL_GetError()));
        // A window of 900 by 1600 gets a picture of 450 by 800, doubled here.
        SDL_BlitSurfaceScaled(pixels, null, shown, null, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        SDL_UpdateWindowSurface(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        SDL_DestroySurface(pixels);
    }
}

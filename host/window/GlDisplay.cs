/*
 * Lets Skia draw into the window's OpenGL framebuffer. AskForBuffers comes first, then the window,
 * then TryCreate, whose null sends GameWindow to the software display. Each frame is a Begin, the
 * drawing and a Present. The surface is kept from frame to frame and made anew when the size
 * changes.
 */
using SkiaSharp;

namespace Pip.Host;

/// <summary>Draws through OpenGL, straight into the window's own buffer.</summary>
sealed unsafe class GlDisplay : IDisplay
{
    const int StencilBits = 8;
    const uint Rgba8 = 0x8058;
    const uint Renderer = 0x1F01;
    /// <summary>
    /// 512 MiB, or 536,870,912 bytes, for what Skia keeps on the card for reuse.
    /// </summary>
    const long TextureBudgetBytes = 512L << 20;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;

    // This driver's swap waits for nothing, so frames would pile up in memory.
    readonly bool mustWait = SDL_GetCurrentVideoDriver() == "offscreen";

    GRBackendRenderTarget? target;
    SKSurface? surface;
    Vector2 surfaceSize;

    GlDisplay(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        Context = context;
        context.SetResourceCacheLimit(TextureBudgetBytes);
        // One swap for each refresh of the screen, where the driver allows it.
        SDL_GL_SetSwapInterval(1);
    }

    public GRContext Context { get; }

    public string? CardName => PtrToStringUTF8(((delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8))(Renderer));

    /// <summary>Call it before the window is made.</summary>
    public static void AskForBuffers()
    {
        // Begin tells Skia the same number of bits, so the two must stay equal.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
        if (!OperatingSystem.IsMacOS()) return;

        // Unasked, macOS gives the OpenGL of 2006.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
    }

    public static GlDisplay? TryCreate(SDL_Window* window)
    {
        // SDL also makes the new context current, which Skia needs when it looks up and calls the
        // functions below.
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;

        // Under X11 every name gets an address, and Skia would call those of EGL.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        // If Skia fails, the OpenGL context ends here, but the window remains the caller's to
        // destroy.
        if (functions != null && GRContext.CreateGl(functions) is { } context) return new GlDisplay(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public SKSurface Begin(Vector2 size)
    {
        if (surface != null && size == surfaceSize) return surface;
        DropSurface();
        surfaceSize = size;
        // Framebuffer 0 is the window's own. OpenGL counts its rows from the bottom, hence the
        // origin below: with another, the picture would stand on its head.
        target = new GRBackendRenderTarget((int)size.X, (int)size.Y, sampleCount: 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(Context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface ?? throw new HostException("The graphics card can't draw into the window. Try --software.");
    }

    public void Present()
    {
        // Skia holds drawing back until it is flushed, so this must come before the swap.
        Context.Flush(submit: true, synchronous: mustWait);
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        DropSurface();
        // Skia frees its objects through OpenGL, so its context goes before the one it was built
        // on, and the surface before both.
        Context.AbandonContext(releaseResources: true);
        Context.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    void DropSurface()
    {
        surface?.Dispose();
        target?.Dispose();
    }
}

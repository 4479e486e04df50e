namespace Pip.Host;

/// <summary>The one window, and the way by which pictures reach it.</summary>
sealed unsafe class GameWindow : IDisposable
{
    const float ShareOfDesktop = .9f;
    const int SmallestWidth = 180;
    const int SmallestHeight = 180;

    // Without the graphics card every pixel costs, so a higher window gets a picture of this height, stretched.
    const float MostSoftwareHeight = 800;

    readonly WaylandWatch? waylandWatch;

    public GameWindow(bool drawsInSoftware)
    {
        SDL_SetAppMetadata(Platform.ProductName, null as string, "PipAndThePack");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);

        // With this extension, a quick click that a window manager looks at and passes on arrives twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new HostException(SystemLibraries.WhyNoWindow(SDL_GetError()));

        // With nothing else to be had SDL falls back on a driver that shows nothing, and the game would run unseen.
        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" && SDL_GetHint("SDL_VIDEO_DRIVER"u8) == null)
            throw new HostException(SystemLibraries.WhyNoWindow("no display answers"));

        SystemLibraries.OutliveXErrors();
        Display = !drawsInSoftware && OpenWithGraphicsCard() is { } display ? display : OpenInSoftware();
        SDL_SetWindowMinimumSize(Handle, SmallestWidth, SmallestHeight);
        waylandWatch = WaylandWatch.Over(Handle);
    }

    public SDL_Window* Handle { get; private set; }

    public IDisplay Display { get; }

    /// <summary>Set when the graphics card was wanted and could not be had.</summary>
    public string? WhyNoGraphicsCard { get; private set; }

    public string Title
    {
        set
        {
            if (value == field) return;
            field = value;
            SDL_SetWindowTitle(Handle, value);
        }
    } = Platform.ProductName;

    /// <summary>Of the picture that is drawn for the window.</summary>
    public Vector2 PixelSize => Vector2.Max(Vector2.Round(WindowPixels * Reduction), Vector2.One);

    /// <summary>Pixels to one of the points in which the system reports the pointer.</summary>
    public float PixelDensity => (SDL_GetWindowPixelDensity(Handle) is > 0 and var density ? density : 1) * Reduction;

    public bool IsMinimized => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>It has the keyboard, or the pointer is over it.</summary>
    public bool IsAttended => Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS | SDL_WindowFlags.SDL_WINDOW_MOUSE_FOCUS);

    public bool IsUnseen => IsMinimized || Is(SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED);

    /// <summary>Frames a second of the screen that the window is on.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Handle));
            return mode != null && mode->refresh_rate >= 24 ? mode->refresh_rate : 60;
        }
    }

    Vector2 WindowPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return new Vector2(width, height);
        }
    }

    float Reduction => Display is SoftwareDisplay ? Math.Min(MostSoftwareHeight / WindowPixels.Y, 1) : 1;

    /// <summary>Sleeps until something happens or the time is up. The event stays in the queue.</summary>
    public void WaitForEvent(int milliseconds) => SDL_WaitEventTimeout(null, milliseconds);

    public void Dispose()
    {
        waylandWatch?.Dispose();
        Display.Dispose();
        SDL_DestroyWindow(Handle);
        SDL_Quit();
    }

    bool Is(SDL_WindowFlags anyOf) => (SDL_GetWindowFlags(Handle) & anyOf) != 0;

    GlDisplay? OpenWithGraphicsCard()
    {
        GlDisplay.AskForBuffers();
        Handle = Open(SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (Handle != null && GlDisplay.TryCreate(Handle) is { } display) return display;

        WhyNoGraphicsCard = SystemLibraries.WhyNoGraphicsCard(SDL_GetError());
        EngineLog.Warning($"The game is drawn without the graphics card. {WhyNoGraphicsCard}");
        if (Handle != null) SDL_DestroyWindow(Handle);
        return null;
    }

    SoftwareDisplay OpenInSoftware()
    {
        // Or SDL would try the graphics card again, behind the window's pixels.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        Handle = Open(0);
        return Handle != null ? new SoftwareDisplay(Handle) : throw new HostException(SystemLibraries.WhyNoWindow(SDL_GetError()));
    }

    static SDL_Window* Open(SDL_WindowFlags kind)
    {
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop)) desktop = new SDL_Rect { w = 1280, h = 720 };

        // A multiple of 9 by 16 leaves no bars.
        var steps = Math.Max((int)(Math.Min(desktop.w / 9f, desktop.h / 16f) * ShareOfDesktop), SmallestWidth / 9);
        var flags = kind | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        return SDL_CreateWindow(Platform.ProductName, 9 * steps, 16 * steps, flags);
    }
}

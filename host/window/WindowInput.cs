namespace Pip.Host;

/// <summary>Carries the window's events into the world's input. A finger arrives as the mouse: SDL sees to that.</summary>
sealed unsafe class WindowInput(World world, GameWindow window)
{
    Rect surface;
    Rect? textArea;

    /// <summary>A button was let go unheard. SDL takes it for held, and so will tell only of the next press's release.</summary>
    bool isReleaseMissing;

    /// <summary>
    /// Without it, the window may lie behind others: few systems tell. On one that says nothing of the focus either, it is always there.
    /// </summary>
    public bool HasFocus { get; private set; } = true;

    static bool IsButtonHeld => (SDL_GetMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    static bool IsButtonDown => (SDL_GetGlobalMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    /// <param name="surfaceInWindow">Where the player last saw the surface, in the window's pixels.</param>
    public void Pump(Rect surfaceInWindow)
    {
        surface = surfaceInWindow;
        FollowTextArea();
        SDL_Event next;
        while (SDL_PollEvent(&next)) Handle(next);
    }

    void Handle(SDL_Event happened)
    {
        var input = world.Input;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                world.Platform.Quit();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(ToScreen(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                HasFocus = true;
                input.PressPointer(ToScreen(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                if (isReleaseMissing) input.PressPointer(ToScreen(happened.button.x, happened.button.y));
                isReleaseMissing = false;
                input.ReleasePointer(ToScreen(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when !IsButtonHeld:
                input.MovePointer(-Vector2.One);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                isReleaseMissing = IsButtonHeld && !IsButtonDown;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                HasFocus = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                HasFocus = false;
                input.LosePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(happened.key.key) is { } key:
                input.PressKey(key, ModifiersOf(happened.key.mod));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                input.Compose(happened.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>Switches the system's text input on while a field has the focus, with the input method's list beside it.</summary>
    void FollowTextArea()
    {
        var toPoints = new Matrix3x2(1, 0, 0, -1, surface.Min.X, surface.Max.Y) * Matrix3x2.CreateScale(1 / window.PixelDensity);
        var wanted = world.Input.TextArea?.Transformed(toPoints);
        if (wanted == textArea) return;
        if (wanted is { } area)
        {
            var points = new SDL_Rect { x = (int)area.Min.X, y = (int)area.Min.Y, w = (int)area.Width, h = (int)area.Height };
            SDL_SetTextInputArea(window.Handle, &points, 0);
            if (textArea == null) SDL_StartTextInput(window.Handle);
        }
        else
        {
            SDL_StopTextInput(window.Handle);
        }
        textArea = wanted;
    }

    Vector2 ToScreen(float x, float y) => new(x * window.PixelDensity - surface.Min.X, surface.Max.Y - y * window.PixelDensity);

    static KeyModifiers ModifiersOf(SDL_Keymod held)
    {
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0) | ((held & command) != 0 ? KeyModifiers.Command : 0);
    }

    static Key? KeyOf(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_F4 => Key.F4,
        _ => null,
    };
}

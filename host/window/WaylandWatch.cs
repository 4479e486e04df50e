using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Pip.Host;

/// <summary>
/// Ends the program once its Wayland desktop has gone, as at the end of a session: SDL would wait for the next frame for ever, and the
/// data folder would stay locked. By then all progress is saved.
/// </summary>
sealed unsafe class WaylandWatch : IDisposable
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    readonly delegate* unmanaged<nint, int> errorOf;
    readonly nint connection;
    readonly Timer timer;
    bool hasGone;

    WaylandWatch(nint connection, nint library)
    {
        this.connection = connection;
        errorOf = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(library, "wl_display_get_error");
        timer = new Timer(_ => Look(), null, Pause, Pause);
    }

    /// <summary>None on any other desktop.</summary>
    public static WaylandWatch? Over(SDL_Window* window)
    {
        var connection = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
        return connection != 0 && NativeLibrary.TryLoad("libwayland-client.so.0", out var library) ? new(connection, library) : null;
    }

    public void Dispose()
    {
        // The connection is closed next, so a look that is under way must end first.
        using var ended = new ManualResetEvent(false);
        if (timer.Dispose(ended)) ended.WaitOne();
    }

    void Look()
    {
        if (errorOf(connection) == 0) return;

        // A game that isn't stuck is told by SDL, and ends by itself until the next look.
        if (hasGone) Process.GetCurrentProcess().Kill();
        hasGone = true;
    }
}

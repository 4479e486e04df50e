/*
 * Turns a failure to open the window or OpenGL into a message that the player can act on. It tries
 * to load the libraries that the failed step needs and names the Debian packages of those that
 * don't load; if none is missing, general advice may follow instead. GameWindow puts these texts
 * into its exceptions and its warning, and calls OutliveXErrors once SDL has started, before it
 * makes a window.
 */
using System.Runtime.InteropServices;

namespace Pip.Host;

/// <summary>Tells which of the system's libraries is missing, and the command that installs it.</summary>
static unsafe class SystemLibraries
{
    const string DisplayAdvice = " Start the game from a desktop, or under xvfb-run (sudo apt-get install xvfb).";
    const string DriverAdvice = " A driver comes with: sudo apt-get install libgl1-mesa-dri";

    static readonly (string File, string Packages)[] ForX11 = [("libX11.so.6", "libx11-6"), ("libXext.so.6", "libxext6")];

    static readonly (string File, string Packages)[] ForWayland =
    [
        ("libwayland-egl.so.1", "libwayland-egl1"),
        ("libwayland-cursor.so.0", "libwayland-cursor0"),
        ("libxkbcommon.so.0", "libxkbcommon0"),
    ];

    static readonly (string File, string Packages)[] ForGraphicsCard = [("libGL.so.1", "libgl1 libgl1-mesa-dri")];

    public static string WhyNoWindow(string? error)
    {
        var hasDisplay = !OperatingSystem.IsLinux() || IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY");
        // Wayland's libraries are looked for only if its variable stands alone: with both set, or
        // neither, it is X11's.
        var needed = IsSet("WAYLAND_DISPLAY") && !IsSet("DISPLAY") ? ForWayland : ForX11;
        // A missing library goes before the advice on displays, so the player gets one remedy at a
        // time.
        var advice = Missing(needed) ?? (hasDisplay ? "" : DisplayAdvice);
        return $"The window can't be opened: {error}.{advice}";
    }

    public static string WhyNoGraphicsCard(string? error)
    {
        var advice = Missing(ForGraphicsCard) ?? (OperatingSystem.IsLinux() ? DriverAdvice : "");
        return $"OpenGL: {error}.{advice}";
    }

    /// <summary>Where no driver is installed, OpenGL fails by an X error, and the X library would end the process for it.</summary>
    public static void OutliveXErrors()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libX11.so.6", out var x11)) return;
        // Xlib keeps one handler for the whole process, so this one also covers the errors that
        // SDL and the driver cause.
        var setHandler = (delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)NativeLibrary.GetExport(x11, "XSetErrorHandler");
        setHandler(&Ignore);

        [UnmanagedCallersOnly]
        static int Ignore(nint display, nint error) => 0;
    }

    static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    static string? Missing((string File, string Packages)[] needed)
    {
        // Loading is the test, so a file that is there but can't be loaded counts as missing, too.
        // Off Linux nothing is tried and the answer is null.
        var missing = needed.Where(library => OperatingSystem.IsLinux() && !NativeLibrary.TryLoad(library.File, out _)).ToList();
        if (missing.Count == 0) return null;
        var (files, packages) = (missing.Select(library => library.File), missing.Select(library => library.Packages));
        // The space in front joins it to the caller's full stop. With both of X11's gone, it ends
        // in "install libx11-6 libxext6".
        return $" Missing: {string.Join(", ", files)}. On Debian and Ubuntu: sudo apt-get install {string.Join(' ', packages)}";
    }
}

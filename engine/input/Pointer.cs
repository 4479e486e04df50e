namespace Pip.Engine;

/// <summary>The one pointer, mouse or finger, whatever it is over.</summary>
public static class Pointer
{
    /// <summary>In screen points.</summary>
    public static Vector2 Position => Router.Position;

    /// <summary>In this frame.</summary>
    public static bool WentDown => Router.WentDown;

    public static bool IsHeld => Router.IsHeld;

    /// <summary>The press that is held will end without a click.</summary>
    public static bool IsPressSpent => Router.IsPressSpent;

    /// <summary>Whether a press there would count now for what lies there.</summary>
    public static bool WouldCount(Vector2 screen) => Router.Clicks.WouldCount(screen, HitTest.At(screen).Control);

    /// <summary>When the clicks began of which the last one has gone on in its place without a pause.</summary>
    public static float RunBeginning => Router.Clicks.Beginning;

    /// <summary>In this frame.</summary>
    public static bool WentUp => Router.WentUp;

    /// <summary>True from the begin of a drag until its end has been told.</summary>
    public static bool IsDragging => Router.IsDragging;

    static PointerRouter Router => World.Current.Input.Pointer;
}

namespace Pip.Engine;

/// <summary>What takes the pointer at some point, and the camera that sees it; both are none where nothing does.</summary>
public readonly record struct Hit(Transform? Target, Camera? Camera)
{
    /// <summary>The object that would hear a press there.</summary>
    public Transform? Control => Receivers<IPressHandler>.Nearest(Target);
}

public static class HitTest
{
    /// <summary>The topmost thing that takes the pointer at a screen point, in the order in which things are drawn.</summary>
    public static Hit At(Vector2 screen)
    {
        // The margin of a small control wins over what lies under it, but not over the face of another small control.
        Hit? margin = null;
        var ordered = DrawOrder.Current.Refresh();
        for (var i = ordered.Length - 1; i >= 0; i--)
        {
            var (component, _, transform, scope, _) = ordered[i];
            if (component is not ITouchArea { TakesPointer: true } area || !scope.TakesPointer || !scope.Clip.Contains(screen)) continue;
            var toScreen = scope.ToScreen(transform);
            if (!Matrix3x2.Invert(toScreen, out var toLocal)) continue;

            var hit = new Hit(transform, scope.Camera);
            var local = Vector2.Transform(screen, toLocal);
            var widened = (area as TouchArea)?.Widened(toScreen);
            if (area.Contains(local)) return widened == null ? margin ?? hit : hit;
            if (widened?.Contains(local) == true) margin ??= hit;
        }
        return margin ?? default;
    }
}

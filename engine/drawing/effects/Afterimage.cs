namespace Pip.Engine;

/// <summary>Shows a window that has just been closed a moment longer, while it fades. It can't be touched, or found in the scene.</summary>
public sealed class Afterimage : Component
{
    const float Seconds = .15f;

    CanvasGroup fade = null!;
    Transform window = null!;
    DrawStep[] seen = [];
    int shadesBefore;

    /// <summary>How the draw order went through the window when it was last seen. Its shade goes at once if a new one has come.</summary>
    internal IEnumerable<DrawStep> Steps => CountShades() < shadesBefore ? seen : seen.Where(step => step.Component is not Backdrop);

    /// <summary>
    /// To be said just before the window is destroyed or hidden. Without a <see cref="Backdrop"/> it is no window, but a screen that gives
    /// way to another.
    /// </summary>
    public static void Leave(SceneObject closing)
    {
        var window = closing.Transform;
        if (!closing.ActiveInHierarchy || window.Parent is not { } parent || closing.GetComponentInChildren<Backdrop>() == null) return;

        // It covers the parent exactly, so that all stays where it was.
        var place = new SceneObject(nameof(Afterimage), parent);
        (place.Transform.AnchorMin, place.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        (place.Transform.SizeDelta, place.Transform.Pivot) = (Vector2.Zero, parent.Pivot);
        place.Transform.SiblingIndex = window.SiblingIndex;

        var trace = place.AddComponent<Afterimage>();
        trace.fade = place.AddComponent<CanvasGroup>();
        trace.fade.TakesPointer = false;
        (trace.window, trace.shadesBefore) = (window, trace.CountShades());
        trace.seen = [.. DrawBranch.StepsOf(window).ToArray().Where(step => step.Kind != DrawStep.Kinds.TouchArea)];
        place.Transform.NoteChangeOfDrawing();
        window.Remains = place.Transform;
    }

    protected override void OnDestroy() => window.Remains = null;

    protected override void OnUpdate()
    {
        fade.Alpha -= Time.SeenDeltaTime / Seconds;
        if (fade.Alpha <= 0) SceneObject.Destroy();
    }

    int CountShades() => Transform.Root.GetComponentsInChildren<Backdrop>().Count(shade => shade.IsRunning);
}

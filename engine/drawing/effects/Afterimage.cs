namespace Pip.Engine;

/// <summary>Shows something that has been destroyed a moment longer, while it fades. It can't be touched, or found in the scene.</summary>
public sealed class Afterimage : Component
{
    const float Seconds = .15f;

    CanvasGroup fade = null!;
    Transform shown = null!;

    /// <summary>How the draw order went through it when it was last seen.</summary>
    internal DrawStep[] Steps { get; private set; } = [];

    /// <summary>To be said in the frame in which it is destroyed, while it is still there.</summary>
    public static void Leave(SceneObject destroyed)
    {
        var shown = destroyed.Transform;
        var place = new SceneObject(nameof(Afterimage), shown.Parent);

        // It covers the parent exactly, so that all stays where it was.
        (place.Transform.AnchorMin, place.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        (place.Transform.SizeDelta, place.Transform.Pivot) = (Vector2.Zero, shown.Parent?.Pivot ?? new Vector2(.5f));
        place.Transform.SiblingIndex = shown.SiblingIndex;
        var trace = place.AddComponent<Afterimage>();
        trace.fade = place.AddComponent<CanvasGroup>();
        trace.fade.TakesPointer = false;
        trace.shown = shown;
        trace.Steps = [.. DrawBranch.StepsOf(shown).ToArray().Where(step => step.Kind != DrawStep.Kinds.TouchArea)];
        place.Transform.NoteChangeOfDrawing();
        shown.Remains = place.Transform;
    }

    // Nothing else would let go of what it shows.
    protected override void OnDestroy() => (Steps, shown.Remains) = ([], null);

    protected override void OnUpdate()
    {
        fade.Alpha -= Time.SeenDeltaTime / Seconds;
        if (fade.Alpha <= 0) SceneObject.Destroy();
    }
}

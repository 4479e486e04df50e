using System.Runtime.InteropServices;
using static Pip.Engine.DrawStep;

namespace Pip.Engine;

/// <summary>
/// What the draw order needs of one object and all below it, kept until something there changes. It lies in one row,
/// because a walk from object to object spends most of its time waiting for memory.
/// </summary>
sealed class DrawBranch(Transform owner)
{
    readonly List<DrawStep> steps = [];

    public bool IsStale { get; set; } = true;

    public static ReadOnlySpan<DrawStep> StepsOf(Transform transform)
    {
        var branch = transform.DrawBranch ??= new DrawBranch(transform);
        if (branch.IsStale) branch.Refresh();
        return CollectionsMarshal.AsSpan(branch.steps);
    }

    void Refresh()
    {
        IsStale = false;
        steps.Clear();
        if (!owner.SceneObject.ActiveInHierarchy) return;

        var hasEntered = false;
        if (owner.SceneObject.OwnLayer is { } layer) Set(new DrawStep(Kinds.Layer) { Layer = (byte)layer });
        Visual? firstVisual = null;
        foreach (var component in owner.SceneObject.ComponentList)
        {
            if (component is not { MattersToDrawOrder: true, IsRunning: true }) continue;
            if (component is Visual visual) firstVisual ??= visual;
            else if (component is CanvasGroup or RectClip) Set(new DrawStep(Kinds.Scope, component));
            else if (component is Canvas) Set(new DrawStep(Kinds.Canvas, component));
            else if (component is DepthGroup) Set(new DrawStep(Kinds.DepthGroup, component));
        }
        foreach (var component in owner.SceneObject.ComponentList)
        {
            if (component is { MattersToDrawOrder: true, IsRunning: true } and (Visual or ITouchArea))
                steps.Add(Showing(component, component as Visual ?? firstVisual));
        }

        if (owner.SceneObject.GetComponent<Afterimage>() is { } trace) steps.AddRange(trace.Steps);

        // A child's mask reaches all children.
        foreach (var child in owner.ChildList)
            if (child.RunningMask is { } mask) Set(new DrawStep(Kinds.Mask, mask));
        foreach (var child in owner.ChildList) steps.AddRange(StepsOf(child));
        if (hasEntered) steps.Add(new DrawStep(Kinds.Leave));

        void Set(in DrawStep setting)
        {
            if (!hasEntered) steps.Add(new DrawStep(Kinds.Enter));
            hasEntered = true;
            steps.Add(setting);
        }
    }
}

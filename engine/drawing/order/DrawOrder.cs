using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Pip.Engine.DrawStep;

namespace Pip.Engine;

/// <summary>One place in the order. It repeats what the component knows, which saves each frame two steps through the heap.</summary>
readonly record struct DrawEntry(Component Component, Visual? Visual, Transform Transform, DrawScope Scope, bool IsImage);

/// <summary>
/// All that is drawn or can be touched, from the back to the front: by camera depth, sorting layer, order number, depth group and place
/// in the hierarchy. The list is made anew only when it is asked for after a change.
/// </summary>
public sealed class DrawOrder
{
    readonly List<DrawEntry> entries = [];
    readonly List<DrawEntry> found = [];
    readonly List<Run> runs = [];
    readonly List<DrawScope> scopes = [];
    int scopesInUse;
    int version = -1;
    int covered;

    public static DrawOrder Current => World.Current.DrawOrder;

    /// <summary>The visuals from the back to the front.</summary>
    public List<Visual> Visuals => [.. Refresh().ToArray().Select(entry => entry.Visual).OfType<Visual>()];

    /// <summary>The entries that were last found worth drawing.</summary>
    internal ReadOnlySpan<DrawEntry> Uncovered => CollectionsMarshal.AsSpan(entries)[Math.Min(covered, entries.Count)..];

    /// <summary>A label has come since the last drawing.</summary>
    internal bool HasNewLabels { get; set; }

    /// <summary>The running depth groups.</summary>
    internal List<DepthGroup> DepthGroups { get; } = [];

    internal static bool Minds(Component component) =>
        component is Visual or ITouchArea or CanvasGroup or RectClip or Canvas or DepthGroup or Afterimage;

    internal ReadOnlySpan<DrawEntry> Refresh()
    {
        if (DepthGroup.Sort(DepthGroups) || version != World.Current.OrderVersion) Rebuild(World.Current);
        for (var i = 0; i < scopesInUse; i++) scopes[i].Refresh();
        return CollectionsMarshal.AsSpan(entries);
    }

    /// <summary>The entries from the frontmost image on that covers the whole screen.</summary>
    internal ReadOnlySpan<DrawEntry> RefreshUncovered()
    {
        var all = Refresh();
        covered = Math.Max(all.Length - 1, 0);
        while (covered > 0 && !(all[covered].IsImage && CoversScreen(all[covered]))) covered--;
        return Uncovered;
    }

    static bool CoversScreen(in DrawEntry entry)
    {
        if (entry.Scope.Alpha < 1 || !((Image)entry.Component).IsOpaque) return false;
        var toScreen = entry.Scope.ToScreen(entry.Transform);
        var shown = entry.Transform.Rect.Transformed(toScreen).Intersection(entry.Scope.Clip);

        // Less than half a pixel reaches no pixel's middle.
        return toScreen is { M12: 0, M21: 0 } && Vector2.GreaterThanAll(shown.Size, Screen.Size - new Vector2(.4f));
    }

    void Rebuild(World world)
    {
        version = world.OrderVersion;
        entries.Clear();
        found.Clear();
        runs.Clear();
        var scopesBefore = scopesInUse;
        scopesInUse = 0;
        if (world.Cameras.Count == 0) return;

        // One walk serves all cameras: each object goes to the one that sees its layer.
        var camera = Camera.Seeing(layer: 0);
        var top = new Inherited(NewScope(null, camera ?? world.Cameras[0])) { IsSeen = camera is not null };
        foreach (var root in world.RootList) Collect(DrawBranch.StepsOf(root), top);
        runs.Sort();
        foreach (var run in runs) entries.AddRange(CollectionsMarshal.AsSpan(found).Slice(run.Start, run.Count));
        for (var i = scopesInUse; i < scopesBefore; i++) scopes[i].Forget();
    }

    /// <summary>Follows the steps until one leaves, and answers those after it.</summary>
    ReadOnlySpan<DrawStep> Collect(ReadOnlySpan<DrawStep> steps, Inherited state)
    {
        while (!steps.IsEmpty)
        {
            ref readonly var step = ref steps[0];
            steps = steps[1..];
            switch (step.Kind)
            {
                case Kinds.Enter: steps = Collect(steps, state); break;
                case Kinds.Leave: return steps;
                case Kinds.Layer: Watch(Camera.Seeing(step.Layer), ref state); break;
                case Kinds.Scope: state.Scope = NewScope(state.Scope, step.Component!); break;
                case Kinds.Canvas: state.Enter((Canvas)step.Component!); break;
                case Kinds.DepthGroup: state.DepthRank = ((DepthGroup)step.Component!).Rank; break;
                case Kinds.Mask: state.Mask = (SpriteMask)step.Component!; break;
                default: Add(step, state); break;
            }
        }
        return steps;
    }

    void Watch(Camera? camera, ref Inherited state)
    {
        state.IsSeen = camera is not null;
        if (camera is not null && !ReferenceEquals(camera, state.Scope.Camera)) state.Scope = NewScope(state.Scope, camera);
    }

    void Add(in DrawStep step, in Inherited state)
    {
        if (!state.IsSeen) return;
        var scope = state.Scope;
        if (step.Kind == Kinds.Masked)
        {
            var newest = scopes[scopesInUse - 1];
            if (state.Mask is { } mask) scope = newest.IsFor(scope, mask) ? newest : NewScope(scope, mask);
            else if (!scope.IsClipped) return;
        }

        long layer = (int)(step.SortingLayer ?? state.Layer);
        var band = ((long)scope.Camera.Depth << 40) + (layer << 33) + (step.SortingOrder ?? state.Order);
        if (runs is [.., var last] && last.Band == band && last.DepthRank == state.DepthRank) CollectionsMarshal.AsSpan(runs)[^1].Count++;
        else runs.Add(new Run(band, state.DepthRank, found.Count, Count: 1));

        // A checked cast would fetch the component from memory, only to learn what the step says.
        var visual = step.Kind == Kinds.TouchArea ? null : Unsafe.As<Visual>(step.Component);
        found.Add(new DrawEntry(step.Component!, visual, step.Transform!, scope, step.Kind == Kinds.Image));
    }

    DrawScope NewScope(DrawScope? outer, Component source)
    {
        if (scopesInUse == scopes.Count) scopes.Add(new DrawScope());
        scopes[scopesInUse].Reset(outer, source);
        return scopes[scopesInUse++];
    }

    /// <summary>Entries that follow each other in the hierarchy and stay together in the order.</summary>
    record struct Run(long Band, int DepthRank, int Start, int Count) : IComparable<Run>
    {
        public readonly int CompareTo(Run other) =>
            Band != other.Band ? Band.CompareTo(other.Band)
            : DepthRank != other.DepthRank ? DepthRank - other.DepthRank
            : Start - other.Start;
    }

    /// <summary>What an object takes over from those above it.</summary>
    struct Inherited(DrawScope scope)
    {
        public DrawScope Scope = scope;
        public SpriteMask? Mask;
        public SortingLayer Layer;
        public int Order;
        public int DepthRank;
        public bool IsSeen;
        bool isInsideCanvas;

        public void Enter(Canvas canvas)
        {
            if (!isInsideCanvas || canvas.OverrideSorting) (Layer, Order) = (canvas.SortingLayer, canvas.SortingOrder);
            isInsideCanvas = true;
        }
    }
}

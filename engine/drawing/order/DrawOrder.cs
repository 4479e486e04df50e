using System.Runtime.InteropServices;

namespace Pip.Engine;

/// <summary>One place in the order. It repeats what the component knows, which saves each frame two steps through the heap.</summary>
readonly record struct DrawEntry(Component Component, Visual? Visual, Transform Transform, DrawScope Scope)
{
    public bool IsImage { get; } = Visual is Image;
}

/// <summary>
/// All that is drawn or can be touched, from the back to the front: by camera depth, sorting layer, order number, depth group and place
/// in the hierarchy. The list is made anew only when it is asked for after a change.
/// </summary>
public sealed class DrawOrder
{
    readonly List<DrawEntry> entries = [];
    readonly List<Int128> keys = [];
    readonly List<DrawScope> scopes = [];
    int scopesInUse;
    int version = -1;
    int covered;

    public static DrawOrder Current => World.Current.DrawOrder;

    /// <summary>The visuals from the back to the front.</summary>
    public List<Visual> Visuals => [.. Refresh().ToArray().Select(entry => entry.Visual).OfType<Visual>()];

    /// <summary>The entries that were last found worth drawing.</summary>
    internal ReadOnlySpan<DrawEntry> Uncovered => CollectionsMarshal.AsSpan(entries)[Math.Min(covered, entries.Count)..];

    /// <summary>The running depth groups.</summary>
    internal List<DepthGroup> DepthGroups { get; } = [];

    internal static bool Minds(Component component) => component is Visual or ITouchArea or CanvasGroup or RectClip or Canvas or DepthGroup;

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
        keys.Clear();
        scopesInUse = 0;
        if (world.Cameras.Count == 0) return;

        // One walk serves all cameras: each object goes to the one that sees its layer.
        var camera = Camera.Seeing(layer: 0);
        var top = new Inherited(NewScope(null, camera ?? world.Cameras[0])) { IsSeen = camera is not null };
        foreach (var root in world.RootList) Collect(DrawBranch.Of(root), top);
        Sort();
    }

    void Sort()
    {
        var all = CollectionsMarshal.AsSpan(keys);
        var sorted = 1;
        while (sorted < all.Length && all[sorted - 1] < all[sorted]) sorted++;
        if (sorted < all.Length) all.Sort(CollectionsMarshal.AsSpan(entries));
    }

    void Collect(DrawBranch branch, Inherited state)
    {
        if (branch.Layer is { } layer)
        {
            var camera = Camera.Seeing(layer);
            state.IsSeen = camera is not null;
            if (camera is not null && !ReferenceEquals(camera, state.Scope.Camera)) state.Scope = NewScope(state.Scope, camera);
        }

        Visual? firstVisual = null;
        foreach (var component in branch.Parts)
        {
            if (component is Visual visual) firstVisual ??= visual;
            else if (component is CanvasGroup or RectClip) state.Scope = NewScope(state.Scope, component);
            else if (component is Canvas canvas) state.Enter(canvas);
            else if (component is DepthGroup group) state.DepthRank = group.Rank;
        }
        foreach (var component in branch.Parts)
            if (state.IsSeen && component is Visual or ITouchArea) Add(component, component as Visual ?? firstVisual, state);

        state.Mask = branch.Mask ?? state.Mask;
        foreach (var child in branch.Children) Collect(child, state);
    }

    void Add(Component component, Visual? orderOf, in Inherited state)
    {
        var scope = state.Scope;
        if (component is SpriteRenderer { InsideMaskOnly: true })
        {
            var newest = scopes[scopesInUse - 1];
            if (state.Mask is { } mask) scope = newest.IsFor(scope, mask) ? newest : NewScope(scope, mask);
            else if (!scope.IsClipped) return;
        }

        long layer = (int)(orderOf?.SortingLayer ?? state.Layer);
        long order = orderOf?.SortingOrder ?? state.Order;
        var band = ((long)scope.Camera.Depth << 40) + (layer << 33) + order;
        keys.Add(new Int128((ulong)band, (ulong)state.DepthRank << 32 | (uint)entries.Count));
        entries.Add(new DrawEntry(component, component as Visual, component.Transform, scope));
    }

    DrawScope NewScope(DrawScope? outer, Component source)
    {
        if (scopesInUse == scopes.Count) scopes.Add(new DrawScope());
        scopes[scopesInUse].Reset(outer, source);
        return scopes[scopesInUse++];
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

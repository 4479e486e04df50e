using System.Runtime.InteropServices;

namespace Pip.Engine;

/// <summary>One place in the order. It repeats what the component knows, which saves each frame two steps through the heap.</summary>
readonly record struct DrawEntry(Component Component, Visual? Visual, Transform Transform, DrawScope Scope);

/// <summary>
/// All that is drawn or can be touched, from the back to the front: by camera depth, sorting layer, order number and place in the
/// hierarchy. The list is made anew only when it is asked for after a change.
/// </summary>
public sealed class DrawOrder
{
    readonly List<DrawEntry> entries = [];
    readonly List<long> keys = [];
    readonly List<DrawScope> scopes = [];
    readonly List<Camera> cameras = [];
    int scopesInUse;
    int version = -1;

    public static DrawOrder Current => World.Current.DrawOrder;

    /// <summary>The visuals from the back to the front.</summary>
    public List<Visual> Visuals => [.. Refresh().ToArray().Select(entry => entry.Visual).OfType<Visual>()];

    /// <summary>As they were last refreshed.</summary>
    internal ReadOnlySpan<DrawEntry> Entries => CollectionsMarshal.AsSpan(entries);

    /// <summary>The running masks.</summary>
    internal List<SpriteMask> Masks { get; } = [];

    internal ReadOnlySpan<DrawEntry> Refresh()
    {
        if (version != World.Current.OrderVersion) Rebuild(World.Current);
        for (var i = 0; i < scopesInUse; i++) scopes[i].Refresh();
        return Entries;
    }

    void Rebuild(World world)
    {
        version = world.OrderVersion;
        entries.Clear();
        keys.Clear();
        scopesInUse = 0;
        cameras.Clear();
        cameras.AddRange(world.Cameras);
        cameras.Sort(static (a, b) => (a.Depth, a.InstanceId).CompareTo((b.Depth, b.InstanceId)));

        var first = 0;
        for (var i = 0; i < cameras.Count; i++)
        {
            var top = new Inherited(NewScope(null, cameras[i]));
            foreach (var root in world.RootList) Collect(root, top);
            if (i + 1 < cameras.Count && cameras[i + 1].Depth == cameras[i].Depth) continue;
            SortFrom(first);
            first = entries.Count;
        }
    }

    void SortFrom(int first)
    {
        var added = CollectionsMarshal.AsSpan(keys)[first..];
        var sorted = 1;
        while (sorted < added.Length && added[sorted - 1] < added[sorted]) sorted++;
        if (sorted < added.Length) added.Sort(CollectionsMarshal.AsSpan(entries)[first..]);
    }

    void Collect(Transform node, Inherited state)
    {
        var target = node.SceneObject;
        if (!target.ActiveInHierarchy) return;

        Visual? firstVisual = null;
        foreach (var component in target.ComponentList)
        {
            if (!component.IsRunning) continue;
            if (component is Visual visual) firstVisual ??= visual;
            else if (component is CanvasGroup or RectClip) state.Scope = NewScope(state.Scope, component);
            else if (component is Canvas canvas) state.Enter(canvas);
        }

        if ((state.Scope.Camera.LayerMask >> target.Layer & 1) != 0)
        {
            foreach (var component in target.ComponentList)
                if (component.IsRunning && component is Visual or ITouchArea) Add(component, component as Visual ?? firstVisual, state);
        }

        if (node.ChildList.Count == 0) return;
        foreach (var mask in Masks)
            if (ReferenceEquals(mask.Transform.Parent, node)) state.Mask = mask;
        foreach (var child in node.ChildList) Collect(child, state);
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
        keys.Add((layer << 56) + (order << 24) + entries.Count);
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
        bool isInsideCanvas;

        public void Enter(Canvas canvas)
        {
            if (!isInsideCanvas || canvas.OverrideSorting) (Layer, Order) = (canvas.SortingLayer, canvas.SortingOrder);
            isInsideCanvas = true;
        }
    }
}

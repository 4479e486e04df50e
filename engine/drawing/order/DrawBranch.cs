namespace Pip.Engine;

/// <summary>
/// What the draw order needs of one object, kept until something at or below it changes. Most objects of a battle only mark a place
/// or hold others, and a walk over the branches passes them by.
/// </summary>
sealed class DrawBranch(Transform owner)
{
    public bool IsStale { get; set; } = true;

    /// <summary>The running components that are drawn or touched, or that fade, clip or order what is.</summary>
    public List<Component> Parts { get; } = [];

    /// <summary>The nearest branches below that add anything of their own.</summary>
    public List<DrawBranch> Children { get; } = [];

    /// <summary>The object's own, if it names one.</summary>
    public int? Layer { get; private set; }

    /// <summary>A child's mask, which reaches all children.</summary>
    public SpriteMask? Mask { get; private set; }

    public static DrawBranch Of(Transform transform)
    {
        var branch = transform.DrawBranch ??= new DrawBranch(transform);
        if (branch.IsStale) branch.Refresh();
        return branch;
    }

    void Refresh()
    {
        (IsStale, Layer, Mask) = (false, owner.SceneObject.OwnLayer, null);
        Parts.Clear();
        Children.Clear();
        if (!owner.SceneObject.ActiveInHierarchy) return;

        foreach (var component in owner.SceneObject.ComponentList)
            if (component is { MattersToDrawOrder: true, IsRunning: true }) Parts.Add(component);
        foreach (var child in owner.ChildList)
        {
            Mask = child.RunningMask ?? Mask;
            var branch = Of(child);
            if (branch is { Parts: [], Layer: null, Mask: null }) Children.AddRange(branch.Children);
            else Children.Add(branch);
        }
    }
}

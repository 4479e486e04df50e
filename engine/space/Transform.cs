namespace Pip.Engine;

/// <summary>An object's place in the tree. Its placement and its rectangle stand in the two files beside this one.</summary>
public sealed partial class Transform : Component
{
    internal Transform() { }

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    public IReadOnlyList<Transform> Children => ChildList;

    public int ChildCount => ChildList.Count;

    /// <summary>The place among the parent's children: later ones are drawn on top and laid out last.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            NoteChangeOfDrawing();
        }
    }

    internal List<Transform> ChildList { get; } = [];

    /// <summary>Saves the draw order a search through the components of every object.</summary>
    internal SpriteMask? RunningMask { get; set; }

    /// <summary>Saves each collider the same search in every step.</summary>
    internal ContactSpace? ContactSpace { get; set; }

    internal DrawBranch? DrawBranch { get; set; }

    /// <summary>Where it counts as lying after its destruction, for as long as it is still seen.</summary>
    internal Transform? Remains { get; set; }

    bool IsStillSeen => Remains != null || Parent is { IsStillSeen: true };

    /// <summary>Stands at the top of the scene, unlike the top of a template.</summary>
    internal bool IsRoot { get; private set; }

    List<Transform>? Siblings => Parent?.ChildList ?? (IsRoot ? World.Current.RootList : null);

    public Transform GetChild(int index) => ChildList[index];

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>True for the other transform itself and for everything below it.</summary>
    public bool IsWithin(Transform other) => ReferenceEquals(this, other) || (Parent?.IsWithin(other) ?? false);

    /// <summary>Finds a child by its name, or by a path of names; active or not.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/')) at = at?.ChildList.Find(child => child.Name == name);
        return at.OrNull();
    }

    /// <summary>Makes this the last child of a parent, or a root of the scene. Under a destroyed parent it is destroyed, too.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlacement)
    {
        if (SceneObject.IsDying || (ReferenceEquals(parent, Parent) && Siblings != null)) return;
        if (parent is { SceneObject.IsDying: true })
        {
            SceneObject.DestroyNow();
            return;
        }
        if (parent != null && parent.IsWithin(this)) throw new InvalidOperationException($"{SceneObject.Path} can't go below itself.");

        var (position, angles, scale, size) = keepWorldPlacement ? (Position, Angles, WorldScale, Size) : default;
        Attach(parent, inScene: true);
        if (keepWorldPlacement) (Size, Position, Angles, WorldScale) = (size, position, angles, scale);
        Activation.Refresh(SceneObject);
    }

    /// <summary>An object can't be without its transform, so they go together.</summary>
    public override void DestroyNow() => SceneObject.DestroyNow();

    /// <summary>Relinks the tree without running any hook.</summary>
    internal void Attach(Transform? parent, bool inScene)
    {
        NoteChangeOfDrawing();
        Siblings?.Remove(this);
        Parent = parent;
        parent?.hasHadChildren = true;
        IsRoot = parent is null && inScene;
        Siblings?.Add(this);
        NoteChangeOfDrawing();
        Invalidate();
    }

    /// <summary>Takes a destroyed object out of the tree.</summary>
    internal void Detach()
    {
        var above = Parent;
        Attach(null, inScene: false);
        Parent = Remains ?? (above is { IsStillSeen: true } ? above : null);
    }

    /// <summary>What is drawn here, or its place in the tree, has changed.</summary>
    internal void NoteChangeOfDrawing()
    {
        for (var at = this; at is not null; at = at.Parent) at.DrawBranch?.IsStale = true;
        if (SceneObject.ActiveInHierarchy) World.Current.OrderVersion++;
    }
}

namespace Pip.Engine;

/// <summary>A named node of the scene that carries components. The objects of a template are dormant: they never become active.</summary>
public sealed class SceneObject : SceneMember
{
    Stack<SceneObject>? preparedCopies;

    /// <summary>Makes an empty active object in the scene.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, null, inScene: false) =>
        Transform.SetParent(parent, keepWorldPlacement: false);

    internal SceneObject(string name, Transform? parent, bool inScene)
    {
        Name = name;
        Transform = new Transform();
        Attach(Transform);
        Transform.Attach(parent, inScene);
    }

    public Transform Transform { get; }

    public string Tag { get; set; } = "";

    /// <summary>From 0 to 31; decides which camera draws the object. Until it is set, it is the parent's.</summary>
    public int Layer
    {
        get => OwnLayer ?? Transform.Parent?.SceneObject.Layer ?? 0;
        set
        {
            OwnLayer = value;
            Transform.NoteChangeOfDrawing();
        }
    }

    public bool ActiveSelf { get; internal set; } = true;

    /// <summary>Active itself and with all its parents.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>The names from the root down to this object, joined by "/".</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{Name}" : Name;

    internal int? OwnLayer { get; set; }
    internal List<Component> ComponentList { get; } = [];

    /// <summary>Past saving: its destroy hooks are running, or have run.</summary>
    internal bool IsDying { get; private set; }

    internal bool IsKeptAcrossScenes { get; private set; }
    internal bool ShouldBeActive => ActiveSelf && !IsDying && (Transform.Parent?.SceneObject.ActiveInHierarchy ?? Transform.IsRoot);

    private protected override SceneObject Owner => this;

    /// <summary>Finds an active object by its name, or by a path of names such as "Canvas/UIGameHome".</summary>
    public static SceneObject? Find(string nameOrPath) => Search(World.Current.RootList, nameOrPath, anyDepth: !nameOrPath.Contains('/'));

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed) return;
        ActiveSelf = active;
        Activation.Refresh(this);
    }

    /// <summary>On an active object the component wakes inside this call.</summary>
    public T AddComponent<T>() where T : Component, new() => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        var component = Attach(ComponentType.Of(type).Create());
        if (IsDestroyed) component.DestroyNow();
        component.WakeIfActive();
        component.RefreshRunning();
        return component;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Copies the object with all that is below it, keeping its local placement. An active copy wakes inside this call.</summary>
    public SceneObject CopyTo(Transform? parent, string? name = null)
    {
        var copy = preparedCopies is { Count: > 0 } ? preparedCopies.Pop() : ObjectCopier.CopyDormant(this);
        copy.Name = name ?? Name;
        copy.Transform.SetParent(parent, keepWorldPlacement: false);
        return copy;
    }

    /// <summary>Makes a template's next copies ahead, so the template must not change until then.</summary>
    internal void PrepareCopies(int count)
    {
        preparedCopies = new(Enumerable.Range(0, count).Select(_ => ObjectCopier.CopyDormant(this)));
        foreach (var copy in preparedCopies)
        {
            foreach (var pattern in copy.GetComponentsInChildren<CopiedAhead>(includeInactive: true))
                if (pattern.SceneObject != copy) pattern.SceneObject.PrepareCopies(pattern.Times);
        }
    }

    /// <summary>Lets the tree that this object is part of survive scene loads.</summary>
    public void KeepAcrossScenes() => Transform.Root.SceneObject.IsKeptAcrossScenes = true;

    public override void DestroyNow()
    {
        if (IsDying) return;
        IsDying = true;
        Activation.Refresh(this);
        RunDestroyHooks();
        MarkDestroyed();
        Transform.Detach();
    }

    internal Component Attach(Component component)
    {
        (component.SceneObject, component.Transform) = (this, Transform);
        ComponentList.Add(component);
        return component;
    }

    static SceneObject? Search(List<Transform> candidates, ReadOnlySpan<char> path, bool anyDepth)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var candidate in candidates)
        {
            if (!candidate.SceneObject.ActiveInHierarchy || !name.SequenceEqual(candidate.Name)) continue;
            if (slash < 0) return candidate.SceneObject;
            if (Search(candidate.ChildList, path[(slash + 1)..], anyDepth: false) is { } found) return found;
        }
        if (!anyDepth) return null;
        foreach (var candidate in candidates)
            if (candidate.SceneObject.ActiveInHierarchy && Search(candidate.ChildList, path, anyDepth: true) is { } found) return found;
        return null;
    }

    void RunDestroyHooks()
    {
        IsDying = true;
        foreach (var component in ComponentList.ToArray()) component.RunDestroyHook();

        // A hook may save a child by moving it away, as one does that gives a pooled effect back.
        foreach (var child in Transform.ChildList.ToArray())
            if (ReferenceEquals(child.Parent, Transform)) child.SceneObject.RunDestroyHooks();
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in ComponentList) component.MarkDestroyed();
        foreach (var child in Transform.Children) child.SceneObject.MarkDestroyed();
    }
}

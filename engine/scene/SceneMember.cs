namespace Pip.Engine;

/// <summary>What objects and components share: finding components, by class, base class or interface.</summary>
public abstract class SceneMember : EngineObject
{
    private protected abstract SceneObject Owner { get; }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in Owner.ComponentList)
            if (component is T match && !component.IsDestroyed) return match;
        return null;
    }

    public List<T> GetComponents<T>() where T : class => [.. Owner.ComponentList.Where(component => !component.IsDestroyed).OfType<T>()];

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetComponentInParent<T>() where T : class => GetComponent<T>() ?? Owner.Transform.Parent?.GetComponentInParent<T>();

    /// <summary>The first one on this object or below it.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in Owner.Transform.ChildList)
            if ((includeInactive || child.SceneObject.ActiveSelf) && child.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All on this object and below it, in hierarchy order.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        Collect(Owner);
        return found;

        void Collect(SceneObject from)
        {
            foreach (var component in from.ComponentList)
                if (component is T match && !component.IsDestroyed) found.Add(match);
            foreach (var child in from.Transform.ChildList)
                if (includeInactive || child.SceneObject.ActiveSelf) Collect(child.SceneObject);
        }
    }
}

namespace Pip.Engine;

/// <summary>The components of one object that have taken one kind of event, and keep it until they are cleared.</summary>
sealed class Receivers<THandler> where THandler : class
{
    readonly List<Component> components = [];

    public Transform? Owner => components.Count > 0 ? components[0].Transform : null;

    public bool IsEmpty => components.Count == 0;

    /// <summary>They have all been hidden, disabled or destroyed since they were taken.</summary>
    public bool AreGone => !IsEmpty && !components.Exists(static component => component.IsRunning);

    /// <summary>The nearest object, from one upwards, with a running handler.</summary>
    public static Transform? Nearest(Transform? from)
    {
        while (from is not null && !from.SceneObject.ComponentList.Exists(static own => own.IsRunning && own is THandler))
            from = from.Parent;
        return from;
    }

    public void Take(Transform? hit, Predicate<THandler>? wants = null)
    {
        components.Clear();
        for (var at = Nearest(hit); at is not null && IsEmpty; at = Nearest(at.Parent))
            foreach (var component in at.SceneObject.ComponentList)
                if (component.IsRunning && component is THandler handler && (wants == null || wants(handler))) components.Add(component);
    }

    public void Clear() => components.Clear();

    /// <summary>A handler that throws is logged, and the others still hear.</summary>
    public void Send<TArgument>(TArgument argument, Action<THandler, TArgument> message)
    {
        foreach (var component in components)
        {
            try
            {
                message((THandler)(object)component, argument);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, $"A pointer event of {component.GetType().Name} on {component.SceneObject.Path}");
            }
        }
    }
}

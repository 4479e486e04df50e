namespace Pip.Engine;

/// <summary>Carries a change of activity down a tree: first all flags, then all wakes, then all enables or disables.</summary>
static class Activation
{
    // Hooks activate further objects, so nested calls stack their components on the end of one kept list.
    [ThreadStatic] static List<Component>? affected;

    public static void Refresh(params ReadOnlySpan<SceneObject> tops)
    {
        var components = affected ??= [];
        var first = components.Count;
        foreach (var top in tops) Spread(top, components);
        var end = components.Count;

        for (var i = first; i < end; i++) components[i].WakeIfActive();
        for (var i = first; i < end; i++) components[i].RefreshRunning();
        components.RemoveRange(first, end - first);
    }

    static void Spread(SceneObject target, List<Component> components)
    {
        var active = target.ShouldBeActive;
        if (active == target.ActiveInHierarchy) return;
        target.ActiveInHierarchy = active;
        foreach (var component in target.ComponentList)
        {
            if (!active) component.StopAllTasks();
            components.Add(component);
        }
        foreach (var child in target.Transform.ChildList) Spread(child.SceneObject, components);
    }
}

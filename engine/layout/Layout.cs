namespace Pip.Engine;

/// <summary>
/// Lays out trees of objects: first all widths, then all heights, because a wrapped label's height follows from its width.
/// It happens by itself at the end of each frame in which something has changed. Axis 0 is x, axis 1 is y.
/// </summary>
public static class Layout
{
    /// <summary>Lays out an object and all below it inside this call, together with the groups around it that depend on it.</summary>
    public static void Rebuild(Transform target)
    {
        if (target.IsDestroyed) return;
        while (GroupOver(target) is { } group) target = group.Transform;
        Arrange(target, 0);
        Arrange(target, 1);
    }

    /// <summary>Lays out now all that has changed, for code that measures what it has just filled.</summary>
    public static void RebuildChanged()
    {
        foreach (var rule in World.Current.LayoutRules)
            if (rule.NoteInputs()) Rebuild(rule.Transform);
    }

    /// <summary>The size that an object's group or label asks for; none when it has neither.</summary>
    public static float? ContentSize(Transform target, int axis)
    {
        if (EnabledOn<LayoutGroup>(target) is { } group) return group.Measure(axis);
        if (EnabledOn<Label>(target) is not { } label) return null;

        // Rounded up, or a label of just its own width could wrap.
        return MathF.Ceiling(axis == 0 ? label.PreferredWidth : label.PreferredHeight);
    }

    /// <summary>Unlike running, enabled also holds below a hidden object, which can so be laid out before it is shown.</summary>
    internal static T? EnabledOn<T>(Transform target) where T : Component
    {
        foreach (var component in target.SceneObject.ComponentList)
            if (component is T { Enabled: true } match) return match;
        return null;
    }

    internal static bool TakesPart(Transform child) =>
        child.SceneObject.ActiveSelf && EnabledOn<LayoutElement>(child) is not { Ignore: true };

    static LayoutGroup? GroupOver(Transform child) =>
        child.Parent is { } parent && TakesPart(child) ? EnabledOn<LayoutGroup>(parent) : null;

    static void Arrange(Transform target, int axis)
    {
        var fitter = EnabledOn<SizeFitter>(target);
        if (fitter?.FittedSize(axis) is { } size && GroupOver(target) is null) target.Size = target.Size.WithElement(axis, size);
        var group = EnabledOn<LayoutGroup>(target);
        group?.Arrange(axis);
        foreach (var child in target.ChildList)
            if (child.SceneObject.ActiveSelf) Arrange(child, axis);

        if (axis == 0) return;
        fitter?.NoteInputs();
        group?.NoteInputs();
    }
}

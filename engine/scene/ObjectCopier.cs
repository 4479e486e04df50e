using System.Collections;

namespace Pip.Engine;

/// <summary>
/// Copies a tree of objects. References into the tree point into the copy, and lists and dictionaries are copied. Any other object
/// that a component makes for itself stays its own; what it was given is shared.
/// </summary>
sealed class ObjectCopier
{
    // Kept from copy to copy: grown anew each time, they were a third of what a copy allocates.
    readonly Dictionary<SceneMember, SceneMember> copies = [];
    readonly List<(Component Original, Component Copy)> components = [];

    /// <summary>The copy is outside the scene, so none of its hooks has run.</summary>
    public static SceneObject CopyDormant(SceneObject original) => World.Current.Of<ObjectCopier>().Copy(original);

    SceneObject Copy(SceneObject original)
    {
        try
        {
            var copy = CopyTree(original, null);
            foreach (var (from, to) in components) CopyMembers(from, to);
            return copy;
        }
        finally
        {
            copies.Clear();
            components.Clear();
        }
    }

    void CopyMembers(Component from, Component to)
    {
        foreach (var member in ComponentType.Of(from.GetType()).Members)
        {
            if (member.IsDerived) continue;
            if (member.CopyDirectly is { } copy) copy(from, to);
            else if (!(member.HoldsPlainObject && member.Get(to) != null)) member.Set(to, CopyValue(member.Get(from)));
        }
    }

    SceneObject CopyTree(SceneObject original, Transform? parent)
    {
        var copy = new SceneObject(original.Name, parent, inScene: false)
        {
            Tag = original.Tag,
            OwnLayer = original.OwnLayer,
            ActiveSelf = original.ActiveSelf,
        };
        copy.Transform.CopyPlacement(original.Transform);
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;

        foreach (var component in original.ComponentList)
        {
            if (component is Transform) continue;
            var twin = copy.Attach(ComponentType.Of(component.GetType()).Create());
            copies[component] = twin;
            components.Add((component, twin));
        }
        foreach (var child in original.Transform.ChildList) CopyTree(child.SceneObject, copy.Transform);
        return copy;
    }

    object? CopyValue(object? value)
    {
        switch (value)
        {
            case SceneMember member:
                return copies.GetValueOrDefault(member, member);
            case Array { Rank: 1 } array:
                var twin = (Array)array.Clone();
                for (var i = 0; i < array.Length; i++) twin.SetValue(CopyValue(array.GetValue(i)), i);
                return twin;
            case IList list when list.GetType().IsGenericType && list.GetType().GetGenericTypeDefinition() == typeof(List<>):
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) items.Add(CopyValue(item));
                return items;
            case IDictionary dictionary when dictionary.GetType().GetConstructor([]) != null:
                var entries = (IDictionary)Activator.CreateInstance(dictionary.GetType())!;
                foreach (DictionaryEntry entry in dictionary) entries[CopyValue(entry.Key)!] = CopyValue(entry.Value);
                return entries;
            default:
                return value;
        }
    }
}

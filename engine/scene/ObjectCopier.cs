using System.Collections;

namespace Pip.Engine;

/// <summary>Copies a tree of objects. References into the tree point into the copy; lists are copied, all other values shared.</summary>
sealed class ObjectCopier
{
    readonly Dictionary<SceneMember, SceneMember> copies = [];
    readonly List<(Component Original, Component Copy)> components = [];

    /// <summary>The copy is outside the scene, so none of its hooks has run.</summary>
    public static SceneObject CopyDormant(SceneObject original)
    {
        var copier = new ObjectCopier();
        var copy = copier.CopyTree(original, null);
        foreach (var (from, to) in copier.components)
            foreach (var member in ComponentType.Of(from.GetType()).Members)
                if (!member.IsDerived) member.Set(to, copier.CopyValue(member.Get(from)));
        return copy;
    }

    SceneObject CopyTree(SceneObject original, Transform? parent)
    {
        var copy = new SceneObject(original.Name, parent, inScene: false)
        {
            Tag = original.Tag,
            Layer = original.Layer,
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
            default:
                return value;
        }
    }
}

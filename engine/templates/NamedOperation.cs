namespace Pip.Engine;

/// <summary>An operation as a template names it: "Class.Operation".</summary>
static class NamedOperation
{
    public static (Type Class, string Name) Split(string call) =>
        call.Split('.') is [var className, var name] && ComponentType.Named(className) is { } known
            ? (known.Type, name)
            : throw new InvalidDataException($"\"{call}\" should be a component's class, a dot and an operation");

    public static Component Receiver(Type type, Transform from, bool looksAbove)
    {
        for (var at = from; at is not null; at = looksAbove ? at.Parent : null)
            if (at.SceneObject.ComponentList.Find(type.IsInstanceOfType) is { } found) return found;
        throw new InvalidDataException($"there is no {type.Name} on {from.SceneObject.Path}{(looksAbove ? " or above it" : "")}");
    }
}

using System.Collections.Concurrent;
using System.Reflection;

namespace Pip.Engine;

/// <summary>What the engine knows of a component class: its hooks, and the members that templates set and copies carry.</summary>
public sealed class ComponentType
{
    const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    static readonly ConcurrentDictionary<Type, ComponentType> ByType = [];
    static readonly ConcurrentDictionary<string, Type> ByName = [];

    static ComponentType() => Register(typeof(Component).Assembly);

    ComponentType(Type type)
    {
        Type = type;
        foreach (var hook in (Hook[])[Hook.Start, Hook.FixedUpdate, Hook.Update, Hook.LateUpdate])
            if (type.GetMethod($"On{hook}", BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component))
                OverriddenHooks |= hook;

        // A property of the game's own may do anything when it is set, so only the engine's count.
        var properties = type.GetProperties(Public).Where(property => property.SetMethod is { IsPublic: true }
            && property.DeclaringType!.Assembly == typeof(Component).Assembly && property.Name != "Name");
        var fields = type.GetFields(Public).Where(field => !field.IsInitOnly);
        Members = [.. properties.Concat<MemberInfo>(fields).Select(info => new ComponentMember(info))
            .Where(member => !member.Type.IsSubclassOf(typeof(Delegate)))];
    }

    public Type Type { get; }

    internal Hook OverriddenHooks { get; }
    internal ComponentMember[] Members { get; }

    /// <summary>Lets templates name the assembly's components by their short class names. Nothing else can be named.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.IsGenericType || type.IsNested) continue;
            Register(type);
        }
    }

    public static void Register(Type type)
    {
        var known = ByName.GetOrAdd(type.Name, type);
        if (known != type) throw new InvalidOperationException($"Two components are called {type.Name}: {known} and {type}.");
    }

    public static ComponentType? Named(string name) => ByName.TryGetValue(name, out var type) ? Of(type) : null;

    public static ComponentType Of(Type type) => ByType.GetOrAdd(type, static key => new ComponentType(key));

    internal Component Create() => (Component)Activator.CreateInstance(Type)!;

    internal ComponentMember? Member(string name) => Array.Find(Members, member => member.Name == name);
}

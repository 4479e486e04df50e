using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pip.Tools;

/// <summary>What some types' static fields held at one moment, with all that is reachable from them, to be put back later.</summary>
public sealed class StaticState
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly HashSet<Assembly> assemblies;
    readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    readonly List<(FieldInfo Field, object? Owner, object? Value)> fields = [];
    readonly List<(Array Live, Array Saved)> arrays = [];

    /// <summary>Runs the types' initialisers and remembers what they leave.</summary>
    public StaticState(IReadOnlyCollection<Type> types)
    {
        assemblies = [.. types.Select(type => type.Assembly)];

        // Each closed form of a generic class has static fields of its own; those that are base classes can be found.
        var owners = types.SelectMany(Lineage).Distinct()
            .Where(type => assemblies.Contains(type.Assembly) && !type.ContainsGenericParameters && !IsGenerated(type))
            .ToList();
        foreach (var type in owners) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        foreach (var field in owners.SelectMany(type => type.GetFields(Declared | BindingFlags.Static)))
            if (!field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))) Remember(field, null, canBeSet: !field.IsInitOnly);
    }

    /// <summary>The game's state before anything has run, provided that this is first asked for before anything has.</summary>
    public static StaticState OfGame => field ??= new(typeof(Zolm.Logic.Boot).Assembly.GetTypes());

    public void Restore()
    {
        foreach (var (field, owner, value) in fields) field.SetValue(owner, value);
        foreach (var (live, saved) in arrays) Array.Copy(saved, live, saved.Length);
    }

    void Remember(FieldInfo field, object? owner, bool canBeSet)
    {
        var value = field.GetValue(owner);
        if (canBeSet) fields.Add((field, owner, value));
        Descend(value);
    }

    void Descend(object? value)
    {
        if (value is null or Enum or Delegate || !HoldsState(value.GetType()) || !seen.Add(value)) return;
        if (value is Array array)
        {
            arrays.Add((array, (Array)array.Clone()));
            if (array.GetType().GetElementType()!.IsPrimitive) return;
            foreach (var item in array) Descend(item);
            return;
        }

        // A struct comes back whole with the field or the array that holds it.
        foreach (var field in Lineage(value.GetType()).SelectMany(type => type.GetFields(Declared | BindingFlags.Instance)))
            Remember(field, value, canBeSet: value is not ValueType);
    }

    /// <summary>A collection is put back through its private fields, so that one way serves every kind.</summary>
    bool HoldsState(Type type) =>
        type.IsArray
        || assemblies.Contains(type.Assembly)
        || type.Namespace?.StartsWith("System.Collections") == true
        || (type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(Lazy<>) || type.IsAssignableTo(typeof(ITuple))));

    static bool IsGenerated(Type type) =>
        type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false)
        || type.Name.StartsWith('<')
        || (type.DeclaringType is { } outer && IsGenerated(outer));

    static IEnumerable<Type> Lineage(Type type)
    {
        for (var at = type; at != null; at = at.BaseType) yield return at;
    }
}

using System.Collections;
using System.Reflection;

namespace Pip.Engine;

/// <summary>Marks a member that only restates others, such as the alpha of a colour: a template may set it, a copy skips it.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class DerivedAttribute : Attribute;

/// <summary>Marks a text member that holds the key of a localised text, so that the build can check that the key exists.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class TextKeyAttribute : Attribute;

/// <summary>A public field or property of a component.</summary>
sealed class ComponentMember(MemberInfo info)
{
    // Making a copier takes a millisecond, and the first frame would wait for thirty.
    const int CopiesBeforeCopier = 50;

    int copies;

    public string Name => info.Name;

    public Type Type { get; } = info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType;

    public bool IsDerived { get; } = info.IsDefined(typeof(DerivedAttribute));

    /// <summary>Of a class that no template can give and no copy can duplicate.</summary>
    public bool HoldsPlainObject { get; } = IsPlain(info is FieldInfo field ? field.FieldType : ((PropertyInfo)info).PropertyType);

    public bool IsTextKey => info.IsDefined(typeof(TextKeyAttribute));

    public bool AllowsNull => (info is FieldInfo own
        ? new NullabilityInfoContext().Create(own)
        : new NullabilityInfoContext().Create((PropertyInfo)info)).ReadState != NullabilityState.NotNull;

    /// <summary>Copies a property that holds a plain value without boxing it; none for any other member, or one seldom copied.</summary>
    public Action<Component, Component>? CopyDirectly =>
        field ??= info is PropertyInfo && Type.IsValueType && copies++ >= CopiesBeforeCopier ? MakeCopier() : null;

    public object? Get(Component component) =>
        info is FieldInfo field ? field.GetValue(component) : ((PropertyInfo)info).GetValue(component);

    public void Set(Component component, object? value)
    {
        if (info is FieldInfo field) field.SetValue(component, value);
        else ((PropertyInfo)info).SetValue(component, value);
    }

    static Action<Component, Component> CopierOf<TOwner, TValue>(PropertyInfo property) where TOwner : Component
    {
        var get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        var set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();
        return (from, to) => set((TOwner)to, get((TOwner)from));
    }

    Action<Component, Component> MakeCopier() => (Action<Component, Component>)typeof(ComponentMember)
        .GetMethod(nameof(CopierOf), BindingFlags.Static | BindingFlags.NonPublic)!
        .MakeGenericMethod(info.DeclaringType!, Type).Invoke(null, [info])!;

    static bool IsPlain(Type type) => type.IsClass && type != typeof(string) && !type.IsAssignableTo(typeof(EngineObject))
        && !type.IsAssignableTo(typeof(IList)) && !type.IsAssignableTo(typeof(IDictionary))
        && type.GetMethod("Parse", [typeof(string)]) == null;
}

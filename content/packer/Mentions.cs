/*
 * Collects, once and in the constructor, the methods and types of the subject assembly that code
 * refers to; the two Has methods then only look them up. For each type of the subject and of the
 * other assemblies, the constructor names its parent and the types of its fields, and Read goes
 * through its methods and constructors. Read takes the members that MembersIn resolves from a body
 * and passes their types to Name, which leaves out what a type says of itself or of the types
 * around it.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Pip.Content;

/// <summary>What the code of an assembly, and of others that work with it, names of that assembly.</summary>
sealed class Mentions
{
    const BindingFlags AllOwn =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value, code => code.OperandType);

    /// <summary>
    /// Holds tokens of the subject's methods alone, since another module may use the same number
    /// for another method.
    /// </summary>
    readonly HashSet<int> methods = [];
    /// <summary>
    /// Generic types are kept as their definitions, so List&lt;int&gt; and List&lt;string&gt; are
    /// one entry. Types of other assemblies get in too, which does no harm to a lookup.
    /// </summary>
    readonly HashSet<Type> types = [];

    readonly Module subject;

    public Mentions(Assembly assembly, params Assembly[] others)
    {
        subject = assembly.ManifestModule;
        foreach (var type in others.Prepend(assembly).SelectMany(reader => reader.GetTypes()))
        {
            if (type.BaseType is { } parent) Name(parent, type);
            foreach (var field in type.GetFields(AllOwn)) Name(field.FieldType, type);
            foreach (var method in type.GetMethods(AllOwn)) Read(method);
            foreach (var constructor in type.GetConstructors(AllOwn)) Read(constructor);
        }
    }

    /// <summary>Another method calls it, or hands it on as a delegate.</summary>
    public bool Has(MethodInfo method) => methods.Contains(method.MetadataToken);

    /// <summary>Something outside the type names it, or a part of it.</summary>
    public bool Has(Type type) => types.Contains(type);

    void Read(MethodBase method)
    {
        // The user is the type whose code does the naming; Name needs it to tell use from outside
        // from use within.
        var user = method.DeclaringType!;
        foreach (var parameter in method.GetParameters()) Name(parameter.ParameterType, user);
        foreach (var member in MembersIn(method))
        {
            Name(member as Type ?? member.DeclaringType!, user);
            if (member is MethodInfo { IsGenericMethod: true } generic) NameAll(generic.GetGenericArguments(), user);
            if (member is MethodBase && member.Module == subject && !IsSame(member, method))
                methods.Add(member.MetadataToken);
        }
    }

    /// <summary>
    /// Breaks a type down to what it is made of: List&lt;B[]&gt; names B and List&lt;&gt;. It then
    /// climbs to the enclosing types, so a nested type names its outer one as well. If Outer.Other
    /// names Outer.Inner, Inner is added but Outer isn't, because the user lies within it.
    /// </summary>
    void Name(Type type, Type user)
    {
        if (type.HasElementType) Name(type.GetElementType()!, user);
        if (type.IsGenericType) NameAll(type.GetGenericArguments(), user);
        for (var named = type.IsGenericType ? type.GetGenericTypeDefinition() : type; named is not null; named = named.DeclaringType)
            if (!IsWithin(user, named)) types.Add(named);
    }

    void NameAll(Type[] named, Type user)
    {
        foreach (var type in named)
            if (!type.IsGenericParameter) Name(type, user);
    }

    /// <summary>
    /// True for the type itself and for one nested in it at any depth.
    /// </summary>
    static bool IsWithin(Type? inner, Type outer) => inner is not null && (inner == outer || IsWithin(inner.DeclaringType, outer));

    static IEnumerable<MemberInfo> MembersIn(MethodBase method)
    {
        // An abstract or external method has no body and so yields nothing.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var ofType = method.DeclaringType!.GetGenericArguments();
        // GetGenericArguments throws on a constructor, hence the question first. Both lists are
        // needed to resolve tokens that speak of type parameters.
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var at = 0; at < code.Length;)
        {
            int operation = code[at++];
            if (operation == 0xFE) operation = operation << 8 | code[at++];
            var operand = Operands[operation];
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            // The position still stands at the operand here, so a switch with 3 targets moves it
            // by 4 + 4 * 3 = 16 bytes.
            at += operand == OperandType.InlineSwitch ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operand);
        }
    }

    // A method of a generic type is another object each time it is named.
    static bool IsSame(MemberInfo one, MemberInfo other) => one.Module == other.Module && one.MetadataToken == other.MetadataToken;

    static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };
}

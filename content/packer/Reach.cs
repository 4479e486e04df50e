using System.Reflection;
using System.Reflection.Emit;
using Pip.Engine;
using Velk.UI;

namespace Pip.Content;

/// <summary>
/// What of an assembly can come to run: all that the places where it is entered lead to, by calls, fields and names. A component does once
/// a template holds it or code adds it; code that only looks for it, or calls what is static in it, doesn't bring it to life.
/// </summary>
sealed class Reach
{
    const BindingFlags AllOwn =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value, code => code.OperandType);

    readonly HashSet<int> methods = [];
    readonly HashSet<Type> types = [];
    readonly Queue<MethodBase> unread = [];

    readonly Module subject;
    readonly ILookup<string, Type> typesByName;
    readonly ILookup<string, string> namesByPanel;

    /// <param name="namesByPanel">
    /// The classes, and methods as "Class.Method", that the template of a panel names. Those under "" are entered from the start.
    /// </param>
    /// <param name="users">Other programs, which enter what they use.</param>
    public Reach(Assembly assembly, ILookup<string, string> namesByPanel, params Assembly[] users)
    {
        subject = assembly.ManifestModule;
        typesByName = assembly.GetTypes().ToLookup(type => type.Name);
        this.namesByPanel = namesByPanel;

        foreach (var type in users.SelectMany(user => user.GetTypes())) ReadAllOf(type);
        EnterNamesOf("");
        while (unread.TryDequeue(out var method)) Read(method);
    }

    public bool Has(Type type) => types.Contains(type);

    public bool Has(MethodInfo method) => methods.Contains(method.MetadataToken);

    /// <summary>It overrides a method, or is an interface's.</summary>
    public static bool AnswersForAnother(MethodInfo method) =>
        method.GetBaseDefinition() != method
        || method.IsVirtual && method.DeclaringType is { IsInterface: false } type
            && type.GetInterfaces().Any(face => type.GetInterfaceMap(face).TargetMethods.Contains(method));

    void EnterNamesOf(string panel)
    {
        foreach (var name in namesByPanel[panel].Distinct())
        {
            var parts = name.Split('.');
            foreach (var type in typesByName[parts[0]])
            {
                Enter(type);
                foreach (var method in type.GetMethods(AllOwn).Where(method => method.Name == parts.ElementAtOrDefault(1))) Enter(method);
            }
        }
    }

    void Mention(Type type)
    {
        if (type.HasElementType) Mention(type.GetElementType()!);
        else if (!type.IsSubclassOf(typeof(Component))) Enter(type);
    }

    // With a class come its constructors, its properties, and what it does in the name of another.
    void Enter(Type type)
    {
        if (type.HasElementType) type = type.GetElementType()!;
        foreach (var argument in type.GetGenericArguments()) Mention(argument);
        if (type.IsGenericType) type = type.GetGenericTypeDefinition();
        if (type.Module != subject || type.IsGenericParameter || !types.Add(type)) return;

        if (type.BaseType is { } parent) Enter(parent);
        if (type.DeclaringType is { } outer) Mention(outer);
        foreach (var field in type.GetFields(AllOwn)) Mention(field.FieldType);
        foreach (var constructor in type.GetConstructors(AllOwn)) Enter(constructor);
        foreach (var method in type.GetMethods(AllOwn).Where(method => method.IsSpecialName || AnswersForAnother(method))) Enter(method);
        EnterNamesOf(type.Name);
    }

    void Enter(MethodBase method)
    {
        if (method.Module != subject || !methods.Add(method.MetadataToken)) return;
        if (method is ConstructorInfo { IsStatic: false }) Enter(method.DeclaringType!);
        else if (method.DeclaringType!.TypeInitializer is { } first) Enter(first);
        unread.Enqueue(subject.ResolveMethod(method.MetadataToken)!);
    }

    void ReadAllOf(Type type)
    {
        if (type.BaseType is { } parent) Enter(parent);
        foreach (var field in type.GetFields(AllOwn)) Mention(field.FieldType);
        foreach (var method in type.GetMethods(AllOwn)) Read(method);
        foreach (var constructor in type.GetConstructors(AllOwn)) Read(constructor);
    }

    void Read(MethodBase method)
    {
        foreach (var parameter in method.GetParameters()) Mention(parameter.ParameterType);
        foreach (var member in MembersIn(method))
        {
            Mention(member as Type ?? member.DeclaringType!);
            foreach (var type in MadeBy(member)) Enter(type);
            if (member is MethodBase called) Enter(called);
        }
    }

    /// <summary>A generic method may make what it is told of, and so may a static one of a generic class, as singletons have it.</summary>
    static Type[] MadeBy(MemberInfo member) =>
        member is MethodInfo { IsGenericMethod: true } method ? OnlyLooks(method) ? [] : method.GetGenericArguments()
        : member is MethodBase { IsStatic: true } ? member.DeclaringType!.GetGenericArguments()
        : [];

    static bool OnlyLooks(MethodInfo method) =>
        method.Name.StartsWith(nameof(SceneObject.GetComponent))
        || method.DeclaringType == typeof(UIManager) && method.Name != nameof(UIManager.OpenUIAsync);

    static IEnumerable<MemberInfo> MembersIn(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var ofType = method.DeclaringType!.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var at = 0; at < code.Length;)
        {
            int operation = code[at++];
            if (operation == 0xFE) operation = operation << 8 | code[at++];
            var operand = Operands[operation];
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            at += operand == OperandType.InlineSwitch ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operand);
        }
    }

    static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };
}

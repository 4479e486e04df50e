using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Velk.Util;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>A public method of the game is marked as <see cref="OfferedAttribute"/> exactly when nothing in the program calls it.</summary>
sealed partial class OfferedCheck : ContentCheck
{
    /// <summary>Called by the host, which is built after this check, and for a value that a template spells out.</summary>
    static readonly string[] CalledFromOutside = ["Boot.Start", "Mesh.Parse"];

    public override IEnumerable<string> FindFaults(AssetSet assets)
    {
        var templates = assets.All.Where(asset => Path.GetExtension(asset.Path) == "");
        var named = templates.SelectMany(template => Operation().Matches(Encoding.UTF8.GetString(template.Bytes)))
            .Select(match => match.Groups[1].Value);
        return FaultsIn(typeof(Boot).Assembly, [.. named, .. CalledFromOutside]);
    }

    internal static IEnumerable<string> FaultsIn(Assembly assembly, HashSet<string> calledByName)
    {
        var called = CalledMethods.In(assembly);
        return
            from type in assembly.GetTypes()
            where !type.IsSubclassOf(typeof(Delegate))
            from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
            where !method.IsSpecialName && !method.IsDefined(typeof(CompilerGeneratedAttribute))
            let name = $"{type.Name}.{method.Name}"
            let isCalled = called.Contains(method.MetadataToken) || calledByName.Contains(name) || AnswersForAnother(method)
            where isCalled == method.IsDefined(typeof(OfferedAttribute), inherit: false)
            let signature = $"{name}({string.Join(", ", method.GetParameters().Select(parameter => parameter.Name))})"
            select isCalled ? $"{signature} is called, so it can't be marked as [Offered]"
                : $"{signature} is called by nothing in the program: delete it, or mark it as [Offered] if others need it";
    }

    /// <summary>It overrides a method, or is an interface's.</summary>
    static bool AnswersForAnother(MethodInfo method) =>
        method.GetBaseDefinition() != method
        || method.IsVirtual && method.DeclaringType is { IsInterface: false } type
            && type.GetInterfaces().Any(face => type.GetInterfaceMap(face).TargetMethods.Contains(method));

    [GeneratedRegex(@"=""(\w+\.\w+)""")]
    private static partial Regex Operation();
}

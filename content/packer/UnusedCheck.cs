using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>
/// A class, or a public method, that nothing in the program uses lies in a folder <c>unused</c>. Seen only in a build without these
/// folders, as their code uses what it needs.
/// </summary>
sealed partial class UnusedCheck : ContentCheck
{
    const BindingFlags PublicOwn = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>Used by the host, which is built after this check.</summary>
    static readonly string[] UsedFromOutside = ["Boot.Start", nameof(DesktopCrashReporter)];

    static bool SeesAll => Subclasses.Of<TemplateMaker>().Count == 0;

    public override bool IsOfForm => true;

    public override IEnumerable<string> FindFaults(AssetSet assets)
    {
        if (!SeesAll) return [];
        var templates = assets.All.Where(asset => Path.GetExtension(asset.Path) == "");
        var named = templates.SelectMany(template => Names().Matches(Encoding.UTF8.GetString(template.Bytes))).Select(match => match.Value);
        return FaultsIn(typeof(Boot).Assembly, [.. named, .. UsedFromOutside]);
    }

    internal static IEnumerable<string> FaultsIn(Assembly assembly, HashSet<string> usedByName)
    {
        var mentions = new Mentions(assembly, typeof(UnusedCheck).Assembly);
        foreach (var type in assembly.GetTypes().Where(type => !type.IsSubclassOf(typeof(Delegate))))
        {
            if (type is { IsClass: true, IsAbstract: false } && !type.IsSubclassOf(typeof(Attribute)) && !IsCompilers(type)
                && !mentions.Has(type) && !usedByName.Contains(type.Name))
                yield return FaultOf(type.Name);

            foreach (var method in type.GetMethods(PublicOwn))
            {
                var name = $"{type.Name}.{method.Name}";
                if (method.IsSpecialName || method.IsAbstract || IsCompilers(method) || AnswersForAnother(method)) continue;
                if (mentions.Has(method) || usedByName.Contains(name)) continue;
                yield return FaultOf($"{name}({string.Join(", ", method.GetParameters().Select(parameter => parameter.Name))})");
            }
        }
    }

    static string FaultOf(string name) =>
        $"{name} is used by nothing in the program: delete it, or move it to game/unused/ if others need it";

    static bool IsCompilers(MemberInfo member) => member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>It overrides a method, or is an interface's.</summary>
    static bool AnswersForAnother(MethodInfo method) =>
        method.GetBaseDefinition() != method
        || method.IsVirtual && method.DeclaringType is { IsInterface: false } type
            && type.GetInterfaces().Any(face => type.GetInterfaceMap(face).TargetMethods.Contains(method));

    [GeneratedRegex(@"\w+(\.\w+)?")]
    private static partial Regex Names();
}

/*
 * Compares what the program uses with what is marked as offered, and reports each type or method
 * where the two don't fit. FindFaults gathers the names that count as used from the templates and
 * from a fixed list, and FaultsIn adds what Mentions finds in the assembly's code. FaultOf turns
 * each pair of answers into a message or null.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Velk.Util;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>A class, or a public method of any other, is marked as <see cref="OfferedAttribute"/> if the program doesn't use it.</summary>
sealed partial class OfferedCheck : ContentCheck
{
    const BindingFlags PublicOwn = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>Used by the host, which is built after this check, and for a value that a template spells out.</summary>
    static readonly string[] UsedFromOutside = ["Boot.Start", "Mesh.Parse", nameof(DesktopCrashReporter)];

    public override bool IsOfForm => true;

    public override IEnumerable<string> FindFaults(AssetSet assets)
    {
        // A template is known by its path having no extension.
        var templates = assets.All.Where(asset => Path.GetExtension(asset.Path) == "");
        // Any word in a template counts as a use, whatever it stands for there.
        var named = templates.SelectMany(template => Names().Matches(Encoding.UTF8.GetString(template.Bytes))).Select(match => match.Value);
        return FaultsIn(typeof(Boot).Assembly, [.. named, .. UsedFromOutside]);
    }

    internal static IEnumerable<string> FaultsIn(Assembly assembly, HashSet<string> usedByName)
    {
        var mentions = new Mentions(assembly);
        // Delegates are left out, with the methods that the runtime gives them.
        foreach (var type in assembly.GetTypes().Where(type => !type.IsSubclassOf(typeof(Delegate))))
        {
            var isOffered = IsOffered(type);
            // Static classes are abstract to reflection, so they, like interfaces and structs, are
            // judged only by their methods.
            if (type is { IsClass: true, IsAbstract: false } && !type.IsSubclassOf(typeof(Attribute)) && !IsCompilers(type))
                if (FaultOf(type.Name, mentions.Has(type) || usedByName.Contains(type.Name), isOffered) is { } fault) yield return fault;
            // The mark on a type covers its methods too, so they need none of their own.
            if (isOffered) continue;

            foreach (var method in type.GetMethods(PublicOwn))
            {
                // Special names are those of property accessors, event accessors and operators.
                if (method.IsSpecialName || IsCompilers(method)) continue;
                var name = $"{type.Name}.{method.Name}";
                var isUsed = mentions.Has(method) || usedByName.Contains(name) || AnswersForAnother(method);
                // The parameters tell overloads apart in the message only; a use by name counts
                // for every overload.
                var signature = $"{name}({string.Join(", ", method.GetParameters().Select(parameter => parameter.Name))})";
                if (FaultOf(signature, isUsed, IsOffered(method)) is { } fault) yield return fault;
            }
        }
    }

    /// <summary>
    /// Used and unmarked, or unused and marked, is right; the other two cases are faults.
    /// </summary>
    static string? FaultOf(string name, bool isUsed, bool isOffered) =>
        isUsed != isOffered ? null
        : isUsed ? $"{name} is used, so it can't be marked as [Offered]"
        : $"{name} is used by nothing in the program: delete it, or mark it as [Offered] if others need it";

    static bool IsOffered(MemberInfo member) => member.IsDefined(typeof(OfferedAttribute), inherit: false);

    /// <summary>
    /// The compiler puts "&lt;" in the names of closures and iterators, which no C# name can hold.
    /// </summary>
    static bool IsCompilers(MemberInfo member) => member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>It overrides a method, or is an interface's.</summary>
    static bool AnswersForAnother(MethodInfo method) =>
        method.GetBaseDefinition() != method
        || method.IsVirtual && method.DeclaringType is { IsInterface: false } type
            && type.GetInterfaces().Any(face => type.GetInterfaceMap(face).TargetMethods.Contains(method));

    /// <summary>
    /// Takes at most two parts: "Boot.Start" is one match and doesn't count as a use of the class
    /// Boot, while "A.B.C" gives "A.B" and "C".
    /// </summary>
    [GeneratedRegex(@"\w+(\.\w+)?")]
    private static partial Regex Names();
}

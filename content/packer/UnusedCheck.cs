using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Velk.UI;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>
/// A class, or a public method, that the program never comes to lies in a folder <c>unused</c>. Seen only in a build without these
/// folders, as their code uses what it needs.
/// </summary>
sealed partial class UnusedCheck : ContentCheck
{
    const BindingFlags PublicOwn = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    static readonly Assembly Game = typeof(Boot).Assembly;

    /// <summary>Where the host enters, which is built after this check.</summary>
    static readonly string[] Entries = ["Boot.Start", nameof(DesktopCrashReporter)];

    public override bool IsOfForm => true;

    public override IEnumerable<string> FindFaults(AssetSet assets) =>
        ContentFolder.HasUnused ? [] : FaultsIn(Game, new Reach(Game, NamesByPanel(assets), typeof(UnusedCheck).Assembly));

    internal static IEnumerable<string> FaultsIn(Assembly assembly, Reach reach)
    {
        foreach (var type in assembly.GetTypes().Where(type => !type.IsSubclassOf(typeof(Delegate)) && !IsCompilers(type)))
        {
            if (type is { IsClass: true, IsAbstract: false } && !type.IsSubclassOf(typeof(Attribute)) && !reach.Has(type))
                yield return FaultOf(type.Name);
            else
                foreach (var method in type.GetMethods(PublicOwn).Where(method => !reach.Has(method) && MustBeCalled(method)))
                    yield return FaultOf($"{type.Name}.{method.Name}({NamesOf(method.GetParameters())})");
        }
    }

    static string NamesOf(ParameterInfo[] parameters) => string.Join(", ", parameters.Select(parameter => parameter.Name));

    static bool MustBeCalled(MethodInfo method) =>
        !method.IsSpecialName && !method.IsAbstract && !IsCompilers(method) && !Reach.AnswersForAnother(method);

    /// <summary>What templates and tables name. A panel's own template counts only once the panel is opened.</summary>
    static ILookup<string, string> NamesByPanel(AssetSet assets)
    {
        var panels = Game.GetTypes().Where(type => type.IsSubclassOf(typeof(UIPanelLogic))).Select(type => new UIAsset(type.Name))
            .ToDictionary(panel => panel.UITemplate, panel => panel.Name);
        return assets.All.Where(asset => Path.GetExtension(asset.Path) is "" or ".json")
            .SelectMany(asset => Names().Matches(Encoding.UTF8.GetString(asset.Bytes)), (asset, name) => (asset.Path, Name: name.Value))
            .Concat(Entries.Select(entry => (Path: "", Name: entry)))
            .ToLookup(named => panels.GetValueOrDefault(named.Path, ""), named => named.Name);
    }

    static string FaultOf(string name) =>
        $"{name} is used by nothing in the program: delete it, or move it to game/unused/ if others need it";

    static bool IsCompilers(MemberInfo member) => member.Name.Contains('<') || member.IsDefined(typeof(CompilerGeneratedAttribute));

    [GeneratedRegex(@"\w+(\.\w+)?")]
    private static partial Regex Names();
}

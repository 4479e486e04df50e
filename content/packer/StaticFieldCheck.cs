/*
 * Looks by reflection through the two assemblies in Checked for static fields whose value could
 * change, and gives one message for each. FindFaults sends every assembly through FaultsIn, which
 * takes the name from NameOf, passes over what Shared lists, and asks NeverChanges about the type
 * of a readonly field. The assets play no part, so the outcome depends on the code alone. A field
 * is judged by its declared type, not by the object that it holds.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using Pip.Engine;
using Zolm.Logic;

namespace Pip.Content;

/// <summary>
/// Several games live in one process, so whatever can change belongs to a world: <see cref="PerWorld{T}"/>, or <see cref="World.Of"/>.
/// A static field may hold only what never changes.
/// </summary>
sealed class StaticFieldCheck : ContentCheck
{
    /// <summary>What the process may share, and why.</summary>
    static readonly Dictionary<string, string> Shared = new()
    {
        ["World.current"] = "tells which world a thread works for",
        ["World.only"] = "is the same for a program with one world",
        ["World.isShared"] = "tells whether there has been another",
        ["World.Flowing"] = "carries that on to other threads",
        ["World.slotCount"] = "numbers the places that services have in every world",
        ["EngineObject.lastId"] = "numbers objects, which means nothing beyond telling them apart",
        ["EngineLog.isInsideHook"] = "belongs to the thread",
        ["Activation.affected"] = "belongs to the thread, and is empty between calls",
        ["Bundle.LargeInUse"] = "is found by its checksum, so it's the same for all",
        ["SkeletonJson.Default"] = "only reads and writes",
        ["ComponentType.ByType"] = "is worked out from the code",
        ["ComponentType.ByName"] = "is worked out from the code",
        ["Columns.ByRowType"] = "is worked out from the code",
        ["TemplateValues.Parsers"] = "is worked out from the code",
    };

    /// <summary>
    /// Generic types stand here in open form because NeverChanges reduces a type to its definition
    /// first: PerWorld&lt;int&gt; is looked up as PerWorld&lt;&gt;. A readonly field declared as
    /// IReadOnlyList passes, while the same list declared as List is reported.
    /// </summary>
    static readonly HashSet<Type> Unchanging =
    [
        typeof(PerWorld<>), typeof(string), typeof(Type), typeof(IReadOnlyList<>), typeof(IReadOnlyDictionary<,>), typeof(IReadOnlySet<>),
        typeof(JsonSerializerOptions), typeof(UTF8Encoding), typeof(TaskFactory),
    ];

    /// <summary>
    /// Serves twice: these assemblies are searched, and only their classes does NeverChanges open
    /// up to judge field by field.
    /// </summary>
    static readonly Assembly[] Checked = [typeof(World).Assembly, typeof(Boot).Assembly];

    public override IEnumerable<string> FindFaults(AssetSet assets) => Checked.SelectMany(FaultsIn);

    /// <summary>
    /// Readonly alone isn't enough, as the object behind the field could still change: a static
    /// readonly int passes, a static readonly List&lt;int&gt; doesn't. DeclaredOnly keeps an
    /// inherited field from being reported again.
    /// </summary>
    internal static IEnumerable<string> FaultsIn(Assembly assembly) =>
        from type in assembly.GetTypes()
        where !type.FullName!.Contains('<') // written by the compiler
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        let name = $"{type.Name}.{NameOf(field)}"
        where !field.IsLiteral && !Shared.ContainsKey(name) && !(field.IsInitOnly && NeverChanges(field.FieldType))
        select $"{name} is static and can change, so all games of a process would share it: keep it in a PerWorld";

    /// <summary>
    /// An auto-property keeps its value in a field such as &lt;Size&gt;k__BackingField, which
    /// splits into "", "Size" and the rest, and so gives Size. A plain name stays in one piece and
    /// is returned whole.
    /// </summary>
    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, ..] ? property : field.Name;

    /// <summary>A value, a function, a read-only view, or an object of ours that has only such fields and sets none.</summary>
    static bool NeverChanges(Type type) =>
        type.IsValueType
        || type.IsAssignableTo(typeof(Delegate))
        || (type.IsGenericType ? type.GetGenericTypeDefinition() : type) is var plain
            && (Unchanging.Contains(plain) || plain.Namespace is "System.Collections.Frozen" or "System.Collections.Immutable")
        || Checked.Contains(type.Assembly)
            && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .All(field => field.IsInitOnly && (field.FieldType == type || NeverChanges(field.FieldType)));
}

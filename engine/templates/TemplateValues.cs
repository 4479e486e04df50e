using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Pip.Engine;

/// <summary>Turns a template's texts into the values of one object's components.</summary>
sealed class TemplateValues(SceneObject owner, AssetSource assets)
{
    const string OtherTemplate = "template:";

    // Of a method that nobody holds, a garbage collection drops the compiled call, and the next frame to need it would be late.
    static readonly ConcurrentDictionary<Type, MethodInvoker?> Parsers = [];

    /// <summary>Reads numbers between blanks. One number stands for all.</summary>
    public static float[] Numbers(string text, int count)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(words, word => float.Parse(word, CultureInfo.InvariantCulture));
        if (numbers.Length == 1) return [.. Enumerable.Repeat(numbers[0], count)];
        return numbers.Length == count ? numbers : throw new FormatException($"\"{text}\" should be {count} numbers");
    }

    public object? Parse(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (text == "none" && (!type.IsValueType || Nullable.GetUnderlyingType(type) != null)) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;

        if (type.IsEnum) return Enum.Parse(type, text);
        if (type.IsPrimitive) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type == typeof(Vector2)) return new Vector2(Numbers(text, 2));
        if (type == typeof(Vector3)) return new Vector3(Numbers(text, 3));
        if (type == typeof(Vector4)) return new Vector4(Numbers(text, 4));
        if (type.IsAssignableTo(typeof(SceneMember))) return As(type, Referenced(text));
        if (type.IsAssignableTo(typeof(EngineObject))) return assets.Require(text, type);
        if (type.IsAssignableTo(typeof(IList))) return ParseList(text, type);
        var parser = Parsers.GetOrAdd(type, ParserOf) ?? throw new InvalidDataException($"a template can't give a {type.Name}");
        return parser.Invoke(null, text);
    }

    /// <summary>What fills a reference that the template leaves out: the one object here or below that bears the member's name.</summary>
    public SceneMember? Namesake(ComponentMember member)
    {
        var found = owner.GetComponentsInChildren<Transform>(includeInactive: true).FindAll(candidate => candidate.Name == member.Name);
        if (found.Count > 1) throw Ambiguous(found);
        return found.Count == 0 ? null : As(member.Type, found[0].SceneObject);
    }

    static MethodInvoker? ParserOf(Type type) =>
        type.GetMethod("Parse", [typeof(string)]) is { IsStatic: true } parse ? MethodInvoker.Create(parse) : null;

    IList ParseList(string text, Type type)
    {
        var itemType = type.GetElementType() ?? type.GetGenericArguments()[0];
        var words = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var items = Array.CreateInstance(itemType, words.Length);
        for (var i = 0; i < words.Length; i++) items.SetValue(Parse(words[i], itemType), i);
        return type.IsArray ? items : (IList)Activator.CreateInstance(type, items)!;
    }

    SceneObject Referenced(string text)
    {
        if (text.StartsWith(OtherTemplate)) return assets.Require<SceneObject>(text[OtherTemplate.Length..]);

        // The first name is looked for here and below, then further and further up; each further name below the one before.
        var names = text.Split('/');
        for (var scope = owner.Transform; scope != null; scope = scope.Parent)
            if (names.Aggregate((Transform?)scope, (at, name) => at == null ? null : Nearest(at, name)) is { } found)
                return found.SceneObject;
        throw new InvalidDataException($"there is no object \"{text}\"");
    }

    static Transform? Nearest(Transform top, string name)
    {
        if (name == ".") return top;
        if (name == "..") return top.Parent;
        var found = Levels(top).Select(level => level.FindAll(member => member.Name == name)).FirstOrDefault(level => level.Count > 0);
        return found is { Count: > 1 } ? throw Ambiguous(found) : found?[0];
    }

    static IEnumerable<List<Transform>> Levels(Transform top)
    {
        for (List<Transform> level = [top]; level.Count > 0; level = [.. level.SelectMany(member => member.Children)]) yield return level;
    }

    static SceneMember As(Type type, SceneObject target) => type.IsInstanceOfType(target)
        ? target
        : target.ComponentList.Find(type.IsInstanceOfType) ?? throw new InvalidDataException($"{target.Path} has no {type.Name}");

    static InvalidDataException Ambiguous(List<Transform> found) =>
        new($"say which is meant: {found[0].SceneObject.Path} or {found[1].SceneObject.Path}");
}

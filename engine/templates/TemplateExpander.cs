using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pip.Engine;

/// <summary>Turns a template as it is written, with pieces, styles and short forms, into plain objects and components.</summary>
/// <param name="constants">What <c>{Name}</c> stands for in every file, such as the colours of the palette.</param>
public sealed partial class TemplateExpander(IReadOnlyDictionary<string, string> constants)
{
    const string Place = TemplateReader.PlaceAttribute;
    const int DeepestNesting = 64;

    static readonly IReadOnlyList<string> Placements = ["Anchor", "Margin", "Box", "Center"];

    readonly Dictionary<string, XElement> pieces = [];
    readonly Dictionary<string, XElement> styles = [];

    /// <summary>Reads a file; each element then knows the line that it stands on.</summary>
    public static XElement Parse(string xml, string file)
    {
        try
        {
            var root = XElement.Parse(xml, LoadOptions.SetLineInfo);
            foreach (var element in root.DescendantsAndSelf())
                element.SetAttributeValue(Place, $"{file}({((IXmlLineInfo)element).LineNumber})");
            return root;
        }
        catch (XmlException failure)
        {
            throw new InvalidDataException($"{file}({failure.LineNumber}): {failure.Message}");
        }
    }

    /// <summary>Learns the pieces and styles of a file whose root is <c>Pieces</c>.</summary>
    public void Learn(XElement file)
    {
        foreach (var definition in file.Elements())
        {
            var name = definition.Attribute("Name")?.Value ?? throw Fault(definition, "needs a Name");
            var isStyle = definition.Name == "Style";
            if (!isStyle && definition.Elements().Count() != 1) throw Fault(definition, "a piece holds exactly one element");
            if (!isStyle && UnusedParameter(definition) is { } unused) throw Fault(definition, $"{name} never uses its {unused}");
            if (!isStyle && ComponentType.Named(name) != null) throw Fault(definition, $"{name} is the name of a component");
            if (!(isStyle ? styles : pieces).TryAdd(name, definition)) throw Fault(definition, $"{name} is defined twice");
        }
    }

    /// <exception cref="InvalidDataException">The message names file and line.</exception>
    public XElement Expand(XElement template) => ExpandObject(Substituted(template, new Dictionary<string, string>()), depth: 0);

    static string? UnusedParameter(XElement piece)
    {
        var content = piece.Elements().Single().ToString();
        var parameters = piece.Attributes().Select(parameter => parameter.Name.LocalName);
        return parameters.FirstOrDefault(name => name is not ("Name" or Place) && !content.Contains($"{{{name}}}"));
    }

    XElement ExpandObject(XElement written, int depth)
    {
        if (depth > DeepestNesting) throw Fault(written, "a piece contains itself");
        ApplyStyles(written);

        XElement made;
        if (pieces.TryGetValue(written.Name.LocalName, out var piece))
        {
            made = ExpandObject(Instance(piece, written), depth + 1);
        }
        else
        {
            made = new XElement("Object", written.Attribute(Place));
            var type = ComponentType.Named(written.Name.LocalName);
            if (type == null && written.Name != "Object") throw Fault(written, "there is no such component or piece");
            if (type != null) made.Add(new XElement(written.Name, written.Attributes().Where(attribute => !IsOfObject(attribute, type))));
            made.Add(written.Attributes().Where(attribute => attribute.Name != Place && (type == null || IsOfObject(attribute, type))));
        }
        // A slot is used up where its piece is used; one that the user wrote in turn is passed on.
        var slot = made.Descendants("Slot").FirstOrDefault();
        AddChildren(made, written, slot, depth);
        slot?.Remove();
        return made;
    }

    /// <summary>The piece's element with the parameters filled in, and with the other attributes of its use laid over it.</summary>
    XElement Instance(XElement piece, XElement use)
    {
        var parameters = piece.Attributes().Where(attribute => attribute.Name != "Name" && attribute.Name != Place).ToDictionary(
            attribute => attribute.Name.LocalName,
            attribute => use.Attribute(attribute.Name)?.Value ?? Substituted(attribute.Value, piece, constants));
        var instance = Substituted(piece.Elements().Single(), parameters);

        // A fault is told by the template's own line and by the line of the innermost piece.
        var outermost = use.Attribute(Place)?.Value.Split(" > ")[0];
        foreach (var element in instance.DescendantsAndSelf())
            element.SetAttributeValue(Place, $"{outermost} > {element.Attribute(Place)?.Value}");
        Overlay(instance, use.Attributes().Where(attribute => !parameters.ContainsKey(attribute.Name.LocalName)));
        return instance;
    }

    void AddChildren(XElement target, XElement written, XElement? slot, int depth)
    {
        foreach (var child in written.Elements())
        {
            ApplyStyles(child);
            if (child.Name == "Change") Change(target, child, depth);
            else if (IsPlainComponent(child)) AddComponent(target, child);
            else
            {
                var made = child.Name == "Slot" ? new XElement("Slot") : ExpandObject(child, depth + 1);
                if (slot != null) slot.AddBeforeSelf(made);
                else target.Add(made);
            }
        }
    }

    void Change(XElement target, XElement change, int depth)
    {
        var name = change.Attribute("Of")?.Value;
        var found = target.Descendants("Object").Where(candidate => candidate.Attribute("Name")?.Value == name).ToList();
        if (found.Count != 1) throw Fault(change, $"{found.Count} objects are called \"{name}\"");
        Overlay(found[0], change.Attributes().Where(attribute => attribute.Name != "Of"));
        AddChildren(found[0], change, slot: null, depth);
    }

    static void AddComponent(XElement target, XElement component)
    {
        if (component.HasElements) throw Fault(component, "give it a Name, or it can't hold anything");
        var repeatable = ComponentType.Named(component.Name.LocalName)!.Type.IsDefined(typeof(RepeatableAttribute), inherit: true);
        if (!repeatable && target.Element(component.Name) is { } existing) Overlay(existing, component.Attributes());
        else target.Add(new XElement(component));
    }

    static void Overlay(XElement target, IEnumerable<XAttribute> attributes)
    {
        var settings = attributes.Where(attribute => attribute.Name != Place).ToList();
        // A new way of placing replaces the old one instead of mixing with it.
        if (settings.Exists(attribute => Placements.Contains(attribute.Name.LocalName)))
            target.Attributes().Where(attribute => Placements.Contains(attribute.Name.LocalName) || attribute.Name == "At").Remove();
        if (settings.Exists(attribute => attribute.Name == "Margin")) target.Attribute("Size")?.Remove();
        foreach (var attribute in settings) target.SetAttributeValue(attribute.Name, attribute.Value);
    }

    /// <summary>What an element says itself wins over its style, and a style over the style that it builds on.</summary>
    void ApplyStyles(XElement element)
    {
        if (pieces.TryGetValue(element.Name.LocalName, out var piece) && piece.Attribute("Style") != null) return;
        for (var depth = 0; element.Attribute("Style") is { } named; depth++)
        {
            if (depth > DeepestNesting || !styles.TryGetValue(named.Value, out var style))
                throw Fault(element, $"there is no style \"{named.Value}\"");
            named.Remove();
            foreach (var attribute in style.Attributes().Where(given => given.Name != "Name" && element.Attribute(given.Name) == null))
                element.SetAttributeValue(attribute.Name, Substituted(attribute.Value, style, constants));
        }
    }

    /// <summary>A copy with every <c>{Name}</c> replaced, less empty attributes and elements whose condition fails.</summary>
    XElement Substituted(XElement written, IReadOnlyDictionary<string, string> parameters)
    {
        var copy = new XElement(written.Name);
        foreach (var attribute in written.Attributes().Where(attribute => attribute.Name != "If" && attribute.Name != "Unless"))
        {
            var value = Substituted(attribute.Value, written, parameters);
            if (value != "" || attribute.Value == "") copy.SetAttributeValue(attribute.Name, value);
        }
        bool? Holds(XElement child, string condition) =>
            child.Attribute(condition) is { } text ? Substituted(text.Value, child, parameters) is not ("" or "false") : null;
        copy.Add(written.Elements().Where(child => Holds(child, "If") != false && Holds(child, "Unless") != true)
            .Select(child => Substituted(child, parameters)));
        return copy;
    }

    string Substituted(string text, XElement at, IReadOnlyDictionary<string, string> parameters) => Placeholder().Replace(text, match =>
        parameters.GetValueOrDefault(match.Groups[1].Value) ?? constants.GetValueOrDefault(match.Groups[1].Value)
        ?? throw Fault(at, $"nothing is called {match.Value}"));

    static bool IsPlainComponent(XElement element) =>
        ComponentType.Named(element.Name.LocalName) is { } type && !element.Attributes().Any(attribute => IsOfObject(attribute, type));

    static bool IsOfObject(XAttribute attribute, ComponentType type) =>
        ObjectAttributes.Has(attribute.Name.LocalName) && type.Member(attribute.Name.LocalName) == null;

    static InvalidDataException Fault(XElement element, string fault) => new($"{element.Attribute(Place)?.Value}: {element.Name}: {fault}");

    [GeneratedRegex(@"\{([A-Za-z]\w*)\}")]
    private static partial Regex Placeholder();
}

/// <summary>Lets a template put several components of this class on one object; otherwise naming it again changes the first.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RepeatableAttribute : Attribute;

using System.Xml.Linq;

namespace Pip.Engine;

/// <summary>
/// Builds dormant objects from a template whose pieces have been expanded: nothing but <c>Object</c> elements and their components.
/// A wrong value is reported with its place, and the rest is built all the same.
/// </summary>
public sealed class TemplateReader
{
    /// <summary>The attribute in which an expanded element remembers the file and line that it was written on.</summary>
    /// <remarks>No field can bear this name.</remarks>
    internal const string PlaceAttribute = "written-at";

    readonly string path;
    readonly AssetSource assets;
    readonly List<(XElement Element, Component Component)> components = [];

    TemplateReader(string path, AssetSource assets) => (this.path, this.assets) = (path, assets);

    public static SceneObject Read(byte[] xml, string path, AssetSource assets) => Read(XElement.Load(new MemoryStream(xml)), path, assets);

    public static SceneObject Read(XElement expanded, string path, AssetSource assets)
    {
        var reader = new TemplateReader(path, assets);
        var root = reader.ReadObject(expanded, null);
        if (expanded.Attribute("Name") == null) root.Name = Path.GetFileName(path);
        foreach (var (element, component) in reader.components) reader.Fill(component, element);
        foreach (var (element, component) in reader.components) reader.Try(element, element.Name.LocalName, component.OnTemplateLoaded);
        return root;
    }

    SceneObject ReadObject(XElement element, Transform? parent)
    {
        var made = new SceneObject("Object", parent, inScene: false);
        foreach (var (name, apply) in ObjectAttributes.InOrder)
            if (element.Attribute(name) is { } attribute) Try(element, name, () => apply(made, attribute.Value));
        foreach (var attribute in SettingsOf(element).Where(attribute => !ObjectAttributes.Has(attribute.Name.LocalName)))
            Report(element, attribute.Name.LocalName, "an object has no such attribute");

        foreach (var child in element.Elements())
        {
            if (child.Name == "Object") ReadObject(child, made.Transform);
            else if (ComponentType.Named(child.Name.LocalName) is { } type) components.Add((child, made.Attach(type.Create())));
            else Report(child, child.Name.LocalName, "there is no such component or piece");
        }
        return made;
    }

    void Fill(Component component, XElement element)
    {
        var type = ComponentType.Of(component.GetType());
        var values = new TemplateValues(component.SceneObject, assets);
        foreach (var attribute in SettingsOf(element))
        {
            Try(element, $"{element.Name}.{attribute.Name}", () =>
            {
                var member = type.Member(attribute.Name.LocalName) ?? throw new InvalidDataException("there is no such field");
                if (assets.TextKeys is { } keys && member.IsTextKey && attribute.Value != "" && !keys.Contains(attribute.Value))
                    throw new InvalidDataException($"there is no text \"{attribute.Value}\"");
                member.Set(component, values.Parse(attribute.Value, member.Type));
            });
        }

        foreach (var member in type.Members)
        {
            if (!member.Type.IsAssignableTo(typeof(EngineObject)) || member.IsDerived || element.Attribute(member.Name) != null) continue;
            Try(element, $"{element.Name}.{member.Name}", () =>
            {
                if (member.Type.IsAssignableTo(typeof(SceneMember)) && values.Namesake(member) is { } found) member.Set(component, found);
                else if (assets.TextKeys != null && member.Get(component) == null && !member.AllowsNull)
                    throw new InvalidDataException("is not set, and no object below bears that name");
            });
        }
    }

    static IEnumerable<XAttribute> SettingsOf(XElement element) =>
        element.Attributes().Where(attribute => attribute.Name != PlaceAttribute);

    void Try(XElement element, string what, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Report(element, what, failure.GetBaseException().Message);
        }
    }

    void Report(XElement element, string what, string fault) =>
        assets.ReportFault($"{element.Attribute(PlaceAttribute)?.Value ?? path}: {what}: {fault}");
}

using System.Text;
using System.Xml.Linq;
using Pip.Engine;
using SkiaSharp;

namespace Pip.Content;

/// <summary>Expands every "name.xml" that a maker made into the template "name".</summary>
static class TemplateCompiler
{
    public static List<AssetFile> Compile(IEnumerable<AssetFile> made, List<string> faults)
    {
        var byKind = made.ToLookup(asset => asset.Path.EndsWith(".xml"));
        var expander = new TemplateExpander(Palette());
        List<(string Path, XElement Root)> templates = [];
        foreach (var file in byKind[true])
        {
            Try(() =>
            {
                var root = TemplateExpander.Parse(Encoding.UTF8.GetString(file.Bytes), $"templates/{file.Path}");
                if (root.Name == "Pieces") expander.Learn(root);
                else templates.Add((Path.ChangeExtension(file.Path, null), root));
            });
        }

        // Every template would miss the pieces of a file that breaks off.
        if (faults.Count > 0) return [];
        var assets = byKind[false].ToList();
        foreach (var (path, root) in templates) Try(() => assets.Add(new AssetFile(path, Expanded(root))));
        return assets;

        byte[] Expanded(XElement root) => Encoding.UTF8.GetBytes(expander.Expand(root).ToString(SaveOptions.DisableFormatting));

        void Try(Action step)
        {
            try
            {
                step();
            }
            catch (InvalidDataException fault)
            {
                faults.Add(fault.Message);
            }
        }
    }

    /// <summary>Each colour of <see cref="Tone"/> by its name, so that one palette serves pictures and templates.</summary>
    static Dictionary<string, string> Palette() => typeof(Tone).GetFields().Where(field => field.FieldType == typeof(SKColor))
        .ToDictionary(field => field.Name, field => $"#{(uint)(SKColor)field.GetValue(null)! & 0xFFFFFF:X6}");
}

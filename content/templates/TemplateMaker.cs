namespace Pip.Content;

/// <summary>Hands over the templates and pieces as they are written; <see cref="TemplateCompiler"/> does the rest.</summary>
class TemplateMaker : AssetMaker
{
    protected virtual string Folder => "templates";

    public sealed override IEnumerable<string> Inputs => [Folder];

    public sealed override IEnumerable<AssetFile> Make(ContentFolder content) =>
        content.Files(Folder, "*.xml").Select(file => new AssetFile(file[(Folder.Length + 1)..], content.ReadBytes(file)));
}

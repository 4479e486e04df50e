namespace Pip.Content;

/// <summary>Hands over the templates and pieces as they are written; <see cref="TemplateCompiler"/> does the rest.</summary>
sealed class TemplateMaker : AssetMaker
{
    public override IEnumerable<string> Inputs => ["templates"];

    public override IEnumerable<AssetFile> Make(ContentFolder content) =>
        content.Files("templates", "*.xml").Select(file => new AssetFile(file["templates/".Length..], content.ReadBytes(file)));
}

namespace Pip.Content;

/// <summary>The configuration tables go into the game as they are written.</summary>
sealed class TableMaker : AssetMaker
{
    public override IEnumerable<string> Inputs => ["tables"];

    public override IEnumerable<AssetFile> Make(ContentFolder content) => content.Files("tables", "*.json")
        .Select(file => new AssetFile(ConfTable.AssetFolder + Path.GetFileName(file), content.ReadBytes(file)));
}

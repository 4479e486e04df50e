namespace Pip.Content;

/// <summary>The lineups that the game shows. Each file is one that the lineup editor can load.</summary>
sealed class LineupMaker : AssetMaker
{
    public override IEnumerable<string> Inputs => ["lineups"];

    public override IEnumerable<AssetFile> Make(ContentFolder content) => content.Files("lineups", "Stage_*.txt")
        .Select(file => new AssetFile($"config/recommendzhenrong/{Path.GetFileName(file)}", content.ReadBytes(file)));
}

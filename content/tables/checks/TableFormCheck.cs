namespace Pip.Content;

/// <summary>Every table has its file and every file its table; all parse, without unknown members or repeated keys.</summary>
sealed class TableFormCheck : ContentCheck
{
    public override bool ReadsOnlyTables => true;

    public override IEnumerable<string> FindFaults(AssetSet assets)
    {
        var strays = assets.All.Select(asset => asset.Path)
            .Where(path => path.StartsWith(ConfTable.AssetFolder, StringComparison.OrdinalIgnoreCase))
            .Except(ConfTableRegistry.LoadList.Select(ConfTable.AssetPath), StringComparer.OrdinalIgnoreCase)
            .Select(path => $"tables/{Path.GetFileName(path)}: the game has no such table");
        return TableFiles.In(assets).Faults.Concat(strays);
    }
}

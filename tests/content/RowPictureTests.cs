using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Pip.Content;

namespace Pip.Tests;

public sealed class RowPictureTests : IDisposable
{
    readonly ContentFolder content = new(Directory.CreateTempSubdirectory("pip").FullName);

    public void Dispose() => Directory.Delete(content.FullPath(""), recursive: true);

    [Theory]
    [InlineData(typeof(BackpackItemMaker), "BackpackItemConf", "101", "Icon", "'swrod'")]
    [InlineData(typeof(ItemPortraitMaker), "BackpackItemConf", "101", "Icon", "''")]
    [InlineData(typeof(RowPictureMaker), "PayItemConf", "1", "ShowIcon", "'diamonds-0'")]
    public void A_row_that_cannot_be_drawn_is_named_by_file_row_and_field(Type maker, string table, string key, string field, string json)
    {
        var assets = new AssetCopy();
        assets.EditRows(table, rows => rows[0]![field] = JsonNode.Parse(json.Replace('\'', '"')));
        LayOut(assets);

        var fault = Assert.Throws<ContentException>(() => ((AssetMaker)Activator.CreateInstance(maker)!).Make(content).ToList());

        Assert.StartsWith($"tables/{table}Table.json: row {key}, {field}: ", fault.Message);
    }

    [Fact]
    public void Wrong_rows_are_told_all_at_once_before_anything_is_drawn()
    {
        var assets = new AssetCopy();
        assets.EditRows("BackpackItemConf", rows => (rows[0]!["Damge"], rows[1]!["SpriteWidth"]) = (12, 0));
        assets.EditRows("LevelConf", rows => rows[0]!["Exp"] = 0);
        LayOut(assets);

        var faults = Pip.Content.Program.Pack(content, content.FullPath("packed"), Platform.BundlePlatform);

        Assert.Equal(
            [
                "tables/BackpackItemConfTable.json: row 101, Damge",
                "tables/BackpackItemConfTable.json: row 102, SpriteWidth",
                "tables/LevelConfTable.json: row 1, Exp",
            ],
            faults.Select(fault => string.Join(':', fault.Split(':').Take(2))).Distinct().Order());
    }

    /// <summary>Makes a content folder of these tables and the real pictures.</summary>
    void LayOut(AssetCopy assets, [CallerFilePath] string thisFile = "")
    {
        foreach (var folder in new[] { "pictures", "node_modules" })
            Directory.CreateSymbolicLink(content.FullPath(folder), Path.GetFullPath($"{thisFile}/../../../content/{folder}"));
        Directory.CreateDirectory(content.FullPath("tables"));
        foreach (var path in ConfTableRegistry.LoadList.Select(ConfTable.AssetPath))
            File.WriteAllBytes(content.FullPath($"tables/{Path.GetFileName(path)}"), assets[path]);
    }
}

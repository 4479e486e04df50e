using System.Text;
using System.Text.Json.Nodes;

namespace Pip.Content;

/// <summary>The configuration tables go into the game as they are written, but for <see cref="Placeholders"/> in their texts.</summary>
sealed class TableMaker : AssetMaker
{
    public override IEnumerable<string> Inputs => ["texts/Placeholders.cs", .. RowNumbers.Inputs];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var numbers = new RowNumbers(content);
        return content.WrittenTables()
            .Select(file => Placeholders.AreIn(Encoding.UTF8.GetString(file.Bytes)) ? Filled(file, numbers) : file);
    }

    static AssetFile Filled(AssetFile file, RowNumbers numbers)
    {
        var rows = numbers.Rows(Path.GetFileName(file.Path).Replace("ConfTable.json", ""));
        var table = JsonNode.Parse(file.Bytes)!;
        var placeholders = new Placeholders(numbers);
        foreach (var (fields, row) in table["List"]!.AsArray().Zip(rows))
        {
            foreach (var (name, value) in fields!.AsObject().ToList())
                if (value is JsonValue cell && cell.TryGetValue<string>(out var text))
                    fields[name] = placeholders.Fill(TableFiles.PlaceOf(row, name), text, row);
        }
        return file with { Bytes = Encoding.UTF8.GetBytes(table.ToJsonString()) };
    }
}

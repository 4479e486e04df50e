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
        return content.Files("tables", "*.json").Select(file => new AssetFile(
            ConfTable.AssetFolder + Path.GetFileName(file),
            Placeholders.AreIn(content.ReadText(file)) ? Filled(file, content.ReadText(file), numbers) : content.ReadBytes(file)));
    }

    static byte[] Filled(string file, string json, RowNumbers numbers)
    {
        var rows = numbers.Rows(Path.GetFileName(file).Replace("ConfTable.json", "")); // first, as this names what is wrong in the file
        var table = JsonNode.Parse(json)!;
        var placeholders = new Placeholders(numbers);
        foreach (var (fields, row) in table["List"]!.AsArray().Zip(rows))
        {
            foreach (var (name, value) in fields!.AsObject().ToList())
                if (value is JsonValue cell && cell.TryGetValue<string>(out var text))
                    fields[name] = placeholders.Fill(TableFiles.PlaceOf(row, name), text, row);
        }
        return Encoding.UTF8.GetBytes(table.ToJsonString());
    }
}

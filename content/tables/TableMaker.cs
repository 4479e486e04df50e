/*
 * Passes each written table on, rewriting only those that have placeholders or whose rows take a
 * name or text from the Chinese texts. For these it walks the JSON and the parsed rows side by
 * side: the row supplies numbers and text keys, the JSON receives the results. One RowNumbers
 * serves all tables, so each is read once.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Pip.Content;

/// <summary>
/// The configuration tables go into the game as they are written, but for <see cref="Placeholders"/> in their texts. What a row is called
/// and what it says in Chinese stands with the other texts, and comes into its cells from there.
/// </summary>
sealed class TableMaker : AssetMaker
{
    /// <summary>
    /// The texts count as an input because Make runs TextMaker for the Chinese ones.
    /// </summary>
    public override IEnumerable<string> Inputs => ["texts", .. RowNumbers.Inputs];

    public override IEnumerable<AssetFile> Make(ContentFolder content)
    {
        var numbers = new RowNumbers(content);
        var chineseByKey = TextMaker.ChineseIn(new AssetSet(new TextMaker().Make(content)));
        return content.WrittenTables().Select(file =>
        {
            // "SkillConfTable.json" becomes "Skill", the name by which RowNumbers looks a table
            // up.
            var rows = numbers.Rows(Path.GetFileName(file.Path).Replace("ConfTable.json", ""));
            return rows.Any(row => TextsOf(row).Any()) || Placeholders.AreIn(Encoding.UTF8.GetString(file.Bytes))
                ? Filled(file, rows, new Placeholders(numbers), chineseByKey)
                : file;
        });
    }

    static AssetFile Filled(
        AssetFile file, IReadOnlyList<KeyAbleConf> rows, Placeholders placeholders, Dictionary<string, string> chineseByKey)
    {
        var table = JsonNode.Parse(file.Bytes)!;
        // Pairs by position, so the rows must stand in the order of the file's list.
        foreach (var (fields, row) in table["List"]!.AsArray().Zip(rows))
        {
            // Loops over a copy, since the body assigns to the object. Only strings directly in a
            // row are filled, not those within lists.
            foreach (var (name, value) in fields!.AsObject().ToList())
                if (value is JsonValue cell && cell.TryGetValue<string>(out var text))
                    fields[name] = placeholders.Fill(TableFiles.PlaceOf(row, name), text, row);
            // Comes second, so that a text replaces whatever the cell held. A key without Chinese
            // leaves the cell alone.
            foreach (var (name, key) in TextsOf(row))
                if (chineseByKey.TryGetValue(key, out var text)) fields[name] = text;
        }
        return file with { Bytes = Encoding.UTF8.GetBytes(table.ToJsonString()) };
    }

    static IEnumerable<(string Field, string Key)> TextsOf(KeyAbleConf row) => row switch
    {
        SkillConf skill => [(nameof(skill.Name), LanguageKeysConst.SkillName(skill.Code))],
        HeroConf unit => [(nameof(unit.Name), LanguageKeysConst.HeroName(unit.Code))],
        MailConf mail =>
        [
            (nameof(mail.Title), LanguageKeysConst.MailTitle(mail.TemplateId)),
            (nameof(mail.Content), LanguageKeysConst.MailContent(mail.TemplateId)),
        ],
        BattleAttrTrainUnlockConf step =>
            [(nameof(step.Description), LanguageKeysConst.TrainUnlockDescription(step.TrainAttrGroup, step.UnlockLevel))],
        BackpackShopValueableTipsConf tip => [(nameof(tip.Tips), LanguageKeysConst.ShopTip(tip.Id))],
        _ => [],
    };
}

/*
 * Walks the tokens of one file forward once and builds a row object for each entry of "List",
 * setting its public fields by reflection. ReadFile skips other members, ReadRow matches each
 * member to a column, and ReadValue converts by the field's type. The rows and buffers belong to
 * the instance, so it serves one file on one thread. Faults that leave a row usable are gathered
 * and reported when the row is whole; a value of the wrong kind throws and ends the reading, and
 * Place then tells where.
 */
using System.Text;
using System.Text.Json;

namespace zolm.confapi;

/// <summary>Reads the rows of one file into the public fields of their class.</summary>
sealed class RowReader(Type rowType, ConfJson.FaultHandler? onFault)
{
    readonly List<KeyAbleConf> rows = [];
    readonly List<(string Member, string Fault)> faults = [];
    readonly HashSet<string> given = [];
    readonly List<string> texts = [];
    readonly List<int> numbers = [];
    Columns? columns;
    /// <summary>
    /// While this is null, Place is empty. A failed row is not in the list yet, so Place adds one
    /// to the count.
    /// </summary>
    string? fieldAtFault;

    /// <summary>After a failure, the row and the field whose value caused it, as the start of a message.</summary>
    public string Place => fieldAtFault is null ? "" : $"row number {rows.Count + 1}, {fieldAtFault}: ";

    public List<KeyAbleConf> ReadFile(ref Utf8JsonReader json)
    {
        json.Read();
        Expect(ref json, JsonTokenType.StartObject);
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            var isList = json.ValueTextEquals("List"u8);
            json.Read();
            if (isList) ReadRows(ref json);
            else json.Skip();
        }
        json.Read(); // Throws when anything follows the object.
        return rows;
    }

    void ReadRows(ref Utf8JsonReader json)
    {
        Expect(ref json, JsonTokenType.StartArray);
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) rows.Add(ReadRow(ref json));
    }

    KeyAbleConf ReadRow(ref Utf8JsonReader json)
    {
        Expect(ref json, JsonTokenType.StartObject);
        columns ??= Columns.Of(rowType);
        var row = (KeyAbleConf)Activator.CreateInstance(rowType)!;
        Column? column = null;
        try
        {
            while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
            {
                // ValueSpan holds the raw bytes, in which escapes would not match a column's name,
                // so only an escaped name is decoded first.
                column = columns.Find(json.ValueIsEscaped ? Encoding.UTF8.GetBytes(json.GetString()!) : json.ValueSpan);
                if (column is null)
                {
                    faults.Add((json.GetString()!, "no such field"));
                    // The reader is still on the name here; Skip moves to the value and over all
                    // that it contains.
                    json.Skip();
                }
                else
                {
                    // Only for who asks: the game starts faster without it.
                    if (onFault is not null && !given.Add(column.Field.Name)) faults.Add((column.Field.Name, "given twice"));
                    // A null leaves what the row class set at creation, such as "" or an empty
                    // list. Of two values for one field the later stays.
                    if (json.Read() && json.TokenType != JsonTokenType.Null) column.Field.SetValue(row, ReadValue(ref json, column));
                }
            }
        }
        catch
        {
            // This is the last member looked up, so broken JSON after a value is reported at the
            // field before it.
            fieldAtFault = column?.Field.Name;
            throw;
        }
        foreach (var (member, fault) in faults) onFault?.Invoke(row, member, fault);
        faults.Clear();
        given.Clear();
        return row;
    }

    object ReadValue(ref Utf8JsonReader json, Column column)
    {
        var type = column.Type;
        if (type == typeof(int)) return json.GetInt32();
        if (type == typeof(string)) return json.GetString()!;
        if (type == typeof(float)) return json.GetSingle();
        if (type == typeof(string[])) return ReadTexts(ref json);
        if (type == typeof(int[])) return ReadNumbers(ref json);
        if (type == typeof(long)) return json.GetInt64();
        if (type == typeof(bool)) return json.GetBoolean();
        if (type.IsEnum) return Enum.ToObject(type, json.GetInt32());
        if (type == typeof(AttrBonus<BattleAttr>[])) return ReadBonuses<BattleAttr>(ref json, column);
        if (type == typeof(AttrBonus<PlayerBackpackAttr>[])) return ReadBonuses<PlayerBackpackAttr>(ref json, column);

        // Arrays of enums end up here. CopyTo accepts an int array for an enum that is stored as
        // int, which is the default.
        var values = ReadNumbers(ref json);
        var codes = Array.CreateInstanceFromArrayType(type, values.Length);
        values.CopyTo(codes, 0);
        return codes;
    }

    /// <summary>The entries of a list, or those that a text joins by "|". One of another form is left out.</summary>
    AttrBonus<TAttr>[] ReadBonuses<TAttr>(ref Utf8JsonReader json, Column column) where TAttr : struct, Enum
    {
        // For example, "1:5||x|2:0.5" gives two bonuses and one fault for "x"; the empty part is
        // dropped silently.
        var bonuses = new List<AttrBonus<TAttr>>();
        var entries = json.TokenType == JsonTokenType.String
            ? json.GetString()!.Split('|', StringSplitOptions.RemoveEmptyEntries)
            : ReadTexts(ref json);
        foreach (var entry in entries)
        {
            if (AttrBonus<TAttr>.TryParse(entry, out var bonus)) bonuses.Add(bonus);
            else faults.Add((column.Field.Name, $"\"{entry}\" is not \"attribute:value\""));
        }
        return [.. bonuses];
    }

    string[] ReadTexts(ref Utf8JsonReader json)
    {
        Expect(ref json, JsonTokenType.StartArray);
        texts.Clear();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) texts.Add(json.GetString() ?? "");
        // The copy gives each row its own array, since the buffer is cleared for the next list.
        return [.. texts];
    }

    int[] ReadNumbers(ref Utf8JsonReader json)
    {
        Expect(ref json, JsonTokenType.StartArray);
        numbers.Clear();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) numbers.Add(json.GetInt32());
        return [.. numbers];
    }

    static void Expect(ref Utf8JsonReader json, JsonTokenType token)
    {
        // ConfJson.Read catches this and throws a ConfTableException that names the file and the
        // place.
        if (json.TokenType != token) throw new JsonException($"expected {token}, found {json.TokenType}");
    }
}

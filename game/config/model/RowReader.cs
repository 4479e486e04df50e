using System.Text;
using System.Text.Json;

namespace zolm.confapi;

/// <summary>Reads the rows of one file into the public fields of their class.</summary>
sealed class RowReader(Type rowType, Action<KeyAbleConf, string>? onUnknownMember)
{
    readonly List<KeyAbleConf> rows = [];
    readonly List<string> unknownMembers = [];
    readonly ArrayList entries = [];
    Column[]? columns;
    Column? column;

    /// <summary>The row and column that reading has got to, as the start of a message.</summary>
    public string Place => column is null ? "" : $"row number {rows.Count + 1}, {column.Field.Name}: ";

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
        var row = (KeyAbleConf)Activator.CreateInstance(rowType)!;
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            column = FindColumn(ref json);
            if (column is null)
            {
                unknownMembers.Add(json.GetString()!);
                json.Skip();
                continue;
            }
            json.Read();
            if (json.TokenType != JsonTokenType.Null)
                column.Field.SetValue(row, column.IsList ? ReadList(ref json, column) : column.ReadValue(ref json));
        }
        column = null;
        foreach (var member in unknownMembers) onUnknownMember?.Invoke(row, member);
        unknownMembers.Clear();
        return row;
    }

    Array ReadList(ref Utf8JsonReader json, Column column)
    {
        Expect(ref json, JsonTokenType.StartArray);
        entries.Clear();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) entries.Add(column.ReadValue(ref json));
        var list = Array.CreateInstanceFromArrayType(column.Field.FieldType, entries.Count);
        entries.CopyTo(list);
        return list;
    }

    Column? FindColumn(ref Utf8JsonReader json)
    {
        columns ??= Column.AllOf(rowType);
        var name = json.ValueIsEscaped ? Encoding.UTF8.GetBytes(json.GetString()!) : json.ValueSpan;

        // Rows mostly list their members alike, so what followed the last column before is tried first.
        if (column?.Follower is { } guess && name.SequenceEqual(guess.Name)) return guess;
        foreach (var candidate in columns)
        {
            if (!name.SequenceEqual(candidate.Name)) continue;
            column?.Follower = candidate;
            return candidate;
        }
        return null;
    }

    static void Expect(ref Utf8JsonReader json, JsonTokenType token)
    {
        if (json.TokenType != token) throw new JsonException($"expected {token}, found {json.TokenType}");
    }
}

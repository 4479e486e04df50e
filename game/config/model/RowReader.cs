using System.Reflection;
using System.Text;
using System.Text.Json;

namespace zolm.confapi;

/// <summary>Reads the rows of one file into the public fields of their class.</summary>
sealed class RowReader(Type rowType, Action<KeyAbleConf, string>? onUnknownMember)
{
    readonly List<KeyAbleConf> rows = [];
    readonly List<string> unknownMembers = [];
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
            if (json.TokenType != JsonTokenType.Null) column.Field.SetValue(row, column.Read(ref json));
        }
        column = null;
        foreach (var member in unknownMembers) onUnknownMember?.Invoke(row, member);
        unknownMembers.Clear();
        return row;
    }

    Column? FindColumn(ref Utf8JsonReader json)
    {
        columns ??= Array.ConvertAll(rowType.GetFields(BindingFlags.Public | BindingFlags.Instance), field => new Column(field));

        // Rows mostly list their members alike, so what followed the last column before is tried first.
        if (column?.Follower is { } guess && json.ValueSpan.SequenceEqual(guess.Name)) return guess;
        foreach (var candidate in columns)
        {
            if (!json.ValueTextEquals(candidate.Name)) continue;
            column?.Follower = candidate;
            return candidate;
        }
        return null;
    }

    static void Expect(ref Utf8JsonReader json, JsonTokenType token)
    {
        if (json.TokenType != token) throw new JsonException($"expected {token}, found {json.TokenType}");
    }

    sealed class Column(FieldInfo field)
    {
        public readonly FieldInfo Field = field;
        public readonly byte[] Name = Encoding.UTF8.GetBytes(field.Name);
        public Column? Follower;

        readonly Type type = field.FieldType;

        public object Read(ref Utf8JsonReader json) => type.IsArray ? ReadList(ref json, type.GetElementType()!) : ReadValue(ref json, type);

        static object ReadValue(ref Utf8JsonReader json, Type type)
        {
            if (type == typeof(int)) return json.GetInt32();
            if (type == typeof(string)) return json.GetString() ?? "";
            if (type == typeof(float)) return json.GetSingle();
            if (type == typeof(long)) return json.GetInt64();
            if (type == typeof(bool)) return json.GetBoolean();
            return Enum.ToObject(type, json.GetInt32());
        }

        static Array ReadList(ref Utf8JsonReader json, Type entryType)
        {
            Expect(ref json, JsonTokenType.StartArray);
            var entries = new List<object>();
            while (json.Read() && json.TokenType != JsonTokenType.EndArray) entries.Add(ReadValue(ref json, entryType));
            var list = Array.CreateInstance(entryType, entries.Count);
            ((ICollection)entries).CopyTo(list, 0);
            return list;
        }
    }
}

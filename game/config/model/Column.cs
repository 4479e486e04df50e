using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace zolm.confapi;

/// <summary>A field of a row class, as the file names it and writes its values.</summary>
sealed class Column(FieldInfo field)
{
    static readonly ConcurrentDictionary<Type, Column[]> ColumnsByRowType = [];

    public readonly FieldInfo Field = field;
    public readonly byte[] Name = Encoding.UTF8.GetBytes(field.Name);
    public readonly bool IsList = field.FieldType.IsArray;

    /// <summary>The column that came next the last time. Only a guess, so threads may overwrite each other's.</summary>
    public Column? Follower;

    readonly Type valueType = field.FieldType.GetElementType() ?? field.FieldType;

    public static Column[] AllOf(Type rowType) => ColumnsByRowType.GetOrAdd(
        rowType, type => Array.ConvertAll(type.GetFields(BindingFlags.Public | BindingFlags.Instance), field => new Column(field)));

    /// <summary>The value at the reader, or one entry of a list.</summary>
    public object ReadValue(ref Utf8JsonReader json)
    {
        if (valueType == typeof(int)) return json.GetInt32();
        if (valueType == typeof(string)) return json.GetString() ?? "";
        if (valueType == typeof(float)) return json.GetSingle();
        if (valueType == typeof(long)) return json.GetInt64();
        if (valueType == typeof(bool)) return json.GetBoolean();
        return Enum.ToObject(valueType, json.GetInt32());
    }
}

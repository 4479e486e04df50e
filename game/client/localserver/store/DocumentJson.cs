using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored form of the documents: every public field, under its own name and in its own order. Never rename one.</summary>
static class DocumentJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ReadNullAsAbsent } },
    };

    public static readonly JsonSerializerOptions KnownNamesOnly = new(Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>A stored null must not get into a field or a dictionary whose readers count on a value.</summary>
    static void ReadNullAsAbsent(JsonTypeInfo type)
    {
        foreach (var field in type.Properties)
        {
            if (field.Set is not { } set) continue;
            field.Set = (record, value) =>
            {
                if (value is IDictionary entries) RemoveNulls(entries);
                if (value is not null) set(record, value);
            };
        }
    }

    static void RemoveNulls(IDictionary entries)
    {
        foreach (var key in entries.Keys.Cast<object>().Where(key => entries[key] is null).ToList()) entries.Remove(key);
    }
}

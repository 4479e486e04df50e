using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace zolm.confapi;

/// <summary>
/// A table's file: an object whose member "List" holds one object a row. Rows are filled straight from the JSON tokens, because
/// the serializer spends longer getting to know 74 row types than this takes to read them all.
/// </summary>
public static class ConfJson
{
    /// <summary>Hears, once a row is whole, what is left out of it: a member that is no column, or an entry of a wrong form.</summary>
    public delegate void FaultHandler(KeyAbleConf row, string member, string fault);

    /// <summary>Reads a table's rows without indexing them. Safe on any thread.</summary>
    /// <exception cref="ConfTableException">The text is no JSON, or a value does not fit its column.</exception>
    public static ConfTable Read(Type tableType, ReadOnlySpan<byte> json, FaultHandler? onFault = null)
    {
        var table = (ConfTable)Activator.CreateInstance(tableType)!;
        var reader = new Utf8JsonReader(json.StartsWith("\uFEFF"u8) ? json[3..] : json);
        var rowReader = new RowReader(table.RowType, onFault);
        try
        {
            table.SetRows(rowReader.ReadFile(ref reader));
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException)
        {
            throw new ConfTableException(tableType, rowReader.Place + failure.Message);
        }
        return table;
    }

    internal static string Write(object rowOrKey) => JsonSerializer.Serialize(rowOrKey, rowOrKey.GetType(), Writing.Options);

    internal static class Writing
    {
        public static readonly JsonSerializerOptions Options = new()
        {
            IncludeFields = true,
            IgnoreReadOnlyProperties = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new AsEntry<BattleAttr>(), new AsEntry<PlayerBackpackAttr>() },
        };

        sealed class AsEntry<TAttr> : JsonConverter<AttrBonus<TAttr>> where TAttr : struct, Enum
        {
            public override AttrBonus<TAttr> Read(ref Utf8JsonReader json, Type type, JsonSerializerOptions options) => json.GetString()!;

            public override void Write(Utf8JsonWriter json, AttrBonus<TAttr> bonus, JsonSerializerOptions options) =>
                json.WriteStringValue($"{bonus}");
        }
    }
}

using System.Text.Encodings.Web;
using System.Text.Json;

namespace zolm.confapi;

/// <summary>
/// A table's file: an object whose member "List" holds one object a row. Rows are filled straight from the JSON tokens, because
/// the serializer spends longer getting to know 74 row types than this takes to read them all.
/// </summary>
public static class ConfJson
{
    /// <summary>Reads a table's rows without indexing them. Safe on any thread.</summary>
    /// <param name="onUnknownMember">Hears of each member that is no column, once its row is whole; otherwise it is ignored.</param>
    /// <exception cref="ConfTableException">The text is no JSON, or a value does not fit its column.</exception>
    public static ConfTable Read(Type tableType, ReadOnlySpan<byte> json, Action<KeyAbleConf, string>? onUnknownMember = null)
    {
        var table = (ConfTable)Activator.CreateInstance(tableType)!;
        var reader = new Utf8JsonReader(json.StartsWith("\uFEFF"u8) ? json[3..] : json);
        var rowReader = new RowReader(table.RowType, onUnknownMember);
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

    static class Writing
    {
        public static readonly JsonSerializerOptions Options = new()
        {
            IncludeFields = true,
            IgnoreReadOnlyProperties = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        };
    }
}

using System.IO.Hashing;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pip.Engine;

/// <summary>
/// The stored form of texts and numbers by key: one JSON object, which begins with the checksum of all that follows it.
/// A value of another kind, from a newer program, is kept as it is.
/// </summary>
static class ValuesJson
{
    const string ChecksumKey = "checksum";

    static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    // Programs from before the checksum keep its entry though they change the rest, but they write it on a line of its own.
    static ReadOnlySpan<byte> GuardStart => "{\"checksum\":"u8;

    public static byte[] ToBytes(KeyValuePair<string, object>[] entries)
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in entries)
            {
                json.WritePropertyName(key);
                if (value is int number) json.WriteNumberValue(number);
                else if (value is JsonElement unknown) unknown.WriteTo(json);
                else json.WriteStringValue((string)value);
            }
            json.WriteEndObject();
        }
        if (entries.Length == 0) return bytes.ToArray();
        var content = bytes.ToArray().AsSpan(1);
        return [.. GuardOf(content), .. content];
    }

    /// <exception cref="InvalidDataException">The content isn't what was saved.</exception>
    public static Dictionary<string, object> Parse(byte[] bytes)
    {
        var isGuarded = bytes.AsSpan().StartsWith(GuardStart);
        if (isGuarded && !bytes.AsSpan().StartsWith(GuardOf(bytes.AsSpan(GuardOf([]).Length))))
            throw new InvalidDataException("its checksum is wrong");
        return ReadEntries(bytes);
    }

    /// <summary>What can still be read of a damaged file, where there is no better one.</summary>
    public static Dictionary<string, object>? Salvage(string file)
    {
        try
        {
            return ReadEntries(File.ReadAllBytes(file));
        }
        catch (Exception)
        {
            return null;
        }
    }

    static byte[] GuardOf(ReadOnlySpan<byte> content) =>
        [.. GuardStart, .. Encoding.ASCII.GetBytes($"\"{Crc32.HashToUInt32(content):x8}\",")];

    static Dictionary<string, object> ReadEntries(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        var entries = json.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => ValueOf(entry.Value));
        entries.Remove(ChecksumKey);
        return entries;
    }

    static object ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Number when value.TryGetInt32(out var number) => number,
        _ => value.Clone(),
    };
}

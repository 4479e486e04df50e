using System.IO.Hashing;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pip.Engine;

/// <summary>
/// The stored form of texts and numbers by key: one JSON object. It begins with the checksum of all that follows, and with one for each
/// line, by which the sound entries of a damaged file are known. A value of another kind, from a newer program, is kept as it is.
/// </summary>
static class ValuesJson
{
    const string ChecksumKey = "checksum";
    const string LinesKey = "lines";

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
        var rest = bytes.ToArray().AsSpan(1);
        var lines = string.Join(' ', LinesOf(Encoding.UTF8.GetString(rest)).Select(ChecksumOf));
        byte[] content = [.. Encoding.ASCII.GetBytes($"\"{LinesKey}\":\"{lines}\","), .. rest];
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

    /// <summary>Of damaged files, the newer first, what is sound in either, and then whatever else can still be read.</summary>
    public static Dictionary<string, object>? Salvage(List<string> files)
    {
        Dictionary<string, object> found = [];
        var texts = files.ConvertAll(ReadText);
        foreach (var text in texts) Take(text, mustBeSound: true);
        foreach (var text in texts) Take(text, mustBeSound: false);
        return found.Count == 0 ? null : found;

        void Take(string text, bool mustBeSound)
        {
            var checksums = text.Split('\n')[0];
            var better = found.Keys.ToHashSet();
            foreach (var line in LinesOf(text).Where(line => !mustBeSound || checksums.Contains(ChecksumOf(line))))
                foreach (var (key, value) in EntryOn(line))
                    if (!better.Contains(key + Preferences.CopySuffix)) found.TryAdd(key, value);
        }
    }

    static IEnumerable<string> LinesOf(string text) => text.Split('\n').Select(line => line.Trim().TrimEnd(','));

    static string ChecksumOf(string line) => $"{Crc32.HashToUInt32(Encoding.UTF8.GetBytes(line)):x8}";

    static string ReadText(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    static Dictionary<string, object> EntryOn(string line)
    {
        try
        {
            return ReadEntries(Encoding.UTF8.GetBytes($"{{{line}}}"));
        }
        catch (JsonException)
        {
            return [];
        }
    }

    static byte[] GuardOf(ReadOnlySpan<byte> content) =>
        [.. GuardStart, .. Encoding.ASCII.GetBytes($"\"{Crc32.HashToUInt32(content):x8}\",")];

    static Dictionary<string, object> ReadEntries(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        var entries = json.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => ValueOf(entry.Value));
        entries.Remove(ChecksumKey);
        entries.Remove(LinesKey);
        return entries;
    }

    static object ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Number when value.TryGetInt32(out var number) => number,
        _ => value.Clone(),
    };
}

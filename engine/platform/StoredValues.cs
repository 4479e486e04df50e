using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pip.Engine;

/// <summary>Texts and whole numbers by key in one JSON file. All changes of a frame are saved together, or not at all.</summary>
sealed class StoredValues(string file, bool isSecret)
{
    static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    Dictionary<string, object>? values;
    bool hasChanges;
    bool hasSaveFailed;

    Dictionary<string, object> Values => values ??= SafeFile.Read(file, Parse) ?? [];

    public object? this[string key]
    {
        get => Values.GetValueOrDefault(key);
        set
        {
            if (Equals(this[key], value)) return;
            if (value == null) Values.Remove(key);
            else Values[key] = value;
            hasChanges = true;
        }
    }

    /// <summary>A save that failed is tried again with the next change, and at the last chance, but not in every frame.</summary>
    public void SaveChanges(bool isLastChance)
    {
        if (!hasChanges && !(hasSaveFailed && isLastChance)) return;
        hasChanges = hasSaveFailed = false;
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in Values)
            {
                if (value is int number) json.WriteNumber(key, number);
                else json.WriteString(key, (string)value);
            }
            json.WriteEndObject();
        }
        try
        {
            // A secret that was deleted must not live on in an older copy.
            SafeFile.Write(file, bytes.ToArray(), keepPrevious: !isSecret, isSecret);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            hasSaveFailed = true;
            EngineLog.Error($"{file} could not be saved: {failure.Message}");
        }
    }

    static Dictionary<string, object> Parse(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        return json.RootElement.EnumerateObject().ToDictionary(
            entry => entry.Name,
            entry => entry.Value.ValueKind == JsonValueKind.Number ? entry.Value.GetInt32() : (object)(entry.Value.GetString() ?? ""));
    }
}

using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pip.Engine;

/// <summary>Texts and whole numbers by key in one JSON file. All changes of a frame are saved together, or not at all.</summary>
sealed class StoredValues(Platform device, string fileName, bool isSecret)
{
    static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly string file = Path.Combine(device.PersistentFolder, fileName);
    readonly BackgroundSaver saver = new();
    Dictionary<string, object>? values;
    bool hasChanges;
    FrameSave? saveOfThisFrame;

    /// <summary>The last save that was heard of has failed.</summary>
    public bool IsFailing { get; private set; }

    public IWaitable SaveOfThisFrame => saveOfThisFrame ??= new FrameSave();

    Dictionary<string, object> Values => values ??= Read();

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

    public void SaveAgain() => hasChanges = true;

    /// <summary>A save that failed is tried again with the next change, but not in every frame.</summary>
    public void SaveChanges()
    {
        ReportFailure();
        if (hasChanges) BeginSave();
        saveOfThisFrame?.Work = saver.Latest;
        saveOfThisFrame = null;
    }

    public void WaitForSave()
    {
        SaveChanges();
        saver.Latest.Wait();
        ReportFailure();
    }

    /// <summary>At the last chance, makes up for a save that failed.</summary>
    public void Close()
    {
        WaitForSave();
        hasChanges = IsFailing;
        WaitForSave();
    }

    void BeginSave()
    {
        hasChanges = false;
        var snapshot = Values.ToArray();
        saver.Begin(() => device.Store(file, ToJson(snapshot), isSecret));
    }

    void ReportFailure()
    {
        var failure = saver.Failure;
        if (failure != null && !IsFailing)
        {
            EngineLog.Error($"{file} could not be saved: {failure.Message}");
            device.Tell(DeviceTrouble.CannotSave, failure.Message);
        }
        IsFailing = failure != null;
    }

    // Lost secrets cost the player nothing but a login.
    Dictionary<string, object> Read()
    {
        var read = SafeFile.Read(file, Parse, out var damaged);
        if (damaged != null && !isSecret) device.Tell(read == null ? DeviceTrouble.LostSave : DeviceTrouble.OlderSave, damaged);
        return read ?? [];
    }

    static byte[] ToJson(KeyValuePair<string, object>[] entries)
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in entries)
            {
                if (value is int number) json.WriteNumber(key, number);
                else json.WriteString(key, (string)value);
            }
            json.WriteEndObject();
        }
        return bytes.ToArray();
    }

    static Dictionary<string, object> Parse(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        return json.RootElement.EnumerateObject().ToDictionary(
            entry => entry.Name,
            entry => entry.Value.ValueKind == JsonValueKind.Number ? entry.Value.GetInt32() : (object)(entry.Value.GetString() ?? ""));
    }

    sealed class FrameSave : IWaitable
    {
        /// <summary>None until the frame has ended.</summary>
        public Task? Work;

        public bool IsDone => Work != null && Job.HasEnded(Work);
    }
}

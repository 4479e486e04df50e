namespace Pip.Engine;

/// <summary>Texts and whole numbers by key in one JSON file. All changes of a frame are saved together, or not at all.</summary>
sealed class StoredValues(Platform device, string fileName, bool isSecret)
{
    readonly string file = Path.Combine(device.PersistentFolder, fileName);
    readonly BackgroundSaver saver = new();
    Dictionary<string, object>? values;
    bool hasChanges;
    FrameSave? saveOfThisFrame;

    /// <summary>Why the last save that was heard of has failed; none if it hasn't.</summary>
    public string? Failure { get; private set; }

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

    /// <summary>At the last chance, makes up for a save that failed, or that somebody has deleted.</summary>
    public void Close()
    {
        WaitForSave();
        hasChanges = Failure != null || (values is { Count: > 0 } && !File.Exists(file));
        WaitForSave();
    }

    void BeginSave()
    {
        hasChanges = false;
        var snapshot = Values.ToArray();
        saver.Begin(() => device.Store(file, ValuesJson.ToBytes(snapshot), isSecret));
    }

    void ReportFailure()
    {
        var failure = saver.Failure?.Message;
        if (failure != null && Failure == null)
        {
            EngineLog.Error($"{file} could not be saved: {failure}");
            device.Tell(DeviceTrouble.CannotSave, failure);
        }
        Failure = failure;
    }

    // Lost secrets cost the player nothing but a login.
    Dictionary<string, object> Read()
    {
        var read = SafeFile.Read(file, ValuesJson.Parse, out var damaged);
        if (damaged.Count == 0 || isSecret) return read ?? [];

        var trouble = read == null ? DeviceTrouble.LostSave : DeviceTrouble.OlderSave;
        if (read == null && ValuesJson.Salvage(damaged) is { } rest) (read, trouble) = (rest, DeviceTrouble.SalvagedSave);
        device.Tell(trouble, damaged[0]);
        return read ?? [];
    }

    sealed class FrameSave : IWaitable
    {
        /// <summary>None until the frame has ended.</summary>
        public Task? Work;

        public bool IsDone => Work != null && Job.HasEnded(Work);
    }
}

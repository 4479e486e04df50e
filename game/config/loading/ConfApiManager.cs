namespace zolm.confapi;

/// <summary>Loads all tables at start-up. Every load ends, with <see cref="hasInit"/> or with an <see cref="InitError"/>.</summary>
public sealed partial class ConfApiManager : SingletonComponent<ConfApiManager>
{
    readonly List<AssetLoader> loaders = [];
    readonly List<string> failures = [];
    InitProgressCallback? progress;
    int loadedCount;
    bool isLoading;
    bool isLoaded;

    /// <summary>Hears the share of the tables that is in. At 1 all can be read, though <see cref="hasInit"/> is not set yet.</summary>
    public delegate void InitProgressCallback(float progress);

    /// <summary>Whether all tables are in.</summary>
    public static bool hasInit => Instance.isLoaded;

    /// <summary>
    /// Why the last load failed, for start-up to show; it names the file. To try again, initialise the asset manager anew,
    /// which forgets failed loads, and call <see cref="ParallelInit"/>.
    /// </summary>
    public string? InitError { get; private set; }

    /// <summary>Starts all loads at once. While they run another call does nothing, and after success it only reports 1.</summary>
    public void ParallelInit(InitProgressCallback? callback = null)
    {
        if (!Begin(callback)) return;
        foreach (var tableType in ConfTableRegistry.LoadList) StartTask(IELoad(tableType));
    }

    public void ReleaseAssetLoaders()
    {
        foreach (var loader in loaders) loader.Release();
        loaders.Clear();
    }

    bool Begin(InitProgressCallback? callback)
    {
        if (isLoaded) callback?.Invoke(1);
        if (isLoaded || isLoading) return false;

        isLoading = true;
        progress = callback;
        loadedCount = 0;
        failures.Clear();
        InitError = null;
        return true;
    }

    IEnumerator IELoad(Type tableType)
    {
        EngineLog.Info($"Load conf: {tableType.FullName}");
        var loader = AssetLoader.LoadAsync<TextAsset>(ConfTable.AssetPath(tableType))!;
        loaders.Add(loader);
        yield return loader;

        var json = (loader.Asset as TextAsset)?.Bytes;
        var reading = Job.Run(() =>
            json is null ? throw new ConfTableException(tableType, "cannot be loaded") : ConfTableRegistry.Build(tableType, json));
        yield return reading;

        if (reading.Failure is { } failure) Fail(failure);
        else Register(reading.Result);
        if (loadedCount + failures.Count == ConfTableRegistry.LoadList.Count) End(tableType);
    }

    void Register(ConfTable table)
    {
        ConfTableRegistry.RegisterTableData(table.GetType(), table);
        loadedCount++;
        try
        {
            progress?.Invoke((float)loadedCount / ConfTableRegistry.LoadList.Count);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, "Reporting the tables' progress");
        }
    }

    void Fail(Exception failure)
    {
        EngineLog.Error(failure.Message);
        failures.Add(failure.Message);
    }

    void End(Type lastTableType)
    {
        isLoading = false;
        progress = null;
        isLoaded = failures.Count == 0;
        InitError = failures.FirstOrDefault();
        if (isLoaded) EngineLog.Info($"Load conf finished: {lastTableType.FullName}");
        ReleaseAssetLoaders();
    }
}

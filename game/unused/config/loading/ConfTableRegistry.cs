using System.Text;
using System.Threading;

namespace zolm.confapi;

public static partial class ConfTableRegistry
{
    /// <summary>The table of this class, or null while it is not loaded.</summary>
    public static ConfTable? GetTableData(Type tableType) => RegisteredTableDict.Value.TryGetValue(tableType, out var table) ? table : null;

    public static bool IsReady() => RegisteredTableDict.Value.Count == LoadList.Count;

    public static void Clear()
    {
        foreach (var table in RegisteredTableDict.Value.Values) table.Publish(isLoaded: false);
        RegisteredTableDict.Value.Clear();
    }

    /// <exception cref="ConfTableException">The text is broken or repeats a key; nothing is registered then.</exception>
    public static void RegisterTableData(Type tableType, string json) =>
        RegisterTableData(tableType, Build(tableType, Encoding.UTF8.GetBytes(json)));

    /// <summary>Loads all tables side by side within the call, for tools and tests. The game uses <see cref="ConfApiManager"/>.</summary>
    /// <exception cref="ConfTableException">A table is broken or repeats a key.</exception>
    public static void LoadAll(Func<string, byte[]> readAsset)
    {
        var files = LoadList.Select(tableType => readAsset(ConfTable.AssetPath(tableType))).ToList();
        var tables = new ConfTable[files.Count];
        var taken = -1;

        // Most tables are read faster than a thread wakes, so a few threads share them, and this one begins at once.
        Task[] helpers = [Task.Run(BuildRest), Task.Run(BuildRest)];
        BuildRest();
        foreach (var helper in helpers) helper.GetAwaiter().GetResult();
        foreach (var table in tables) RegisterTableData(table.GetType(), table);

        void BuildRest()
        {
            while (Interlocked.Increment(ref taken) is var next && next < files.Count)
                tables[next] = Build(LoadList[next], files[next]);
        }
    }

    /// <summary>Empties the registry, has every table loaded by the caller and waits until all are registered.</summary>
    public static IEnumerator InitTask(InitResourceLoaderDelgate startLoad)
    {
        Clear();
        foreach (var tableType in LoadList) startLoad(tableType);
        yield return null;
        yield return new WaitUntil(IsReady);
        foreach (var table in RegisteredTableDict.Value.Values) table.FixUp();
        EngineLog.Info("ConfTableRegistry is ready!");
    }
}

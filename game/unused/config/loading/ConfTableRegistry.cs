using System.Text;

namespace zolm.confapi;

public static partial class ConfTableRegistry
{
    public delegate void InitResourceLoaderDelgate(Type tableType);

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

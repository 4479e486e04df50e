using System.Threading;

namespace Pip.Tools;

/// <summary>Loads all tables side by side within the call. The game itself uses <see cref="ConfApiManager"/>.</summary>
public static class AllTables
{
    /// <exception cref="ConfTableException">A table is broken or repeats a key.</exception>
    public static IReadOnlyList<ConfTable> Load(Func<string, byte[]> readAsset)
    {
        var types = ConfTableRegistry.LoadList;
        var files = types.Select(tableType => readAsset(ConfTable.AssetPath(tableType))).ToList();
        var tables = new ConfTable[files.Count];
        var taken = -1;

        // Most tables are read faster than a thread wakes, so a few threads share them, and this one begins at once.
        Task[] helpers = [Task.Run(BuildRest), Task.Run(BuildRest)];
        BuildRest();
        foreach (var helper in helpers) helper.GetAwaiter().GetResult();
        foreach (var table in tables) ConfTableRegistry.RegisterTableData(table.GetType(), table);
        return tables;

        void BuildRest()
        {
            while (Interlocked.Increment(ref taken) is var next && next < files.Count)
                tables[next] = ConfTableRegistry.Build(types[next], files[next]);
        }
    }
}

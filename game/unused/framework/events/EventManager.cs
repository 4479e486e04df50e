namespace Zolm.Event;

public static partial class EventManager
{
    public static void PrintEventTable()
    {
        EngineLog.Info("\t\t\t=== EventManager PrintEventTable ===");
        foreach (var (name, listeners) in EventTable.Value)
        {
            EngineLog.Info($"\t\t\t{name}\t\t{listeners}");
            foreach (var listener in listeners.GetInvocationList())
                EngineLog.Info($"==> {name} {{{listener.Target} -> {listener.Method.Name}}}");
        }
        EngineLog.Info("\n");
    }
}

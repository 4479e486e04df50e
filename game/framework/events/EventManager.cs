using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zolm.Event;

/// <summary>The event bus; the names stand in <see cref="ZolmEvent"/>. Main thread only.</summary>
public static partial class EventManager
{
    static readonly PerWorld<Dictionary<string, EventCallback>> EventTable = new(() => []);
    static readonly JsonSerializerOptions LogJson = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>A listener that is added twice is called twice.</summary>
    public static void AddListener(string eventType, EventCallback callback) =>
        EventTable.Value[eventType] = EventTable.Value.GetValueOrDefault(eventType) + callback;

    /// <summary>Removes the listener's last occurrence.</summary>
    public static void RemoveListener(string eventType, EventCallback handler)
    {
        if (EventTable.Value.GetValueOrDefault(eventType) - handler is { } rest) EventTable.Value[eventType] = rest;
        else EventTable.Value.Remove(eventType);
    }

    /// <summary>
    /// Calls those who listen at this moment, in order; one that throws stops the rest and reaches the caller.
    /// The parameters are written to the run log: never pass a token or a password.
    /// </summary>
    public static void FireEvent(
        string eventType, object? para1 = null, object? para2 = null, object? para3 = null, object? para4 = null, object? para5 = null)
    {
        EngineLog.Info($"#################Try fire event data: {eventType}");
        if (!EventTable.Value.TryGetValue(eventType, out var listeners)) return;

        var data = DataObjectPool.Factory<EventData>();
        data.EventType = eventType;
        (data.Param1, data.Param2, data.Param3, data.Param4, data.Param5) = (para1, para2, para3, para4, para5);
        try
        {
            EngineLog.Info($"##################Fire event data: {JsonSerializer.Serialize(data, LogJson)}");
            listeners(data);
        }
        finally
        {
            DataObjectPool.Back(data);
        }
    }
}

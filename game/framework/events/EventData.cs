using System.Text.Json.Serialization;

namespace Zolm.Event;

public delegate void EventCallback(EventData data);

/// <summary>What an event carries. The record is reused after the fire, so a listener copies out what it keeps.</summary>
public sealed class EventData : AbstractSimpleObjectPoolItem
{
    public object? Param1 { get; set; }
    public object? Param2 { get; set; }
    public object? Param3 { get; set; }
    public object? Param4 { get; set; }
    public object? Param5 { get; set; }

    [JsonPropertyOrder(1)]
    public string EventType { get; set; } = "";

    public override void OnBackToPool() => Param1 = Param2 = Param3 = Param4 = Param5 = null;
}

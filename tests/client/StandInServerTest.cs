namespace Pip.Tests;

/// <summary>The boot scene's services, a server that the test speaks for, and an ear on the event bus.</summary>
public abstract class StandInServerTest : GameTest
{
    protected StandInServerTest() : base(HeadlessGame.WithServices()) => Server = new();

    private protected StandInServer Server { get; }

    /// <summary>The events that were listened to, each as its name and parameters.</summary>
    protected List<string> Heard { get; } = [];

    protected void Listen(params string[] events)
    {
        foreach (var name in events) EventManager.AddListener(name, Note);
    }

    protected static void Use(params ConfTable[] tables)
    {
        foreach (var table in tables) ConfTableRegistry.RegisterTableData(table.GetType(), table);
    }

    void Note(EventData data)
    {
        object?[] words = data.Param1 is List<ItemTimesChangedEvent> changes
            ? [.. changes.Select(change => $"{change.ItemId}:{change.OldVal}>{change.NewVal}")]
            : [data.Param1, data.Param2, data.Param3, data.Param4, data.Param5];
        Heard.Add($"{data.EventType} {string.Join(' ', words)}".TrimEnd());
    }
}

namespace Zolm.Logic.Ui;

/// <summary>The events of one night, one after another: each begins when the one before has reported that it is done.</summary>
/// <param name="show">Begins an event.</param>
/// <param name="end">Runs when no event is left.</param>
public sealed class EventChain(Action<BattleRoundEventType> show, Action end)
{
    readonly Queue<BattleRoundEventType> events = [];
    readonly Queue<Action> interludes = [];

    /// <summary>Takes the place of the next step once; it has to call <see cref="Next"/> in the end.</summary>
    public Action? Continuation { get; set; }

    bool isContinuing;

    /// <summary>Replaces the events that are left. A super supply is left out until that function is open.</summary>
    public void Load(IEnumerable<BattleRoundEventType>? codes)
    {
        events.Clear();
        var hasSuperSupply = NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_battle_event_super_supply);
        foreach (var code in codes ?? [])
            if (hasSuperSupply || code != BattleRoundEventType.SuperSupply) events.Enqueue(code);
    }

    /// <summary>Puts something before the next event that reports being done as an event does, such as the choice of a new level.</summary>
    public void Interpose(Action interlude) => interludes.Enqueue(interlude);

    public void Next()
    {
        (Continuation, isContinuing) = (null, false);
        if (interludes.TryDequeue(out var interlude)) interlude();
        else if (events.TryDequeue(out var code)) show(code);
        else end();
    }

    /// <summary>The event that is showing is over.</summary>
    public void Done()
    {
        if (Continuation == null) Next();
        else if (!isContinuing)
        {
            isContinuing = true;
            Continuation();
        }
    }
}

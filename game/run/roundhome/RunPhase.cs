namespace Zolm.Logic.Ui;

/// <summary>Where a run stands. From the events to the battle it goes round once a day.</summary>
public enum RunPhase
{
    /// <summary>The backpack is packed and the vanguard marches in.</summary>
    Opening,
    Events,
    Arranging,
    Battle,

    /// <summary>Won, lost or given up: the result is shown.</summary>
    Over,

    /// <summary>Paid for and recorded: nothing more may be granted in it, and the player is on his way home.</summary>
    Closed,
}

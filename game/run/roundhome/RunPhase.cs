namespace Zolm.Logic.Ui;

/// <summary>Where a run stands. From the events to the battle it goes round once a day.</summary>
public enum RunPhase
{
    /// <summary>The backpack is packed and the vanguard marches in.</summary>
    Opening,
    Events,
    Arranging,
    Battle,

    /// <summary>Won, lost or given up: nothing more happens but the way home.</summary>
    Over,
}

namespace Zolm.Logic.Ui;

/// <summary>The announcements that take turns in the marquee's banner.</summary>
sealed partial class MarqueeLines
{
    readonly Queue<string> waiting = [];

    /// <summary>The line in the banner; null while that is free.</summary>
    public string? Showing { get; private set; }

    /// <summary>The seconds that a line gets: the more are waiting, the fewer.</summary>
    public float Seconds => waiting.Count switch
    {
        0 => 5,
        1 => 4,
        2 => 3.5f,
        <= 4 => 3,
        <= 6 => 2.5f,
        _ => 2,
    };

    /// <summary>Gives a free banner to the next line, if one is waiting.</summary>
    public string? TakeNext() => Showing == null && waiting.TryDequeue(out var line) ? Showing = line : null;

    public void EndShowing() => Showing = null;
}

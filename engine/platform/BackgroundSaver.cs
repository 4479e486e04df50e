namespace Pip.Engine;

/// <summary>Saves on another thread, since a flush to the disk can take longer than a frame. Of those that wait, the newest wins.</summary>
sealed class BackgroundSaver
{
    Action? waiting;
    volatile Exception? failure;

    /// <summary>Ends with the save that was begun last, or with a newer one that takes its place. It never throws.</summary>
    public Task Latest { get; private set; } = Task.CompletedTask;

    /// <summary>Why the last save that ended has failed; none if it hasn't.</summary>
    public Exception? Failure => failure;

    public void Begin(Action save)
    {
        var takesPlaceOfAnother = Interlocked.Exchange(ref waiting, save) != null;
        if (!takesPlaceOfAnother) Latest = Latest.ContinueWith(_ => SaveNewest(), TaskScheduler.Default);
    }

    void SaveNewest()
    {
        try
        {
            Interlocked.Exchange(ref waiting, null)!();
            failure = null;
        }
        catch (Exception thrown)
        {
            failure = thrown;
        }
    }
}

namespace Pip.Engine;

/// <summary>Saves on another thread, since a flush to the disk can take longer than a frame. Of those that wait, the newest wins.</summary>
sealed class BackgroundSaver
{
    readonly Lock gate = new();
    Action? waiting;
    Task work = Task.CompletedTask;
    bool isWorking;
    volatile Exception? failure;

    /// <summary>Why the last save that ended has failed; none if it hasn't.</summary>
    public Exception? Failure => failure;

    public void Begin(Action save)
    {
        lock (gate)
        {
            waiting = save;
            if (!isWorking) work = Task.Run(Work);
            isWorking = true;
        }
    }

    public void Wait() => work.Wait();

    void Work()
    {
        while (Next() is { } save)
        {
            try
            {
                save();
                failure = null;
            }
            catch (Exception thrown)
            {
                failure = thrown;
            }
        }
    }

    Action? Next()
    {
        lock (gate)
        {
            (var next, waiting) = (waiting, null);
            isWorking = next != null;
            return next;
        }
    }
}

namespace Pip.Engine;

/// <summary>Work on another thread that a task can wait for. It must not touch the scene.</summary>
public static class Job
{
    public static Job<T> Run<T>(Func<T> work) => new(Task.Run(work));
}

public sealed class Job<T>(Task<T> work) : IWaitable
{
    /// <summary>Without a window this blocks until the work is done, so that a test takes the same frames every time.</summary>
    public bool IsDone => work.IsCompleted || (Platform.Current.IsHeadless && Task.WaitAny(work) == 0);

    /// <summary>What the work threw, if it did.</summary>
    public Exception? Failure => work.Exception?.InnerException;

    /// <summary>Throws what the work threw.</summary>
    public T Result => work.GetAwaiter().GetResult();
}

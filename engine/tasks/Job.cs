namespace Pip.Engine;

/// <summary>Work on another thread that a task can wait for. It must not touch the scene.</summary>
public static class Job
{
    public static Job<T> Run<T>(Func<T> work) => new(Task.Run(work));

    /// <summary>Without a window this blocks until the work is done, so that a test takes the same frames every time.</summary>
    internal static bool HasEnded(Task work) => work.IsCompleted || (Platform.Current.IsHeadless && Task.WaitAny(work) == 0);
}

public sealed class Job<T>(Task<T> work) : IWaitable
{
    /// <inheritdoc cref="Job.HasEnded"/>
    public bool IsDone => Job.HasEnded(work);

    /// <summary>What the work threw, if it did.</summary>
    public Exception? Failure => work.Exception?.InnerException;

    /// <summary>Throws what the work threw.</summary>
    public T Result => work.GetAwaiter().GetResult();
}

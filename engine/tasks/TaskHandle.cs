using System.Collections;

namespace Pip.Engine;

/// <summary>
/// A running task. It yields null for the next frame, a <see cref="WaitForSeconds"/>, a <see cref="WaitForEndOfFrame"/>,
/// an <see cref="IWaitable"/>, or another iterator, which runs to its end first.
/// </summary>
public sealed class TaskHandle : IWaitable
{
    readonly Component host;
    readonly int epoch;
    readonly Stack<IEnumerator> iterators = new(2);
    bool hasEnded;
    object? wait;
    int yieldFrame;
    double dueTime;

    TaskHandle(Component host)
    {
        this.host = host;
        epoch = host.TaskEpoch;
    }

    /// <summary>The task has ended, failed or been stopped.</summary>
    public bool IsDone => hasEnded || epoch != host.TaskEpoch;

    /// <summary>What the task threw, if that ended it. It has been logged.</summary>
    public Exception? Failure { get; private set; }

    public void Stop() => hasEnded = true;

    internal static TaskHandle Start(Component host, IEnumerator steps)
    {
        var task = new TaskHandle(host);
        if (host.IsDestroyed || !host.SceneObject.ActiveInHierarchy)
        {
            if (!host.IsDestroyed && !World.Current.IsQuitting)
                EngineLog.Warning($"A task can't start on the inactive {host.SceneObject.Path}");
            task.Stop();
            return task;
        }
        task.iterators.Push(steps);
        task.Resume();
        return task;
    }

    internal bool IsDue(Clock clock, bool endOfFrame)
    {
        if (endOfFrame != wait is WaitForEndOfFrame) return false;
        if (endOfFrame) return true;
        if (clock.FrameCount == yieldFrame || clock.GameTime < dueTime) return false;
        try
        {
            return wait is not IWaitable { IsDone: false };
        }
        catch (Exception failure)
        {
            Fail(failure);
            return false;
        }
    }

    internal void Resume()
    {
        try
        {
            while (!IsDone && iterators.TryPeek(out var steps))
            {
                if (!steps.MoveNext()) iterators.Pop();
                else if (steps.Current is IEnumerator nested and not IWaitable) iterators.Push(nested);
                else if (steps.Current is not IWaitable { IsDone: true })
                {
                    Suspend(steps.Current);
                    return;
                }
            }
            Stop();
        }
        catch (Exception failure)
        {
            Fail(failure);
        }
        Unwind();
    }

    /// <summary>Runs the <c>finally</c> blocks and ends the <c>using</c>s that a task stood in when it was cut short.</summary>
    internal void Unwind()
    {
        while (iterators.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception failure)
            {
                Fail(failure);
            }
        }
    }

    void Suspend(object? yielded)
    {
        var world = World.Current;
        wait = yielded;
        yieldFrame = world.Clock.FrameCount;
        // A microsecond's grace keeps rounding from adding a frame to a wait of whole frames.
        dueTime = yielded is WaitForSeconds timed ? world.Clock.GameTime + timed.Seconds - 1e-6 : 0;
        world.Tasks.Add(this);
    }

    void Fail(Exception failure)
    {
        Failure = failure;
        Stop();
        EngineLog.Exception(failure, $"A task of {host.GetType().Name} on {host.SceneObject.Path}");
    }
}

namespace Velk.Util;

/// <summary>One-shot callbacks in real time, whatever the scale. They outlive the screen that added them unless it cancels them.</summary>
public sealed class Timer : SingletonComponent<Timer>
{
    readonly List<TimerTask> tasks = [];

    /// <summary>Runs the callback in the first frame that begins more than these seconds from now.</summary>
    public TimerTask AddTimerTask(float timeoutValue, OnTimeoutCallback callback)
    {
        if (callback == null) throw new ArgumentException("Invalid parameter empty callback of AddTimerTask");
        var task = new TimerTask(Time.RealTime, Time.RealTime + timeoutValue, callback);
        tasks.Add(task);
        return task;
    }

    public void CancelTimerTask(TimerTask? task) => task?.IsCancelled = true;

    /// <summary>Runs what is due, in the order of adding.</summary>
    public void UpdateTimer()
    {
        // What a callback adds waits for the next frame, or a task that renews itself without delay would never let this one end.
        var count = tasks.Count;
        for (var i = 0; i < count; i++)
            if (!tasks[i].IsCancelled && tasks[i].timeoutTime < Time.RealTime) Run(tasks[i]);
        tasks.RemoveAll(static task => task.expired || task.IsCancelled);
    }

    protected override void OnUpdate() => UpdateTimer();

    static void Run(TimerTask task)
    {
        task.expired = true;
        try
        {
            task.CallBack();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, "A timer's callback");
        }
    }
}

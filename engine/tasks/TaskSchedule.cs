namespace Pip.Engine;

/// <summary>The suspended tasks, in the order in which their waits began: that is why equal waits end in order.</summary>
sealed class TaskSchedule
{
    readonly List<TaskHandle> waiting = [];

    public void Add(TaskHandle task) => waiting.Add(task);

    public void Step(bool endOfFrame)
    {
        var clock = World.Current.Clock;
        var count = waiting.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var task = waiting[i];
            if (task.IsDone) task.Unwind();
            else if (task.IsDue(clock, endOfFrame)) task.Resume();
            else waiting[kept++] = task;
        }
        waiting.RemoveRange(kept, count - kept);
    }

    public void Clear()
    {
        foreach (var task in waiting.ToArray()) task.Unwind();
        waiting.Clear();
    }
}

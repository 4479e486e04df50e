namespace Velk.Util;

public delegate void OnTimeoutCallback();

/// <summary>A callback that waits in the <see cref="Timer"/>. Its times are real seconds since the start.</summary>
public sealed class TimerTask(float beginTime, float timeoutTime, OnTimeoutCallback callback)
{
    public float beginTime { get; } = beginTime;
    public float timeoutTime { get; } = timeoutTime;
    public OnTimeoutCallback CallBack { get; } = callback;

    /// <summary>The callback has been run.</summary>
    public bool expired { get; internal set; }

    internal bool IsCancelled { get; set; }
}

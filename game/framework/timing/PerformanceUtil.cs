namespace Velk.Util;

/// <summary>Shared wait objects, so that a task's wait allocates nothing.</summary>
public static class PerformanceUtil
{
    static readonly Dictionary<float, WaitForSeconds> WaitsBySeconds = [];

    public static WaitForEndOfFrame NewWaitForEndOfFrame { get; } = new();

    /// <summary>The wait of exactly this much game time. It is kept for the run, so don't ask for random durations.</summary>
    public static WaitForSeconds NewWaitForSeconds(float second) =>
        WaitsBySeconds.GetValueOrDefault(second) ?? (WaitsBySeconds[second] = new WaitForSeconds(second));
}

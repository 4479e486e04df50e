namespace Velk.Util;

/// <summary>Shared wait objects, so that a task's wait allocates nothing.</summary>
public static partial class PerformanceUtil
{
    static readonly PerWorld<Dictionary<float, WaitForSeconds>> WaitsBySeconds = new(() => []);

    /// <summary>The wait of exactly this much game time. It is kept for the run, so don't ask for random durations.</summary>
    public static WaitForSeconds NewWaitForSeconds(float second) =>
        WaitsBySeconds.Value.GetValueOrDefault(second) ?? (WaitsBySeconds.Value[second] = new WaitForSeconds(second));
}

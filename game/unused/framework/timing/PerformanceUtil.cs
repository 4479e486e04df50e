namespace Velk.Util;

public static partial class PerformanceUtil
{
    public static WaitForEndOfFrame NewWaitForEndOfFrame { get; } = new();
}

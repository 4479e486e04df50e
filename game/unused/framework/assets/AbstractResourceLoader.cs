namespace Velk.Asset;

public abstract partial class AbstractResourceLoader
{
    public bool IsSuccess => ResultObject != null && !IsReadyDisposed;

    /// <summary>The real seconds that the load took, or -1 while it runs.</summary>
    public float FinishUsedTime => IsCompleted ? FinishTiming - InitTiming : -1;
}

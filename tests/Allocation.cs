namespace Pip.Tests;

static class Allocation
{
    /// <summary>The bytes that some work always takes. The runtime adds its own now and then, so the least run counts.</summary>
    public static long Of(Action work) => Enumerable.Range(0, 5).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}

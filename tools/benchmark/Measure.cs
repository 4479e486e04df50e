/*
 * Times an action, reduces samples to a median, warms code up, and spreads the bytes allocated
 * over the frames.
 */
using System.Diagnostics;

namespace Pip.Tools;

static class Measure
{
    const int CountedFrames = 120;

    public static double Milliseconds(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static double Median(IEnumerable<double> samples)
    {
        var ordered = samples.Order().ToList();
        // For an even count this is the upper of the two middle values: of 4 samples the third. An
        // empty sequence throws.
        return ordered[ordered.Count / 2];
    }

    /// <summary>Repeats until the runtime has had the time to compile the code in its final form.</summary>
    public static void WarmUp(Action frame)
    {
        var watch = Stopwatch.StartNew();
        // Both bounds have to be met, at least 120 frames and at least 2 seconds.
        for (var frames = 0; frames < CountedFrames || watch.Elapsed.TotalSeconds < 2; frames++) frame();
    }

    /// <summary>
    /// Sees what the calling thread allocates, not what the frame leaves to other threads.
    /// </summary>
    public static double BytesPerFrame(Action frame, int frames = CountedFrames)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++) frame();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames;
    }
}

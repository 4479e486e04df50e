using System.Diagnostics;
using System.Threading;

namespace Velk.Util;

/// <summary>Hears how the download of one file has ended.</summary>
public delegate void DownLoadFileCallback(string downloadFileId, bool success);

/// <summary>The progress of a downloader's one batch. Any thread may report to it.</summary>
sealed class DownloadStatistics
{
    readonly Lock gate = new();
    long begin;
    long bytes;
    int total;
    int finished;

    public bool IsFinished
    {
        get
        {
            lock (gate) return finished >= total;
        }
    }

    /// <summary>In KiB a second since the batch began; 0 before the first.</summary>
    public int Speed => begin == 0 ? 0 : SpeedOf(Interlocked.Read(ref bytes), begin);

    public static int SpeedOf(long bytes, long since) => (int)(bytes / Stopwatch.GetElapsedTime(since).TotalSeconds / 1024);

    public void Begin(int files)
    {
        lock (gate)
        {
            if (!IsFinished) throw new InvalidOperationException("Invalid state, current only support one batch download list!");
            (begin, bytes, total, finished) = (Stopwatch.GetTimestamp(), 0, files, 0);
        }
    }

    public void AddBytes(long count) => Interlocked.Add(ref bytes, count);

    public void FinishFile()
    {
        lock (gate)
        {
            if (++finished == total)
                EngineLog.Info($"Finish all {total}, cost time(ms): {Stopwatch.GetElapsedTime(begin).TotalMilliseconds:F0}");
        }
    }
}

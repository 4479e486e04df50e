using System.Threading;

namespace Velk.Util;

/// <summary>Fetches files in ranges side by side, three files at a time, off the main thread; there, too, the callbacks run.</summary>
public static class HttpDownloader
{
    const int MostFilesAtOnce = 3;
    const int MostPartsByDefault = 4;

    static readonly PerWorld<SemaphoreSlim> Turns = new(() => new(MostFilesAtOnce));
    static readonly PerWorld<DownloadStatistics> Batch = new(() => new());

    public static bool batchDownloadFinished => Batch.Value.IsFinished;

    /// <summary>Fetches every address of a map from address to file id.</summary>
    /// <exception cref="InvalidOperationException">The batch before is still running.</exception>
    public static void DownloadBatch(
        IReadOnlyDictionary<string, string> batchDownloadDict, int threads, string? storeDir, DownLoadFileCallback? downLoadFileCallback)
    {
        Batch.Value.Begin(batchDownloadDict.Count);
        foreach (var (url, id) in batchDownloadDict) Download(url, id, threads, storeDir, downLoadFileCallback);
    }

    /// <summary>Fetches one file in so many parts; 0 leaves their number to the machine.</summary>
    public static void Download(
        string url, string? downloadFileId, int threads, string? storeDir, DownLoadFileCallback? downLoadFileCallback)
    {
        var parts = threads > 0 ? threads : Math.Min(Environment.ProcessorCount, MostPartsByDefault);
        _ = Fetch(new HttpDownloadWorkerBoss(url, downloadFileId, parts, storeDir, downLoadFileCallback));
    }

    /// <summary>The batch's speed, in KiB a second.</summary>
    public static int GetDownloadStatus() => Batch.Value.Speed;

    public static void AddBatchDownloadedFileSize(int bytes) => Batch.Value.AddBytes(bytes);

    static async Task Fetch(HttpDownloadWorkerBoss file)
    {
        await Turns.Value.WaitAsync().ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
        var success = await file.Download();
        Turns.Value.Release();
        Batch.Value.FinishFile();
        file.Report(success);
    }
}

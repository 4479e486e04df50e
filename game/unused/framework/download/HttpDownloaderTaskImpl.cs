using Zolm.HttpDownload;

namespace Velk.Util;

/// <summary>Fetches files whole, sixteen at a time, in tasks of the main thread.</summary>
public sealed class HttpDownloaderTaskImpl : SingletonComponent<HttpDownloaderTaskImpl>
{
    public const int MAX_WWW_COUNT = 16;

    static readonly PerWorld<int> loadingCount = new();

    readonly Queue<HttpDownloadWorkerBoss> waiting = [];
    readonly DownloadStatistics batch = new();

    public static int WWWLoadingCount { get => loadingCount.Value; private set => loadingCount.Value = value; }

    public static bool batchDownloadFinished => Instance.batch.IsFinished;

    /// <inheritdoc cref="HttpDownloader.DownloadBatch"/>
    public static void DownloadBatch(
        IReadOnlyDictionary<string, string> batchDownloadDict, int threads, string? storeDir, DownLoadFileCallback? downLoadFileCallback)
    {
        Instance.batch.Begin(batchDownloadDict.Count);
        foreach (var (url, id) in batchDownloadDict) Download(url, id, threads, storeDir, downLoadFileCallback);
    }

    public static void Download(string url, string? downloadFileId, int threads, string? storeDir, DownLoadFileCallback? callback) =>
        Instance.waiting.Enqueue(new HttpDownloadWorkerBoss(url, downloadFileId, threads, storeDir, callback));

    /// <inheritdoc cref="HttpDownloader.GetDownloadStatus"/>
    public static int GetDownloadStatus() => Instance.batch.Speed;

    public static void StartLoad(HttpDownloadWorkerBoss boss) => Instance.StartTask(Instance.CoLoad(boss));

    /// <summary>Answers whether the file was written.</summary>
    public static bool WriteLocalAsset(string? path, byte[] bytes) => HttpDownloadManager.WriteLocalAsset(path ?? "", bytes);

    protected override void OnUpdate()
    {
        while (WWWLoadingCount < MAX_WWW_COUNT && waiting.TryDequeue(out var file)) StartLoad(file);
    }

    IEnumerator CoLoad(HttpDownloadWorkerBoss file)
    {
        using var request = WebRequest.Get(file.URL, mostBytes: WebRequest.LargestFile);
        WWWLoadingCount++;
        long counted = 0;
        for (var isDone = false; !isDone;)
        {
            yield return null;
            isDone = request.IsDone;
            var received = request.ReceivedBytes;
            batch.AddBytes(received - counted);
            counted = received;
        }
        WWWLoadingCount--;

        var success = request.Error == null && WriteLocalAsset(file.DownloadFile, request.Bytes);
        if (request.Error != null) EngineLog.Error($"Download remote asset error : {request.Error}");
        else if (!success) EngineLog.Error($"Failed to write local asset! {file.DownloadFile}");

        // A failed file counts, too: otherwise no batch could ever follow.
        batch.FinishFile();
        file.Report(success);
    }
}

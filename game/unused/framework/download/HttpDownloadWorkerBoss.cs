using System.Diagnostics;
using System.Threading;
using Zolm.AssetPatch;

namespace Velk.Util;

/// <summary>One file to fetch: it is split into ranges, each is fetched into a file of its own, and these are joined.</summary>
public sealed class HttpDownloadWorkerBoss
{
    readonly HttpClient http = Platform.Current.Http;
    readonly CancellationTokenSource failure = new();
    readonly int partCount;
    HttpDownloadWorker[] workers = [];
    long begin;

    /// <summary>File and id are named as the address ends, and the folder is the player's, unless they are given.</summary>
    public HttpDownloadWorkerBoss(string url, string? downloadFileId, int threads, string? downloadToDir, DownLoadFileCallback? callback)
    {
        var name = url[(url.LastIndexOf('/') + 1)..];
        (URL, partCount, DownLoadFileCallback) = (url, threads, callback);
        DownloadFileId = string.IsNullOrEmpty(downloadFileId) ? name : downloadFileId;
        if (new VersionInfo { path = name }.HasSafePath)
            DownloadFile = Path.Combine(string.IsNullOrEmpty(downloadToDir) ? Platform.Current.PersistentFolder : downloadToDir, name);
    }

    public string URL { get; }

    public string DownloadFileId { get; }

    /// <summary>None where the address doesn't end in a plain file name; such a download fails.</summary>
    public string? DownloadFile { get; }

    public DownLoadFileCallback? DownLoadFileCallback { get; }

    public long GetTotalDownloadedSize() => workers.Sum(worker => worker.ReceivedSize);

    /// <summary>In KiB a second.</summary>
    public int GetDownloadSpeed() => DownloadStatistics.SpeedOf(GetTotalDownloadedSize(), begin);

    /// <summary>Stops all parts; the file then ends as failed.</summary>
    public void MakeItFailure() => failure.Cancel();

    /// <summary>Answers whether the whole file has arrived.</summary>
    public async Task<bool> Download()
    {
        begin = Stopwatch.GetTimestamp();
        try
        {
            var file = DownloadFile ?? throw new IOException("the address ends in no plain file name");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            workers = Split(file, await Measure());
            await Task.WhenAll(workers.Select(Fetch));
            MergeFile(file);
            return true;
        }
        catch (Exception reason)
        {
            EngineLog.Info($"Force make it failure: {DownloadFile ?? DownloadFileId} ({reason.Message})");
            DeleteParts();
            return false;
        }
    }

    internal void Report(bool success)
    {
        try
        {
            DownLoadFileCallback?.Invoke(DownloadFileId, success);
        }
        catch (Exception fault)
        {
            EngineLog.Exception(fault, $"The callback of the download {DownloadFileId}");
        }
    }

    async Task<long> Measure()
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(failure.Token);
        patience.CancelAfter(HttpDownloadWorker.UsualPatience);
        using var reply = await http.GetAsync(URL, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        return reply.EnsureSuccessStatusCode().Content.Headers.ContentLength is { } length && length >= partCount && length <= int.MaxValue
            ? length
            : throw new IOException($"a file of this length can't be split into {partCount} parts");
    }

    HttpDownloadWorker[] Split(string file, long length)
    {
        var share = length / partCount;
        return [.. Enumerable.Range(0, partCount).Select(part =>
            new HttpDownloadWorker(URL, $"{file}_{part}", part * share, part == partCount - 1 ? length - part * share : share))];
    }

    async Task Fetch(HttpDownloadWorker part, int index)
    {
        while (!await part.StartDownloadWorker(http, failure.Token))
        {
            if (!part.MayRetry) MakeItFailure();
            failure.Token.ThrowIfCancellationRequested();
            EngineLog.Info($"Retry for worker {DownloadFileId}_{index}");
        }
    }

    void MergeFile(string file)
    {
        // The first part takes the others in, so that the name never stands for half a file.
        var first = workers[0].DownloadFile;
        using (var whole = new FileStream(first, FileMode.Append))
        {
            foreach (var worker in workers.Skip(1))
            {
                using var part = File.OpenRead(worker.DownloadFile);
                part.CopyTo(whole);
            }
        }
        File.Move(first, file, overwrite: true);
        EngineLog.Info($"Finish merge: {file}");
        DeleteParts();
    }

    void DeleteParts()
    {
        try
        {
            foreach (var worker in workers) File.Delete(worker.DownloadFile);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"A part of a download stays: {failure.Message}");
        }
    }
}

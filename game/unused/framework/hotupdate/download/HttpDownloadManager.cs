namespace Zolm.HttpDownload;

public sealed partial class HttpDownloadManager
{
    public static HttpDownloadReq Download(
        string url, string? downloadFileId, string? md5, string? storePath, DownLoadFileCallback? callback, bool calculateFileSize = false)
        => SubmitDownloadReq(url, downloadFileId, md5, storePath, callback, calculateFileSize);

    /// <summary>Queues one file; it starts in the next frame that has room for it.</summary>
    /// <exception cref="ArgumentException">The id is taken.</exception>
    public static HttpDownloadReq SubmitDownloadReq(
        string url, string? downloadFileId, string? md5, string? storePath, DownLoadFileCallback? callback, bool calculateFileSize = false)
    {
        var request = new HttpDownloadReq(url, downloadFileId, md5, storePath, callback, calculateFileSize);
        Instance.Submit([request]);
        return request;
    }

    /// <summary>Blocks until the server has named the file's size. Gives -1 if it doesn't.</summary>
    public static long GetURLFileSize(string url)
    {
        using var probe = new WWWWithContentLength(url);
        probe.Wait();
        return probe.ContentLength;
    }

    public static int GetStatTotalDownloadingNumber() => Ongoing.Count();

    public static int GetStatTotalDownloadFinishSuccessNumber() => Ongoing.Count(request => request.Done && request.ResultSuccess);

    /// <summary>Kilobytes per second since a time in ticks of the wall clock.</summary>
    public static int GetStatDownloadSpeedStatus(long beginTime)
    {
        var seconds = TimeSpan.FromTicks(Time.Now.Ticks - beginTime).TotalSeconds;
        return beginTime > 0 && seconds > 0 ? (int)(GetStatTotalDownloadedSize() / seconds / 1024) : 0;
    }
}

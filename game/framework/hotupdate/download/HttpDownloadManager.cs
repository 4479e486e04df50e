namespace Zolm.HttpDownload;

/// <summary>Downloads files and verifies them, sixteen at a time, in the order of submitting.</summary>
public sealed partial class HttpDownloadManager : SingletonComponent<HttpDownloadManager>
{
    public const int MAX_WWW_COUNT = 16;

    const int SizeProbes = 5;

    /// <summary>For a file of unknown size: as many as are loaded at a time must find room in memory.</summary>
    const int MostBytesUnlisted = 32 << 20;

    static readonly PerWorld<float> patienceSeconds = new(10);

    readonly List<HttpDownloadReq> waiting = [];
    Dictionary<string, HttpDownloadReq> ongoing = [];
    DownloadResultEventCallback? resultCallback;
    int runningCount;

    /// <summary>How long a server may stay silent before a download fails.</summary>
    public static ref float PatienceSeconds => ref patienceSeconds.Value;

    /// <summary>Every request that is submitted and not yet reported in a batch result.</summary>
    static IEnumerable<HttpDownloadReq> Ongoing => Instance.ongoing.Values;

    /// <summary>Submits all the requests or, if an id is taken, none. A batch that still runs is reported with this one.</summary>
    public static void DownloadBatch(
        IReadOnlyList<DownloadReq>? reqs,
        DownLoadFileCallback? downLoadFileCallback,
        DownloadResultEventCallback? downloadResultEventCallback)
    {
        if (reqs is not [_, ..]) throw new ArgumentException("Invalid argument no req to download");
        Instance.Submit([.. reqs.Select(wanted => new HttpDownloadReq(wanted, downLoadFileCallback))]);
        Instance.resultCallback = downloadResultEventCallback;
    }

    /// <summary>Starts a request now, ahead of those that wait. One that has started already is left alone.</summary>
    public static void StartLoad(HttpDownloadReq req)
    {
        Instance.waiting.Remove(req);
        if (req.beginDownTime == 0) Instance.StartTask(Instance.CoLoad(req));
    }

    /// <summary>Whether a file has that hash. No file has the empty one.</summary>
    public static bool IsInPlace(string path, string? md5) => !string.IsNullOrEmpty(md5) && PathUtil.GetFileMd5(path) == md5;

    /// <summary>Answers whether the file was written.</summary>
    public static bool WriteLocalAsset(string path, byte[] bytes)
    {
        try
        {
            SafeFile.Write(path, bytes, keepPrevious: false);
            LogUtil.Debug($"WriteLocalAsset {path} success");
            return true;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"write local asset [{path}] error : {failure.Message}");
            return false;
        }
    }

    public static bool IsAllDone() => Ongoing.All(request => request.Done);

    public static long GetStatTotalDownloadedSize() => Ongoing.Sum(request => request.TotalDownloadedSize);

    public static float GetStatTotalDownloadProgress() => Ongoing.Select(request => request.Progress).DefaultIfEmpty().Average();

    protected override void OnUpdate()
    {
        while (runningCount < MAX_WWW_COUNT && waiting is [var next, ..]) StartLoad(next);
    }

    static IEnumerator ProbeSize(HttpDownloadReq request)
    {
        for (var i = 0; i < SizeProbes; i++)
        {
            using var probe = new WWWWithContentLength(request.URL);
            yield return probe;
            if (probe.ContentLength < 0) continue;
            EventManager.FireEvent(ZolmEvent.HttpEventUrlFileSizeCalculated, request.DownloadFileId, probe.ContentLength);
            yield break;
        }
    }

    static IEnumerator Fetch(HttpDownloadReq request)
    {
        if (request.CalculateFileSize) yield return ProbeSize(request);
        LogUtil.Debug($"downloading : [{request.URL}] ===> [{request.DownloadFile}]");
        var mostBytes = request.Size > 0 ? Math.Min(request.Size, WebRequest.LargestFile) : MostBytesUnlisted;
        using var www = WebRequest.Get(request.URL, PatienceSeconds, mostBytes);
        var deadline = new Deadline(PatienceSeconds);
        while (deadline.KeepsWaitingFor(www))
        {
            request.UpdateProgress(www.Progress, www.ReceivedBytes);
            yield return null;
        }
        if (www.Error != null)
        {
            EngineLog.Error($"Download {request.URL} error : {www.Error}");
            request.Failure = www.IsGivenUp ? DownloadFailure.Silent
                : www.IsTooLong && www.Status < 400 ? DownloadFailure.TooLong
                : www.Status is >= 400 and < 500 ? DownloadFailure.OtherFile
                : DownloadFailure.Broken;
            yield break;
        }

        request.UpdateProgress(1, www.Bytes.Length);
        LogUtil.Debug($"download remote {request.URL} success");
        if (!WriteLocalAsset(request.DownloadFile, www.Bytes))
        {
            request.Failure = DownloadFailure.Disk;
            yield break;
        }
        request.ResultSuccess = request.Md5 == "" || IsInPlace(request.DownloadFile, request.Md5);
        if (!request.ResultSuccess)
        {
            request.Failure = DownloadFailure.OtherFile;
            EventManager.FireEvent(ZolmEvent.HttpEventUrlFileMd5NotMatch, request.DownloadFileId);
        }
        else if (request.Md5 != "")
        {
            LogUtil.Debug($"Verify local file md5 {request.DownloadFile} success");
        }
    }

    void Submit(List<HttpDownloadReq> requests)
    {
        var ids = ongoing.Keys.ToHashSet();
        if (requests.Find(request => !ids.Add(request.DownloadFileId)) is { } twin)
            throw new ArgumentException($"Failed to download because it's already on going! >> {twin.DownloadFileId} >> {twin.URL}");
        foreach (var request in requests)
        {
            ongoing[request.DownloadFileId] = request;
            waiting.Add(request);
        }
    }

    IEnumerator CoLoad(HttpDownloadReq request)
    {
        request.beginDownTime = Time.Now.Ticks;
        request.ResultSuccess = IsInPlace(request.DownloadFile, request.Md5);
        if (request.ResultSuccess)
        {
            LogUtil.Debug($"Local file exist {request.DownloadFile}, no need to download again");
        }
        else
        {
            runningCount++;
            // As a task of its own, so that the request ends even if a listener throws.
            yield return StartTask(Fetch(request));
            runningCount--;
        }

        request.Done = true;
        try
        {
            request.Callback?.Invoke(request.DownloadFileId, request.ResultSuccess);
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Callback error:{failure.Message}");
        }
        if (!IsAllDone()) yield break;
        LogUtil.Debug($"Finish all {ongoing.Count} download req!");

        // The table is swapped first: the callback may submit the same ids again.
        var result = ongoing;
        ongoing = [];
        resultCallback?.Invoke(result);
    }
}

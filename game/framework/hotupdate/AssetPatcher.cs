using Zolm.HttpDownload;

namespace Zolm.AssetPatch;

/// <summary>Hears that every step of a patch is done, and whether anything had to be downloaded for it.</summary>
public delegate void PatchSuccessCallback(bool hasPatched);

/// <summary>Carries out a patch list: deletes, then downloads in passes until all files are in or it gives up.</summary>
public sealed partial class AssetPatcher : SingletonComponent<AssetPatcher>
{
    const int MostPasses = 5;
    const float RetryPauseSeconds = .5f;

    Dictionary<string, PatchOperation> patchDict = [];
    List<DownloadReq> downloadReqs = [];
    long totalPatchSize;
    long beginPatchTime;
    bool hasFileMd5Failure;
    DownloadFailure worstFailure;

    /// <summary>After giving up: whether the missing files may well come in a moment.</summary>
    public bool MayRetryHelp => worstFailure == DownloadFailure.Broken;

    /// <summary>Runs the list to its end. Without the callback it has given up, or the server has another release by now.</summary>
    public IEnumerator ApplyPath(List<PatchOperation> applyPatchList, PatchSuccessCallback callback)
    {
        hasFileMd5Failure = false;
        DeleteUnusedLocalPatchFiles(applyPatchList);
        patchDict = applyPatchList.Where(step => step.Operation != OperationType.Delete).ToDictionary(step => step.VersionInfo.path);
        PrepareDownloadReqList();
        var hasPatched = downloadReqs.Count > 0;

        for (var pass = 1; downloadReqs.Count > 0; pass++)
        {
            var wanted = downloadReqs.Count;
            yield return DownloadPass();
            PrepareDownloadReqList();
            if (downloadReqs.Count == 0) break;
            if (downloadReqs.Count < wanted) AssetHotUpdator.Instance.BeginBudget();

            if (hasFileMd5Failure)
            {
                yield return AssetHotUpdator.Instance.CheckServerVersionChanged();
                if (AssetHotUpdator.Instance.HasServerVersionChanged) yield break;
            }

            // Failures that come quickly are worth repeating; a server that has fallen silent is not, and a full disk stays full.
            if (pass == MostPasses || worstFailure >= DownloadFailure.Silent || AssetHotUpdator.Instance.IsOutOfTime)
            {
                EngineLog.Error($"Patch >> given up after {pass} passes with {downloadReqs.Count} files missing: {worstFailure}");
                if (worstFailure >= DownloadFailure.TooLong) BundleStore.DropStaged();
                else BundleStore.DropStaged(patchDict.Values.Where(step => !step.ResultSuccess));
                yield break;
            }
            EngineLog.Info($"Patch >> wait for {pass - 1} seconds to retry apply patch");
            var resumeAt = Time.RealTime + RetryPauseSeconds;
            if (pass > 1) yield return new WaitUntil(() => Time.RealTime >= resumeAt);
        }
        callback(hasPatched);
    }

    /// <summary>How far the current pass has come, from 0 to 1.</summary>
    public float GetPatchProgress() => totalPatchSize <= 0
        ? HttpDownloadManager.GetStatTotalDownloadProgress()
        : (float)HttpDownloadManager.GetStatTotalDownloadedSize() / totalPatchSize;

    protected override void OnWake() => Listen(ZolmEvent.HttpEventUrlFileSizeCalculated, OnDownloadFileSizeCalculated);

    static void DeleteUnusedLocalPatchFiles(List<PatchOperation> patchList)
    {
        foreach (var step in patchList.Where(step => step.Operation == OperationType.Delete))
        {
            EngineLog.Info($"deleting local asset : {step.VersionInfo.path}");
            PathUtil.DeleteFile(step.LocalPath);
            step.ResultSuccess = true;
        }
    }

    void PrepareDownloadReqList()
    {
        foreach (var step in patchDict.Values)
            step.ResultSuccess = step.ResultSuccess || HttpDownloadManager.IsInPlace(step.LocalPath, step.VersionInfo.hash);
        downloadReqs =
        [
            .. patchDict.Values.Where(step => !step.ResultSuccess).Select(step =>
                new DownloadReq(step.URL, step.VersionInfo.path, step.VersionInfo.hash, step.LocalPath, step.CalculateFileSize)
                {
                    Size = step.VersionInfo.size,
                }),
        ];
        CalculatePatchTotalSize();
    }

    void CalculatePatchTotalSize() =>
        totalPatchSize = patchDict.Values.Where(step => !step.ResultSuccess).Sum(step => Math.Max(step.VersionInfo.size, 0L));

    IEnumerator DownloadPass()
    {
        beginPatchTime = Time.Now.Ticks;
        worstFailure = DownloadFailure.None;
        HttpDownloadManager.DownloadBatch(downloadReqs, null, DownloadResultEventCallback);
        yield return new WaitUntil(HttpDownloadManager.IsAllDone);
    }

    void DownloadResultEventCallback(IReadOnlyDictionary<string, HttpDownloadReq> result)
    {
        foreach (var (id, request) in result)
        {
            if (!patchDict.TryGetValue(id, out var step)) continue;
            step.ResultSuccess = request.ResultSuccess;
            if (request.Failure > worstFailure) worstFailure = request.Failure;
            hasFileMd5Failure |= request.Failure is DownloadFailure.OtherFile or DownloadFailure.TooLong;
        }
        EngineLog.Info($"Patch >> on download result event {result.Values.Any(request => !request.ResultSuccess)}");
    }

    void OnDownloadFileSizeCalculated(EventData data)
    {
        if (!patchDict.TryGetValue((string)data.Param1!, out var step)) return;
        step.VersionInfo.size = (int)(long)data.Param2!;
        CalculatePatchTotalSize();
    }
}

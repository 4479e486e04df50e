using Zolm.HttpDownload;

namespace Zolm.AssetPatch;

public sealed partial class AssetPatcher
{
    const int Megabyte = 1 << 20;

    /// <summary>Such as "2 / 5, Update size 3 / 12M".</summary>
    public string GetPatchFinishedInfo() =>
        $"{HttpDownloadManager.GetStatTotalDownloadFinishSuccessNumber()} / {downloadReqs.Count}, "
        + $"Update size {HttpDownloadManager.GetStatTotalDownloadedSize() / Megabyte} / {totalPatchSize / Megabyte}M";

    /// <summary>Per second, such as "640K" or "1.5M".</summary>
    public string GetPatchDownloadSpeed()
    {
        var kilobytes = HttpDownloadManager.GetStatDownloadSpeedStatus(beginPatchTime);
        return kilobytes < 1024 ? $"{kilobytes}K" : $"{kilobytes / 1024f}M";
    }
}

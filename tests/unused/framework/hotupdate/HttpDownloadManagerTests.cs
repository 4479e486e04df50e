using Zolm.HttpDownload;

namespace Pip.Tests;

public partial class HttpDownloadManagerTests
{
    [Fact]
    public void A_single_download_can_announce_its_size_and_lands_in_the_players_folder()
    {
        List<(object?, object?)> sizes = [];
        void Hear(EventData data) => sizes.Add((data.Param1, data.Param2));
        EventManager.AddListener(ZolmEvent.HttpEventUrlFileSizeCalculated, Hear);
        var request = HttpDownloadManager.Download(Offer("poster").URL, null, null, null, null, calculateFileSize: true);
        StepUntil(() => request.Done);
        EventManager.RemoveListener(ZolmEvent.HttpEventUrlFileSizeCalculated, Hear);

        Assert.Equal([("poster", 6L)], sizes);
        Assert.Equal("poster", File.ReadAllText(Path.Combine(World.Platform.PersistentFolder, "poster")));
        Assert.Equal(-1, HttpDownloadManager.GetURLFileSize($"{Server.Address}/absent"));
    }

    [Fact]
    public void A_request_started_by_hand_is_not_started_again_by_the_queue()
    {
        var (file, reports) = (Offer("one"), 0);
        var request = HttpDownloadManager.SubmitDownloadReq(file.URL, null, null, file.LocalPath, (_, _) => reports++);
        HttpDownloadManager.StartLoad(request);
        Assert.Equal(Time.Now.Ticks, request.beginDownTime);
        StepUntil(HttpDownloadManager.IsAllDone);

        Assert.Equal(["one"], Server.Requests);
        Assert.Equal(1, reports);
    }
}

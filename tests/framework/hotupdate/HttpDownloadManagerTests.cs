using System.Text;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;

namespace Pip.Tests;

public class HttpDownloadManagerTests : VersionServerTest
{
    [Fact]
    public void Sixteen_downloads_run_at_once()
    {
        Server.FaultFor = _ => Fault.Silence;
        HttpDownloadManager.DownloadBatch([.. Enumerable.Range(0, 20).Select(i => Offer($"{i:00}"))], null, null);
        StepUntil(() => Server.Requests.Count() >= 16);
        var end = Time.FrameCount + 50;
        StepUntil(() => Time.FrameCount == end);

        Assert.Equal(Enumerable.Range(0, 16).Select(i => $"{i:00}"), Server.Requests.Order());
    }

    [Fact]
    public void A_batch_reports_every_file_once_whatever_goes_wrong_with_others()
    {
        List<DownloadReq> batch = [Offer("held"), Offer("good"), Offer("wrong") with { Md5 = "0" }, Offer("absent")];
        batch.AddRange(Enumerable.Range(0, 20).Select(i => Offer($"more{i}")));
        File.WriteAllText(batch[0].LocalPath!, "held");
        File.Delete($"{Server.Folder}/absent");
        List<string> failed = [];

        HttpDownloadManager.DownloadBatch(
            batch,
            (_, _) => throw new InvalidOperationException(),
            result => failed.AddRange(result.Keys.Where(id => !result[id].ResultSuccess)));
        StepUntil(HttpDownloadManager.IsAllDone);

        Assert.Equal(["wrong", "absent"], failed);
        Assert.Equal("good", File.ReadAllText(batch[1].LocalPath!));
        Assert.False(File.Exists(batch[3].LocalPath));
        Assert.DoesNotContain("held", Server.Requests);
    }

    [Fact]
    public void A_batch_with_a_taken_id_or_a_name_outside_the_players_folder_queues_nothing()
    {
        var outside = Offer("b") with { DownloadFileId = "../b", LocalPath = "" };
        DownloadReq[][] batches = [[Offer("a"), Offer("b"), Offer("a")], [Offer("a"), outside]];

        Assert.All(batches, batch => Assert.Throws<ArgumentException>(() => HttpDownloadManager.DownloadBatch(batch, null, null)));
        Assert.Equal(0, HttpDownloadManager.GetStatTotalDownloadingNumber());
    }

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

    /// <summary>Puts a file on the server whose content is its name.</summary>
    DownloadReq Offer(string name) =>
        new(Server.Offer(name, Encoding.UTF8.GetBytes(name)), name, PathUtil.GetStringMd5(name), Path.Combine(Folder, name));
}

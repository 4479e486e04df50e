/*
 * Tests the download queue directly, without the patcher above it. Offer puts a small file on the
 * loopback server and describes its download, DownloadBatch queues a list of these, and stepping
 * frames drives them until a condition holds or IsAllDone answers true.
 */
using System.Security.Cryptography;
using System.Text;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;

namespace Pip.Tests;

public partial class HttpDownloadManagerTests : VersionServerTest
{
    [Fact]
    public void Sixteen_downloads_run_at_once()
    {
        // Silence keeps each request open, so no place falls free for a seventeenth download; the
        // 50 extra frames below give one the chance to show up wrongly.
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
        // A local file that already matches its hash counts as a success without a request.
        File.WriteAllText(batch[0].LocalPath!, "held");
        File.Delete($"{Server.Folder}/absent");
        List<string> failed = [];

        HttpDownloadManager.DownloadBatch(
            batch,
            (_, _) => throw new InvalidOperationException(),
            result => failed.AddRange(result.Keys.Where(id => !result[id].ResultSuccess)));
        StepUntil(HttpDownloadManager.IsAllDone);

        // Holds each id once, so it also shows that the final callback ran a single time, although
        // the other callback throws at each call.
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

        // Both batches begin with a good file, so an empty queue shows that a batch is checked
        // whole before anything is queued.
        Assert.All(batches, batch => Assert.Throws<ArgumentException>(() => HttpDownloadManager.DownloadBatch(batch, null, null)));
        Assert.True(HttpDownloadManager.IsAllDone());
    }

    /// <summary>Puts a file on the server whose content is its name.</summary>
    DownloadReq Offer(string name)
    {
        var content = Encoding.UTF8.GetBytes(name);
        return new(Server.Offer(name, content), name, Convert.ToHexString(MD5.HashData(content)), Path.Combine(Folder, name));
    }
}

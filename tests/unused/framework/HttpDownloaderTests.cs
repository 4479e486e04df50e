using System.Collections.Concurrent;
using System.Threading;
using Zolm.HttpDownload;
using static Pip.Tests.TestVersionServer;

namespace Pip.Tests;

/// <summary>Both downloaders against a server on loopback.</summary>
public sealed class HttpDownloaderTests : IDisposable
{
    // Longer than an answer may be where nobody expects a file.
    static readonly byte[] Content = [.. Enumerable.Range(0, WebRequest.UsualMostBytes + 1).Select(index => (byte)(index % 251))];

    readonly HeadlessGame game = HeadlessGame.WithServices();
    readonly ConcurrentQueue<(string Id, bool Success)> reports = [];
    readonly TestVersionServer server;

    public HttpDownloaderTests()
    {
        server = new TestVersionServer(Path.Combine(game.Folder, "server"));
        game.AwaitsLoopback = true;
    }

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    [Theory]
    [InlineData("a.bin", true, 0, true)]
    [InlineData("a.bin", false, 0, true)]
    [InlineData("a.bin", true, 5, true)]
    [InlineData("a.bin", true, 6, false)]
    [InlineData("missing/a.bin", true, 0, false)]
    [InlineData(@"folder/..\a.bin", true, 0, false)]
    public void A_file_arrives_whole_or_fails_and_is_reported_once(string path, bool inRanges, int cuts, bool arrives)
    {
        server.Offer("a.bin", Content);
        server.ServesRanges = inRanges;
        server.FaultForRange = firstByte => firstByte == 0 && cuts-- > 0 ? Fault.CutOff : Fault.None;
        HttpDownloader.DownloadBatch(new Dictionary<string, string> { [server.UrlOf(path)] = "id" }, 4, "", Report);
        game.WaitUntil(() => HttpDownloader.batchDownloadFinished && !reports.IsEmpty);
        Assert.Equal([("id", arrives)], reports);
        var file = Path.Combine(game.Folder, "a.bin");
        Assert.Equal(arrives ? Content : null, File.Exists(file) ? File.ReadAllBytes(file) : null);
        Assert.Empty(Directory.GetFiles(game.Folder, "a.bin_*"));
    }

    [Fact]
    public void The_downloader_of_the_main_thread_holds_its_limit_and_a_failed_file_ends_its_batch_too()
    {
        var batch = Enumerable.Range(0, 20).ToDictionary(file => server.Offer($"{file}", Content), _ => "");
        server.FaultFor = name => name == "7" ? Fault.NotFound : Fault.None;
        HttpDownloaderTaskImpl.DownloadBatch(batch, 0, game.Folder, Report);
        Assert.Throws<InvalidOperationException>(() => HttpDownloaderTaskImpl.DownloadBatch(batch, 0, "", null));
        game.WaitUntil(() => HttpDownloaderTaskImpl.batchDownloadFinished || HttpDownloaderTaskImpl.WWWLoadingCount > 16);

        game.Log.ExpectError("Download remote asset error");
        Assert.Equal(20, reports.Count);
        Assert.Equal("7", Assert.Single(reports, report => !report.Success).Id);
        Assert.Equal(Content, File.ReadAllBytes(Path.Combine(game.Folder, "19")));
    }

    [Fact]
    public async Task A_slow_server_is_waited_for_as_long_as_it_goes_on_sending()
    {
        var url = server.Offer("a.bin", Content);
        server.FaultFor = _ => Fault.Slowness;
        var part = Path.Combine(game.Folder, "part");
        var worker = new HttpDownloadWorker(url, part, 0, Content.Length) { Patience = TimeSpan.FromSeconds(3) };
        HttpDownloadManager.PatienceSeconds = 3;
        var whole = HttpDownloadManager.Download(url, null, null, null, null, calculateFileSize: false);

        Assert.True(await worker.StartDownloadWorker(Platform.Current.Http, CancellationToken.None));
        game.WaitUntil(() => whole.Done);
        Assert.Equal(Content, File.ReadAllBytes(Path.Combine(game.Folder, "a.bin")));
    }

    void Report(string id, bool success) => reports.Enqueue((id, success));
}

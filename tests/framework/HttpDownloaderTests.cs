using System.Collections.Concurrent;
using System.Threading;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Pip.Tests;

/// <summary>Both downloaders against a server on loopback, whose first folder says how it behaves.</summary>
public sealed class HttpDownloaderTests : IDisposable
{
    // Longer than an answer may be where nobody expects a file.
    static readonly byte[] Content = [.. Enumerable.Range(0, WebRequest.UsualMostBytes + 1).Select(index => (byte)(index % 251))];

    readonly HeadlessGame game = HeadlessGame.WithServices();
    readonly ConcurrentQueue<(string Id, bool Success)> reports = [];
    readonly WebApplication server;
    int cutsLeft;

    public HttpDownloaderTests()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        server = builder.Build();
        server.Run(Answer);
        server.Start();
        game.AwaitsLoopback = true;
    }

    public void Dispose()
    {
        server.StopAsync(new CancellationToken(canceled: true)).Wait();
        ((IDisposable)server).Dispose();
        game.Dispose();
    }

    [Theory]
    [InlineData("ranges/a.bin", 0, true)]
    [InlineData("whole/a.bin", 0, true)]
    [InlineData("ranges/a.bin", 5, true)]
    [InlineData("ranges/a.bin", 6, false)]
    [InlineData("missing/a.bin", 0, false)]
    [InlineData(@"ranges/..\a.bin", 0, false)]
    public void A_file_arrives_whole_or_fails_and_is_reported_once(string path, int cuts, bool arrives)
    {
        cutsLeft = cuts;
        HttpDownloader.DownloadBatch(new Dictionary<string, string> { [UrlOf(path)] = "id" }, 4, "", Report);
        game.WaitUntil(() => HttpDownloader.batchDownloadFinished && !reports.IsEmpty);
        Assert.Equal([("id", arrives)], reports);
        var file = Path.Combine(game.Folder, "a.bin");
        Assert.Equal(arrives ? Content : null, File.Exists(file) ? File.ReadAllBytes(file) : null);
    }

    [Fact]
    public void The_downloader_of_the_main_thread_holds_its_limit_and_a_failed_file_ends_its_batch_too()
    {
        var batch = Enumerable.Range(0, 20).ToDictionary(file => UrlOf(file == 7 ? "missing/7" : $"whole/{file}"), _ => "");
        HttpDownloaderTaskImpl.DownloadBatch(batch, 0, game.Folder, Report);
        Assert.Throws<InvalidOperationException>(() => HttpDownloaderTaskImpl.DownloadBatch(batch, 0, "", null));
        game.WaitUntil(() => HttpDownloaderTaskImpl.batchDownloadFinished || HttpDownloaderTaskImpl.WWWLoadingCount > 16);

        game.Log.ExpectError("Download remote asset error");
        Assert.Equal(20, reports.Count);
        Assert.Equal("7", Assert.Single(reports, report => !report.Success).Id);
        Assert.Equal(Content, File.ReadAllBytes(Path.Combine(game.Folder, "19")));
    }

    string UrlOf(string path) => $"{server.Urls.Single()}/{path}";

    void Report(string id, bool success) => reports.Enqueue((id, success));

    async Task Answer(HttpContext context)
    {
        var (path, bytes) = (context.Request.Path, Content);
        if (path.StartsWithSegments("/missing")) context.Response.StatusCode = StatusCodes.Status404NotFound;
        var range = path.StartsWithSegments("/ranges") ? context.Request.GetTypedHeaders().Range?.Ranges.Single() : null;
        if (range != null) (context.Response.StatusCode, bytes) = (206, Content[(int)range.From!..((int)range.To! + 1)]);
        context.Response.ContentLength = bytes.Length;
        var isCut = range?.From == 0 && cutsLeft-- > 0;
        await context.Response.Body.WriteAsync(bytes.AsMemory(0, isCut ? 100 : bytes.Length));
    }
}

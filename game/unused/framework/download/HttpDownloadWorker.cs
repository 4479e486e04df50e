using System.Net;
using System.Net.Http.Headers;
using System.Threading;

namespace Velk.Util;

/// <summary>Fetches one range of a file into a file of its own.</summary>
public sealed class HttpDownloadWorker(string url, string downloadFile, long start, long length)
{
    const int MostRetries = 5;
    const int BufferSize = 1 << 14;

    /// <summary>How long a server may stay silent.</summary>
    internal static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(15);

    internal TimeSpan Patience { get; init; } = UsualPatience;

    public string DownloadFile => downloadFile;

    public long ReceivedSize { get; private set; }

    /// <summary>-1 before the first try.</summary>
    public int RetriedCount { get; private set; } = -1;

    /// <summary>The last try has ended.</summary>
    public bool Done { get; private set; }

    public bool Success { get; private set; }

    public bool MayRetry => RetriedCount < MostRetries;

    /// <summary>One try, from the range's beginning. Answers whether it arrived whole.</summary>
    public async Task<bool> StartDownloadWorker(HttpClient http, CancellationToken stop)
    {
        (RetriedCount, ReceivedSize, Done, Success) = (RetriedCount + 1, 0, false, false);
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        try
        {
            await Receive(http, patience);
            Success = true;
        }
        catch (Exception failure) when (failure is IOException or HttpRequestException or OperationCanceledException)
        {
            EngineLog.Info($"{downloadFile}: {failure.Message}");
        }
        Done = true;
        return Success;
    }

    async Task Receive(HttpClient http, CancellationTokenSource patience)
    {
        patience.CancelAfter(Patience);
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        request.Headers.Range = new RangeHeaderValue(start, start + length - 1);
        using var reply = await http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        await using var body = await reply.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(patience.Token);
        await using var part = File.Create(downloadFile);

        // A server without ranges sends the whole file to every part.
        var toSkip = reply.StatusCode == HttpStatusCode.PartialContent ? 0 : start;
        var buffer = new byte[BufferSize];
        while (ReceivedSize < length)
        {
            var wanted = (int)Math.Min(BufferSize, toSkip > 0 ? toSkip : length - ReceivedSize);
            await body.ReadExactlyAsync(buffer, 0, wanted, patience.Token);
            patience.CancelAfter(Patience);
            if (toSkip > 0)
            {
                toSkip -= wanted;
                continue;
            }
            part.Write(buffer, 0, wanted);
            ReceivedSize += wanted;
            HttpDownloader.AddBatchDownloadedFileSize(wanted);
        }
    }
}

using System.Threading;

namespace Zolm.HttpDownload;

/// <summary>A request that a task can wait for and that reads the answer's headers only. It sends no credentials.</summary>
public sealed class WWWWithContentLength : IWaitable, IDisposable
{
    readonly CancellationTokenSource cancellation;
    readonly Task work;

    public WWWWithContentLength(string url)
    {
        this.url = url;
        cancellation = new CancellationTokenSource(TimeSpan.FromSeconds(HttpDownloadManager.PatienceSeconds));
        var client = Platform.Current.Http;
        work = Task.Run(() => Send(client));
    }

    public string url { get; }

    public bool isDone => work.IsCompleted;

    public string? error { get; private set; }

    /// <summary>The size of the body that was not read, or -1.</summary>
    public long ContentLength { get; private set; } = -1;

    public IReadOnlyDictionary<string, string> responseHeaders { get; private set; } = new Dictionary<string, string>();

    /// <summary>The headers come at once, so it is 0 or 1.</summary>
    public float progress => isDone ? 1 : 0;

    /// <summary>Of the body, which is never read.</summary>
    public long bytesDownloaded => 0;

    /// <summary>The body, which is never read. Asking before the request is done is logged as a mistake.</summary>
    public byte[] bytes
    {
        get
        {
            WaitUntilDoneIfPossible();
            return [];
        }
    }

    /// <inheritdoc cref="bytes"/>
    public string text => System.Text.Encoding.UTF8.GetString(bytes);

    bool IWaitable.IsDone => isDone;

    /// <summary>Answers whether the request is done. It waits for a local address only; for any other, asking early is logged.</summary>
    public bool WaitUntilDoneIfPossible()
    {
        if (url.StartsWith("file://", StringComparison.OrdinalIgnoreCase)) Wait();
        if (isDone) return true;
        EngineLog.Error("You are trying to load data from a www stream which has not completed the download yet.");
        EngineLog.Error("You need to yield the download or wait until isDone returns true.");
        return false;
    }

    /// <summary>Blocks until the request is done.</summary>
    public void Wait() => work.Wait();

    public void Dispose() => cancellation.Cancel();

    async Task Send(HttpClient client)
    {
        try
        {
            using var response = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
            responseHeaders = response.Headers.Concat(response.Content.Headers)
                .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
            if ((int)response.StatusCode >= 400) error = $"error code {(int)response.StatusCode}";
            else ContentLength = response.Content.Headers.ContentLength ?? -1;
        }
        catch (Exception failure)
        {
            error = failure.GetBaseException().Message;
        }
    }
}

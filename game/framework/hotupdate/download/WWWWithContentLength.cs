using System.Threading;

namespace Zolm.HttpDownload;

/// <summary>A request that a task can wait for and that reads the answer's headers only. It sends no credentials.</summary>
public sealed partial class WWWWithContentLength : IWaitable, IDisposable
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

    bool IWaitable.IsDone => isDone;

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

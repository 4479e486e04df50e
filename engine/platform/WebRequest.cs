using System.Net.Http.Headers;

namespace Pip.Engine;

/// <summary>A request for a web or "file:///" address that a task can wait for. It never throws: see <see cref="Error"/>.</summary>
public sealed class WebRequest : IWaitable, IDisposable
{
    /// <summary>The longest answer that is taken from a server, unless the caller expects more.</summary>
    public const int UsualMostBytes = 1 << 20;

    /// <summary>The limit for those who fetch a file and don't know its size.</summary>
    public const int LargestFile = 256 << 20;

    const string FilePrefix = "file:///";

    readonly CancellationTokenSource cancellation = new();
    readonly TimeSpan patience;
    readonly int mostBytes;
    readonly Task work;
    long receivedBytes;
    long announcedBytes;

    WebRequest(string url, float patienceSeconds, int mostBytes, HttpContent? posted)
    {
        (Url, this.mostBytes) = (url, mostBytes);
        patience = TimeSpan.FromSeconds(patienceSeconds);
        var client = url.StartsWith(FilePrefix) ? null : Platform.Current.Http;

        // A local file is read inside the call, so loading takes the same frames every time.
        work = client == null ? Guarded(ReadFile) : Task.Run(() => Guarded(() => Send(client, posted)));
    }

    public string Url { get; }

    public bool IsDone => work.IsCompleted;

    /// <summary>Why it failed: no connection, a silence that lasted too long, too long an answer, or a status from 400 on.</summary>
    public string? Error { get; private set; }

    /// <summary>The HTTP status; 0 when no answer came, and for files.</summary>
    public int Status { get; private set; }

    /// <summary>The server was silent for too long, or nobody wanted the answer any more.</summary>
    public bool IsGivenUp { get; private set; }

    /// <summary>The answer was longer than the caller had allowed.</summary>
    public bool IsTooLong { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    public long ReceivedBytes => Volatile.Read(ref receivedBytes);

    /// <summary>The length that the server has named; 0 if it hasn't.</summary>
    public long AnnouncedBytes => Volatile.Read(ref announcedBytes);

    public float Progress => IsDone ? 1 : AnnouncedBytes > 0 ? (float)ReceivedBytes / AnnouncedBytes : 0;

    /// <summary>Nobody on the way can read or change what is sent there: it goes by https, or stays on this machine.</summary>
    public static bool IsSafe(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var url) && url is { Scheme: "https" } or { Scheme: "http", IsLoopback: true };

    /// <param name="url">After "file:///" comes a plain path, in which nothing is escaped.</param>
    /// <param name="patienceSeconds">How long the server may stay silent.</param>
    /// <param name="mostBytes">A longer answer is a failure.</param>
    public static WebRequest Get(string url, float patienceSeconds = 15, int mostBytes = UsualMostBytes) =>
        new(url, patienceSeconds, mostBytes, null);

    public static WebRequest Post(string url, byte[] body, string contentType, float patienceSeconds = 15)
    {
        var content = new ByteArrayContent(body) { Headers = { ContentType = MediaTypeHeaderValue.Parse(contentType) } };
        return new WebRequest(url, patienceSeconds, UsualMostBytes, content);
    }

    /// <summary>Gives the request up.</summary>
    public void Dispose() => cancellation.Cancel();

    async Task Guarded(Func<Task> fetch)
    {
        try
        {
            await fetch();
        }
        catch (Exception failure)
        {
            IsGivenUp = failure is OperationCanceledException;
            Error = IsGivenUp ? "Request timeout" : failure.GetBaseException().Message;
        }
    }

    Task ReadFile()
    {
        var path = Url[FilePrefix.Length..];
        Bytes = File.ReadAllBytes(Path.IsPathRooted(path) ? path : "/" + path);
        receivedBytes = Bytes.Length;
        return Task.CompletedTask;
    }

    async Task Send(HttpClient client, HttpContent? posted)
    {
        using var request = new HttpRequestMessage(posted == null ? HttpMethod.Get : HttpMethod.Post, Url) { Content = posted };
        cancellation.CancelAfter(patience);
        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
        Status = (int)response.StatusCode;
        Volatile.Write(ref announcedBytes, response.Content.Headers.ContentLength ?? 0);
        EndBeyond(announcedBytes);

        using var body = new MemoryStream();
        await using var stream = await response.Content.ReadAsStreamAsync(cancellation.Token);
        var buffer = new byte[1 << 16];
        while (await stream.ReadAsync(buffer, cancellation.Token) is > 0 and var count)
        {
            EndBeyond(body.Length + count);
            body.Write(buffer, 0, count);
            Interlocked.Add(ref receivedBytes, count);
            cancellation.CancelAfter(patience);
        }
        Bytes = body.ToArray();
        if (Status >= 400) Error = $"HTTP {Status} {response.ReasonPhrase}";
    }

    void EndBeyond(long bytes)
    {
        IsTooLong = bytes > mostBytes;
        if (IsTooLong) throw new InvalidDataException($"The answer is longer than {mostBytes} bytes");
    }
}

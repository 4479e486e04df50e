namespace Zolm.HttpDownload;

public sealed partial class WWWWithContentLength
{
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
}

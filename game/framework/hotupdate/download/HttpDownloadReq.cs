namespace Zolm.HttpDownload;

/// <summary>A file to download. An empty id is the URL's file name, an empty path the id below the player's folder.</summary>
public sealed record DownloadReq(string URL, string? DownloadFileId, string? Md5, string? LocalPath, bool CalculateFileSize = false)
{
    /// <summary>In bytes, where it is known. A longer answer is cut off there.</summary>
    public int Size { get; init; }
}

/// <summary>Why a download has failed: the lower in this list, the less another try can help.</summary>
public enum DownloadFailure
{
    None,

    /// <summary>The connection broke, or the server is in trouble: another try may succeed at once.</summary>
    Broken,

    /// <summary>The server has no such file, or another one: it may have moved on to a newer release.</summary>
    OtherFile,

    /// <summary>The server has let its time pass.</summary>
    Silent,

    /// <summary>The server sends more than it has listed.</summary>
    TooLong,

    /// <summary>The file can't be written.</summary>
    Disk,
}

public delegate void DownLoadFileCallback(string downloadFileId, bool success);

/// <summary>Hears all requests by id, once every one of them is done.</summary>
public delegate void DownloadResultEventCallback(IReadOnlyDictionary<string, HttpDownloadReq> result);

/// <summary>One submitted download and how far it has come.</summary>
public sealed class HttpDownloadReq
{
    public HttpDownloadReq(
        string url, string? downloadFileId, string? md5, string? storePath, DownLoadFileCallback? callback, bool calculateFileSize)
        : this(new DownloadReq(url, downloadFileId, md5, storePath, calculateFileSize), callback)
    {
    }

    internal HttpDownloadReq(DownloadReq wanted, DownLoadFileCallback? callback)
    {
        URL = wanted.URL;
        DownloadFileId = string.IsNullOrEmpty(wanted.DownloadFileId) ? Path.GetFileName(URL) : wanted.DownloadFileId;
        DownloadFile = string.IsNullOrEmpty(wanted.LocalPath) ? InPersistentFolder(DownloadFileId) : wanted.LocalPath;
        Md5 = wanted.Md5 ?? "";
        CalculateFileSize = wanted.CalculateFileSize;
        Size = wanted.Size;
        Callback = callback;
    }

    public string URL { get; }
    public string DownloadFileId { get; }

    /// <summary>Where the file is stored.</summary>
    public string DownloadFile { get; }

    /// <summary>Empty for a file that isn't verified.</summary>
    public string Md5 { get; }

    public bool CalculateFileSize { get; }
    public DownLoadFileCallback? Callback { get; }
    public float Progress { get; private set; }
    public long TotalDownloadedSize { get; private set; }

    /// <summary>In ticks of the wall clock; 0 while it waits.</summary>
    public long beginDownTime { get; internal set; }

    /// <summary>The download has ended, with or without success.</summary>
    public bool Done { get; internal set; }

    /// <summary>The file is in place and verified.</summary>
    public bool ResultSuccess { get; internal set; }

    public DownloadFailure Failure { get; internal set; }

    internal int Size { get; }

    public void UpdateProgress(float p, long downloadedSize) => (Progress, TotalDownloadedSize) = (p, downloadedSize);

    static string InPersistentFolder(string name)
    {
        var path = Path.GetFullPath(name, Platform.Current.PersistentFolder).Replace('\\', '/');
        return path.StartsWith(AssetManager.RootPathPersistentString, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" lies outside the player's folder");
    }
}

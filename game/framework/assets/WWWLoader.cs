using System.Diagnostics;

namespace Velk.Asset;

/// <summary>Fetches one URL, of a local file too. Its result is the finished <see cref="WebRequest"/>.</summary>
public sealed class WWWLoader : AbstractResourceLoader
{
    public const int MAX_WWW_COUNT = 16;

    /// <summary>The unfinished loaders in the order of asking. Those in front run, the others wait.</summary>
    static readonly PerWorld<List<WWWLoader>> Line = new(() => []);

    /// <summary>The request, from the moment it is this loader's turn.</summary>
    public WebRequest? Www { get; private set; }

    public override float Progress => IsCompleted ? 1 : Www?.Progress ?? 0;

    public static WWWLoader? Load(string url, LoaderDelgate? callback = null) =>
        ResourceLoaderManager.FactoryLoader<WWWLoader>(url, null, callback, []);

    protected override IEnumerator Load(Action<object> succeed)
    {
        Line.Value.Add(this);
        yield return new WaitUntil(() => Line.Value.IndexOf(this) < MAX_WWW_COUNT);

        var begin = Stopwatch.GetTimestamp();
        var request = Www = WebRequest.Get(Url, mostBytes: WebRequest.LargestFile);
        yield return null;
        yield return request;
        Line.Value.Remove(this);
        if (request.Error != null)
        {
            EngineLog.Error($"[WWWLoader:Error]{request.Error} {Url}");
            yield break;
        }
        AssetManager.LogLoadTime($"WWW {request.Bytes.Length / 1024f}K", Url, begin);
        succeed(request);
    }

    protected override void DoDispose()
    {
        Line.Value.Remove(this);
        Www?.Dispose();
        Www = null;
    }
}

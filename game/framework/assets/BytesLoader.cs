namespace Velk.Asset;

/// <summary>Reads a whole file of the bundle folder, the hot update's copy or the shipped one.</summary>
public sealed class BytesLoader : AbstractResourceLoader
{
    WWWLoader? wwwLoader;

    /// <summary>The file's content, or none.</summary>
    public byte[]? Bytes => ResultObject as byte[];

    public override float Progress => wwwLoader?.Progress ?? 0;

    /// <summary>Starts or joins the read of a file, named in its exact letter case.</summary>
    public static BytesLoader? Load(string path, LoaderDelgate? callback = null) =>
        ResourceLoaderManager.FactoryLoader<BytesLoader>(path, null, callback, []);

    protected override IEnumerator Load(Action<object> succeed)
    {
        AssetManager.GetResourceFullPath(Url, sync: false, out var fullPath);
        wwwLoader = WWWLoader.Load(fullPath!)!;
        yield return wwwLoader;
        if (wwwLoader.ResultObject is WebRequest request) succeed(request.Bytes);
        else EngineLog.Error($"[BytesLoader] Error Load WWW: {Url}");
    }

    protected override void DoDispose()
    {
        wwwLoader?.Release();
        wwwLoader = null;
    }
}

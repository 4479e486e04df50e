using Zolm.HttpDownload;

namespace Zolm.AssetPatch;

/// <summary>A version server, which mirrors the bundle folder, and its origin, to which an update can turn.</summary>
sealed class VersionServer(string? address, string? addressOfOrigin)
{
    const int Tries = 10;

    public string Address => address ?? "";

    /// <summary>The hashes come the same way as the files, so the way must be safe: plain HTTP is for this machine only.</summary>
    public bool IsUsable => WebRequest.IsSafe(address);

    /// <summary>What the last fetch brought, or none.</summary>
    public VersionSnapshot? Snapshot { get; private set; }

    /// <inheritdoc cref="Snapshot"/>
    public VersionDetail? Detail { get; private set; }

    public IEnumerator LoadRemoteVersion()
    {
        yield return LoadSnapshot(Tries);
        if (Snapshot != null) yield return LoadDetail();
        if (Detail != null) LogUtil.Debug($"server version: snap: {Snapshot} => details: {Detail.versionInfos.Count}");
    }

    /// <summary>Where no snapshot comes, the one before stays.</summary>
    public IEnumerator LoadSnapshot(int tries) => Fetch<VersionSnapshot>(VersionSnapshot.FileName, tries, file => Snapshot = file);

    public IEnumerator LoadDetail()
    {
        Detail = null;
        return Fetch<VersionDetail>(VersionDetail.FileName, Tries, file => Detail = file);
    }

    public void SwitchServerAddress()
    {
        if (WebRequest.IsSafe(addressOfOrigin)) (address, addressOfOrigin) = (addressOfOrigin, address);
    }

    IEnumerator Fetch<T>(string name, int tries, Action<T> keep) where T : class, IVersionFile
    {
        var url = AssetHotUpdator.GetServerAssetDownLoadURL(Address, name);
        // All tries share one patience: the player shouldn't wait ten times for a server that is away.
        var deadline = new Deadline(AssetHotUpdator.PatienceSeconds, mostSeconds: 3 * AssetHotUpdator.PatienceSeconds);
        for (var attempt = 1; attempt <= tries && !deadline.HasPassed; attempt++)
        {
            EngineLog.Info($"[{attempt}th] try get remote : {url}");
            using var request = WebRequest.Get(url);
            while (deadline.KeepsWaitingFor(request)) yield return null;
            if (request.Error == null)
            {
                if (VersionFile.Parse<T>(request.Bytes, url) is { } file) keep(file);
                yield break;
            }
            EngineLog.Error($"{url} remote error : {request.Error}");
        }
    }
}

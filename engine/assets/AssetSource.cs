namespace Pip.Engine;

/// <summary>A set of asset files that turns each into its asset once. Paths are compared without regard to case.</summary>
public abstract class AssetSource
{
    readonly Dictionary<string, EngineObject?> loaded = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The bytes of one of the own files.</summary>
    public abstract byte[]? BytesOf(string path);

    /// <summary>The asset at a path, or none. A broken one is reported and is none, too.</summary>
    public virtual EngineObject? Load(string path)
    {
        if (loaded.TryGetValue(path, out var asset) && asset is not { IsDestroyed: true }) return asset;
        loaded[path] = null; // what a template finds that names itself
        try
        {
            return loaded[path] = BytesOf(path) is { } bytes ? Read(path, bytes) : null;
        }
        catch (Exception failure)
        {
            ReportFault($"{path}: {(failure is TypeInitializationException ? failure.GetBaseException() : failure).Message}");
            return null;
        }
    }

    /// <summary>An asset that another asset names.</summary>
    /// <exception cref="InvalidDataException">There is none of that kind.</exception>
    public EngineObject Require(string path, Type kind)
    {
        var asset = LoadNamed(path) ?? throw new InvalidDataException($"there is no asset \"{path}\"");
        return kind.IsInstanceOfType(asset) ? asset : throw new InvalidDataException($"\"{path}\" is not a {kind.Name}");
    }

    public T Require<T>(string path) where T : EngineObject => (T)Require(path, typeof(T));

    /// <summary>Set while the content is built: templates are then checked more closely, their text keys against these.</summary>
    public virtual IReadOnlySet<string>? TextKeys => null;

    public virtual void ReportFault(string fault) => EngineLog.Error(fault);

    protected virtual EngineObject? LoadNamed(string path) => Load(path);

    private protected bool IsLoaded(string path) => loaded.ContainsKey(path);

    private protected virtual void OnRead(Sprite sprite) { }

    protected void DestroyLoaded()
    {
        foreach (var asset in loaded.Values) asset?.DestroyNow();
        loaded.Clear();
    }

    EngineObject Read(string path, byte[] bytes)
    {
        if (path.Equals(BundleManifest.AssetName, StringComparison.OrdinalIgnoreCase)) return BundleManifest.Read(bytes);
        if (!Path.HasExtension(path)) return TemplateReader.Read(bytes, path, this);

        EngineObject asset = Path.GetExtension(path).ToLowerInvariant() switch
        {
            ".png" => Sprite.Read(path, bytes, this),
            ".mp3" or ".ogg" => new AudioClip(bytes), // the game's names for its sounds end in ".mp3", whatever they hold
            ".ttf" => Font.Read(bytes, this),
            ".face" => new Typeface(bytes),
            ".asset" => SkeletonData.Read(bytes, this),
            _ => new TextAsset(bytes),
        };
        asset.Name = Path.GetFileNameWithoutExtension(path);
        if (asset is Sprite sprite) OnRead(sprite);
        return asset;
    }
}

namespace Zolm.Logic.Ui;

/// <summary>
/// The pictures and item templates that rows name, each held once for good. They are few and small, and a picture gets copied and
/// handed on so freely that no image could say when it may go.
/// </summary>
static class KeptAssets
{
    static readonly PerWorld<Dictionary<string, AssetLoader>> Loaders = new(() => []);

    /// <summary>Calls back with the asset, or with null after a failure; inside this call if it was loaded before.</summary>
    public static void Load<T>(string path, Action<T?> arrived) where T : EngineObject
    {
        var loader = Loaders.Value.GetValueOrDefault(path);
        var isLost = loader is { IsCompleted: true } && loader.Asset == null;
        if (isLost) loader!.Release();
        if (loader == null || isLost) Loaders.Value[path] = AssetLoader.LoadAsync<T>(path, Answer)!;
        else loader.AddCallback(Answer, []);

        void Answer(AbstractResourceLoader _, object? result, object[] arguments) => arrived(result as T);
    }
}

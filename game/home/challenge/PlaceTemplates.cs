namespace Zolm.Logic.Ui;

/// <summary>Loads the template of one place after another. It holds them all, so that stepping back loads nothing twice.</summary>
sealed class PlaceTemplates(string folder)
{
    readonly Dictionary<string, AssetLoader> loaders = [];
    int latestRequest;

    /// <summary>Loads a template that nobody holds yet; it stays for the few seconds that any released asset does.</summary>
    public static AssetLoader Preload(string folder, string place) =>
        AssetLoader.LoadAsync($"{folder}/{place}", (loader, _, _) => loader.Release())!;

    /// <summary>Hands over the place's template, or none, unless another has been asked for by then.</summary>
    public void Load(string? place, Action<SceneObject?> use)
    {
        var request = ++latestRequest;
        if (place == null)
        {
            use(null);
            return;
        }
        if (!loaders.ContainsKey(place)) loaders[place] = AssetLoader.LoadAsync($"{folder}/{place}")!;
        loaders[place].AddCallback(Arrive, []);

        void Arrive(AbstractResourceLoader loader, object? template, object[] arguments)
        {
            if (request == latestRequest) use(template as SceneObject);
        }
    }

    /// <summary>Lets go of all templates; what is still loading is dropped.</summary>
    public void Release()
    {
        latestRequest++;
        foreach (var loader in loaders.Values) loader.Release();
        loaders.Clear();
    }
}

namespace Velk.Asset;

/// <summary>Loads a scene's template and puts it in place of all objects that aren't kept across scenes.</summary>
public static class SceneLoader
{
    static readonly PerWorld<string> LoadedSceneName = new("");
    static readonly PerWorld<bool> MayActivate = new();
    static readonly PerWorld<float> progress = new();
    static readonly PerWorld<bool> ready = new();
    static readonly PerWorld<bool> hasFailed = new();

    /// <summary>From 0 to 1: the first half is the load, the second the switch.</summary>
    public static float Progress { get => progress.Value; private set => progress.Value = value; }

    public static bool Ready { get => ready.Value; private set => ready.Value = value; }

    /// <summary>The load failed, or was not needed.</summary>
    public static bool hasError { get => hasFailed.Value; private set => hasFailed.Value = value; }

    /// <summary>Without leave to activate it, the loaded scene waits for <see cref="ActiveScene"/>. The callback hears its name.</summary>
    public static void LoadScene(string path, bool allowSceneActivation, Action<string>? callback)
    {
        (Progress, Ready, hasError, MayActivate.Value) = (0, false, false, allowSceneActivation);
        AssetManager.Instance.StartTask(Load(path, callback));
    }

    /// <summary>Lets the scene that is being loaded take over, and waits until it has.</summary>
    public static IEnumerator ActiveScene()
    {
        MayActivate.Value = true;
        yield return new WaitUntil(() => Ready || hasError);
    }

    static IEnumerator Load(string path, Action<string>? callback)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        if (name == LoadedSceneName.Value)
        {
            (Progress, Ready, hasError) = (1, true, true);
            LogUtil.Info($"No need to load loaded scene: {path} => {name}");
            yield break;
        }

        var loader = AssetLoader.LoadAsync(path);
        while (loader is { IsCompleted: false })
        {
            Progress = loader.Progress / 2;
            yield return null;
        }
        if (loader?.Asset is not SceneObject scene)
        {
            LogUtil.Error($"Not found scene asset: {path}");
            hasError = true;
            loader?.Release();
            yield break;
        }

        Progress = .5f;
        yield return new WaitUntil(() => MayActivate.Value);
        World.Current.LoadScene(scene);

        // The scene shows the template's pictures for as long as it stands.
        if (World.Current.Roots.LastOrDefault() is { } root) root.UndoOnDestroy(loader.Release);
        (LoadedSceneName.Value, Progress, Ready) = (name, 1, true);
        callback?.Invoke(name);
    }
}

namespace Pip.Tools;

/// <summary>A world with a camera, a canvas and all shipped assets, but without the game's start-up.</summary>
sealed class BareStage : IDisposable
{
    const double FrameSeconds = 1 / 60d;

    readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("pip");
    readonly ShippedAssets assets;

    public BareStage()
    {
        World = new World(new Platform(dataFolder.FullName));
        assets = new ShippedAssets();
        Canvas = HeadlessGame.MakeCanvas().Transform;
    }

    public World World { get; }

    public Transform Canvas { get; }

    public T? Load<T>(string path) where T : EngineObject => assets.Load(path) as T;

    /// <summary>Starts the game's asset manager and loads a locale's texts, which is all that most templates need.</summary>
    public void LoadTexts(string locale)
    {
        LanguageSetting.SetLanguageLocale(locale);
        var loading = new SceneObject("Fonts").AddComponent<TextFontTypeManagerCtrl>().StartTask(Steps());
        while (!loading.IsDone) Step();

        static IEnumerator Steps()
        {
            yield return AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority);
            if (AssetManager.Instance.Inited) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
        }
    }

    /// <summary>Shows a copy of the template at a path, or of the panel of that name.</summary>
    public void Show(string subject, bool inWorld = false)
    {
        var template = Load<SceneObject>(subject) ?? Load<SceneObject>($"ui/{subject}/{subject}")
            ?? throw new UsageException($"There is no template \"{subject}\" and no panel of that name.");
        template.CopyTo(inWorld ? null : Canvas).SetActive(true);
    }

    public void Step() => World.Step(FrameSeconds);

    /// <summary>Steps frames for so long, and at least one.</summary>
    public void Run(double seconds)
    {
        for (var frame = 0; frame < Math.Max(Math.Round(seconds / FrameSeconds), 1); frame++) Step();
    }

    public void Dispose()
    {
        World.Dispose();
        dataFolder.Delete(recursive: true);
    }
}

using SkiaSharp;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Draws a template or a panel to a PNG, without a window or a graphics card.</summary>
static class PictureCommand
{
    const double SettleSeconds = 1.5;
    const int StartFrames = 10;

    /// <summary>Answers 1 when errors were logged; the picture is written all the same.</summary>
    public static int Run(PictureOptions options)
    {
        var errors = 0;
        EngineLog.Written += entry =>
        {
            if (entry.IsError) errors++;
            if (entry.Type != LogType.Log) Console.Error.WriteLine($"{entry.Type}: {entry.Message}");
        };

        ComponentType.Register(typeof(Boot).Assembly);
        if (UIManager.IsPanelBuilt(options.Subject)) DrawPanel(options);
        else DrawTemplate(options);
        return errors == 0 ? 0 : 1;
    }

    /// <summary>Writes the running world to a PNG.</summary>
    public static void Save(string file)
    {
        using var bitmap = SceneRenderer.Snapshot();
        using var pixels = bitmap.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.AsSpan());
    }

    static void DrawTemplate(PictureOptions options)
    {
        using var game = HeadlessGame.Empty();
        game.Log.AllowErrors(""); // they are counted above
        var template = game.Load<SceneObject>(options.Subject)
            ?? throw new UsageException($"There is no template \"{options.Subject}\" and no panel of that name.");
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        var canvas = game.Canvas;
        LanguageSetting.SetLanguageLocale(options.Locale);
        var loading = new SceneObject("Fonts").AddComponent<TextFontTypeManagerCtrl>().StartTask(LoadTexts());
        game.WaitUntil(() => loading.IsDone);
        template.CopyTo(options.InWorld ? null : canvas).SetActive(true);
        game.Advance(Math.Max(options.Seconds, HeadlessGame.FrameSeconds));
        Save(options.File);
    }

    // Of the game's start-up, that is all that a template needs.
    static IEnumerator LoadTexts()
    {
        yield return AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority);
        if (AssetManager.Instance.Inited) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
    }

    /// <summary>A panel needs the game around it, so it is opened over a fresh player's home screen.</summary>
    static void DrawPanel(PictureOptions options)
    {
        var isStartScreen = options.Subject == nameof(UIGameEnter);
        string[] arguments = options.IsDeveloper ? [AppSetting.DeveloperArgument] : [];
        using var game = HeadlessGame.Launch(platform: folder => new Platform(folder) { Arguments = arguments });
        game.Log.AllowErrors(""); // they are counted above
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        LanguageSetting.SetLanguageLocale(options.Locale);

        // For a stage editor nobody logs in, so the start screen stays.
        if (isStartScreen) new SceneObject("Editor").AddComponent<AppStageEditor>();
        else OpenOverHome(game, options);
        game.WaitUntil(() => game.IsShown(options.Subject));
        foreach (var path in options.Taps) game.Advance(SettleSeconds).Tap(path);
        game.Advance(options.Seconds);
        Save(options.File);
    }

    static void OpenOverHome(HeadlessGame game, PictureOptions options)
    {
        game.WaitUntilHome();
        if (options.Stage is { } stage)
        {
            MockBackpackService.backpackService.SetStageToStageIdForGmTool(stage);
            foreach (var row in NewFunctionOpenConfTable.Instance.List.Where(row => row.MainStageCode < stage))
                MockDb.GetPlayersBean().AddOpenedFunction(row.FunctionKey);
            UIManager.OpenUIAsync<UIGameHome>();
            game.Step(StartFrames);
        }
        if (!game.IsShown(options.Subject)) PanelSubjects.Open(options.Subject, options.With);
    }
}

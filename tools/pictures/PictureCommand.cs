using SkiaSharp;

namespace Pip.Tools;

/// <summary>Draws a template or a panel to a PNG, without a window or a graphics card.</summary>
static class PictureCommand
{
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
        using var stage = new BareStage();
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        stage.LoadTexts(options.Locale);
        stage.Show(options.Subject, options.InWorld);
        stage.Run(options.Seconds);
        Save(options.File);
    }

    /// <summary>A panel needs the game around it, so it is opened over a fresh player's home screen.</summary>
    static void DrawPanel(PictureOptions options)
    {
        var isStartScreen = options.Subject == nameof(UIGameEnter);
        using var game = HeadlessGame.Launch();
        game.Log.AllowErrors(""); // they are counted above
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        LanguageSetting.SetLanguageLocale(options.Locale);

        // For a stage editor nobody logs in, so the start screen stays.
        if (isStartScreen) new SceneObject("Editor").AddComponent<AppStageEditor>();
        else if (!game.WaitUntilHome().IsShown(options.Subject)) UIManager.OpenUIAsync(options.Subject);
        game.WaitUntil(() => game.IsShown(options.Subject)).Advance(options.Seconds);
        Save(options.File);
    }
}

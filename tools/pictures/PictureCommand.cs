/*
 * Draws subjects onto one sheet: Run takes each in each locale, as samples if any bear the name,
 * or else as a template or figure. Each drawing has a headless game of its own, which ErrorsWhile
 * ends before it counts the logged errors. TakeAt adds the pictures to the sheet that the drawings
 * share, and Run saves it once at the end. DrawAll cuts the list of samples into several such
 * runs. The screen's size is static, so each drawing sets it anew.
 */
namespace Pip.Tools;

/// <summary>Draws samples and templates to a PNG, without a window or a graphics card.</summary>
static class PictureCommand
{
    const double SecondsBeforeTap = 1.5;
    const float TemplateSeconds = 2;
    const int SamplesOnSheet = 12;
    const float SheetScale = .3f;

    /// <summary>Answers 1 when errors were logged; the picture is written all the same.</summary>
    public static int Run(PictureOptions options)
    {
        var errors = 0;
        using var sheet = new PictureSheet();
        ComponentType.Register(typeof(Boot).Assembly);
        foreach (var subject in options.Subjects)
        {
            var samples = SampleSet.Named(subject);
            // One name can match several samples: two samples in two locales make four drawings,
            // with the locales of a sample next to each other.
            errors += samples.Sum(sample => options.Locales.Sum(locale => DrawSample(sample, locale, options, sheet)));
            if (samples is []) errors += options.Locales.Sum(locale => DrawTemplate(subject, locale, options, sheet));
        }
        // Nothing is written before this point, so a UsageException from any subject leaves no
        // file.
        sheet.Save(options.File);
        return errors == 0 ? 0 : 1;
    }

    /// <summary>Draws every sample onto numbered sheets, and says which stand on which.</summary>
    public static int DrawAll(string folder, string locale)
    {
        var worst = 0;
        // Thirty samples would make sheets of 12, 12 and 6, numbered 01 to 03.
        foreach (var (index, names) in SampleSet.All.Select(sample => sample.Name).Chunk(SamplesOnSheet).Index())
        {
            var file = Path.Combine(folder, $"{locale}-{index + 1:00}.png");
            Console.WriteLine($"{file}: {string.Join(' ', names)}");
            // The arguments go through the same parser as typed ones, which wants the names before
            // the file. A sheet with errors does not stop the rest; the maximum carries its 1 to
            // the end.
            worst = Math.Max(worst, Run(PictureOptions.Parse([.. names, file, "--locale", locale]) with { Scale = SheetScale }));
        }
        return worst;
    }

    /// <summary>Writes the running world to a PNG.</summary>
    public static void Save(string file)
    {
        using var sheet = new PictureSheet();
        sheet.Take();
        sheet.Save(file);
    }

    static int DrawSample(Sample sample, string locale, PictureOptions options, PictureSheet sheet) =>
        ErrorsWhile(sample.Start(locale, options.IsDeveloper), game =>
    {
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        if (options.Stage is { } stage) game.ReachStage(stage);
        var shown = sample.Show(game);
        foreach (var path in options.Taps) game.Advance(SecondsBeforeTap).Tap(path);
        TakeAt(options.Seconds is [] ? [sample.Seconds] : options.Seconds, game, sheet);
        // Looks are checked only when neither moments nor taps were asked for, since a tap may
        // have changed the screen and an early moment may catch it in motion. Faults are printed
        // but do not count as errors.
        if (options is not { Seconds: [], Taps: [] } || shown == null) return;
        foreach (var fault in LookCheck.FaultsOf(game, shown)) Console.Error.WriteLine($"{sample.Name} in {locale}: {fault}");
    });

    static int DrawTemplate(string path, string locale, PictureOptions options, PictureSheet sheet) =>
        ErrorsWhile(HeadlessGame.Empty(), game =>
    {
        // A figure's sheet comes back inactive, which is why the copy below is switched on.
        var template = game.Load<SceneObject>(path)
            ?? FigureSheet.Of(path, game)
            ?? throw new UsageException($"There is no sample, template or figure called \"{path}\".");
        Screen.FitInto(Screen.CanvasSize * options.Scale);
        // Asking for the canvas also makes the camera in an empty world, so this is needed even
        // when the template goes into the world.
        var canvas = game.Canvas;
        LanguageSetting.SetLanguageLocale(locale);
        var loading = new SceneObject("Fonts").AddComponent<TextFontTypeManagerCtrl>().StartTask(LoadTexts());
        // The template is copied only after this, so that its labels find their fonts and texts
        // loaded.
        game.WaitUntil(() => loading.IsDone);
        template.CopyTo(options.InWorld ? null : canvas).SetActive(true);
        TakeAt(options.Seconds is [] ? [TemplateSeconds] : options.Seconds, game, sheet);
    });

    /// <summary>Ends the game after the drawing, and prints what it has logged.</summary>
    static int ErrorsWhile(HeadlessGame game, Action<HeadlessGame> draw)
    {
        game.Log.AllowErrors(""); // they are counted here
        // The game ends before its log is read, so what it logs while ending is counted too.
        using (game) draw(game);
        var entries = game.Log.Entries.Where(entry => entry.Type != LogType.Log).ToList();
        entries.ForEach(entry => Console.Error.WriteLine($"{entry.Type}: {entry.Message}"));
        return entries.Count(entry => entry.IsError);
    }

    /// <summary>
    /// Moments count from the start, not from the picture before: 0.1, 0.4 and 2 advance the game
    /// by about 0.1, 0.3 and 1.6 seconds. They are sorted because time cannot run back. At least
    /// one frame passes before each picture, so a moment of 0 or a repeated one is taken a frame
    /// later.
    /// </summary>
    static void TakeAt(float[] moments, HeadlessGame game, PictureSheet sheet)
    {
        var begin = Time.RealTime;
        foreach (var moment in moments.Order())
        {
            game.Advance(Math.Max(begin + moment - Time.RealTime, HeadlessGame.FrameSeconds));
            sheet.Take();
        }
    }

    // Of the game's start-up, that is all that a template needs.
    static IEnumerator LoadTexts()
    {
        yield return AssetManager.Instance.Initialize(ResourcePathPriorityType.PersistentDataPathPriority);
        if (AssetManager.Instance.Inited) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
    }
}

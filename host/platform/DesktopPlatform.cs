namespace Pip.Host;

/// <summary>A device with a window: the real clock, the system's clipboard and its browser.</summary>
sealed class DesktopPlatform(string persistentFolder, DataFolderLock folderLock) : Platform(persistentFolder)
{
    public override bool IsHeadless => false;

    public override DateTimeOffset Now => DateTimeOffset.Now;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public static DesktopPlatform Create(HostOptions options, DataFolderLock folderLock) =>
        new(options.DataFolder, folderLock) { Arguments = options.Arguments, SystemLanguage = PreferredLanguage() };

    /// <summary>The engine's name for a language, which the system gives as a code with a country or a script.</summary>
    public static string LanguageName(string? language, string? region) => language switch
    {
        "zh" => region is "TW" or "HK" or "MO" or "Hant" ? "ChineseTraditional" : "Chinese",
        "zh-Hans" => "Chinese",
        "zh-Hant" => "ChineseTraditional",
        "en" or null => "English",
        _ => language,
    };

    protected override void Store(string file, byte[] bytes, bool isSecret)
    {
        folderLock.Renew();
        base.Store(file, bytes, isSecret);
    }

    protected override void ShowInBrowser(Uri url)
    {
        if (!SDL_OpenURL(url.AbsoluteUri)) EngineLog.Warning($"The browser did not open: {SDL_GetError()}");
    }

    // .NET runs without cultures here, so it doesn't know.
    static string PreferredLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        unsafe
        {
            return locales is { Count: > 0 }
                ? LanguageName(PtrToStringUTF8(locales[0].language), PtrToStringUTF8(locales[0].country))
                : LanguageName(null, null);
        }
    }
}

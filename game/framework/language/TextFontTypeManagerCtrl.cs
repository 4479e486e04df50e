namespace ScriptsGame.Ui;

/// <summary>Holds the font of the current locale. It stands on the boot scene; a font that the scene leaves out is loaded.</summary>
public sealed class TextFontTypeManagerCtrl : Component
{
    static readonly PerWorld<TextFontTypeManagerCtrl> instance = new();

    public Font? fontTypeZhCn;
    public Font? fontTypeZhTw;

    /// <summary>Never made current: English is set in the Chinese font. Where the two are one, lines stand closer.</summary>
    public Font? fontTypeEnglish;

    Font? fontUse;
    string? currentLocale;

    public static TextFontTypeManagerCtrl Instance { get => instance.Value; private set => instance.Value = value; }

    /// <summary>None before a Chinese font is set or loaded; labels then keep their own.</summary>
    public Font? GetUseFont() => fontUse.OrNull() ?? fontTypeZhCn.OrNull();

    /// <summary>A task that makes the locale's font current. A font stays loaded for the run.</summary>
    public IEnumerator IELoadFontType(string locale)
    {
        currentLocale = locale;
        if (locale == LanguageTextManager.LOCALE_ZH_CN && fontTypeZhCn == null)
            yield return AssetLoader.LoadAsync<Font>("Fonts/gamefont.TTF", (_, font, _) => fontTypeZhCn = font as Font);
        if (locale == LanguageTextManager.LOCALE_ZH_TW && fontTypeZhTw == null)
            yield return AssetLoader.LoadAsync<Font>("Fonts/fangzhengzhongyifanti.TTF", (_, font, _) => fontTypeZhTw = font as Font);
        fontUse = locale == LanguageTextManager.LOCALE_ZH_TW ? fontTypeZhTw : fontTypeZhCn;

        // Labels without a key don't follow the locale by themselves.
        Font.Override = locale == LanguageTextManager.LOCALE_ZH_TW ? fontTypeZhTw : null;
    }

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
        AssetManager.Initialized += LoadFontAgain;
    }

    protected override void OnDestroy() => AssetManager.Initialized -= LoadFontAgain;

    // A relaunch at a second login loads no locale, but the font has gone with the old bundles.
    void LoadFontAgain()
    {
        if (currentLocale != null) StartTask(IELoadFontType(currentLocale));
    }
}

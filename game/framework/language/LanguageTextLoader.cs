namespace Velk.Language;

/// <summary>Loads a locale's font and texts. Each operation is a task, to be yielded from the caller's own.</summary>
public sealed partial class LanguageTextLoader : SingletonComponent<LanguageTextLoader>
{
    /// <summary>The screens' texts, then the tables', which win.</summary>
    static readonly IReadOnlyList<string> Origins = ["game_app", "excel"];

    /// <summary>False while a locale's files are being loaded.</summary>
    public bool finishLoadingLanguageLocaleResourceFile { get; private set; }

    /// <summary>Never true: it also waits for a list of locales that nothing loads. Whoever asks loads the texts anew.</summary>
    public bool IsFinished() => false;

    /// <summary>Loads the stored locale.</summary>
    public IEnumerator InitLanguageLocaleResourceFile()
    {
        yield return InitLanguageLocaleAllRes(LanguageSetting.GetLanguageLocale());
    }

    /// <summary>Switches font and texts. Store the locale first: the name of the language in use follows the stored one.</summary>
    public IEnumerator InitLanguageLocaleAllRes(string locale)
    {
        yield return TextFontTypeManagerCtrl.Instance.IELoadFontType(locale);
        yield return InitLanguageLocaleResourceFiles(locale);
        var language = LanguageTextManager.GetText($"ui_dropdown_option_language_{UIGameSetting.GetLanguageLocaleDropdownIndex()}");
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue(LanguageTextManager.UsingLanguageKey, language);
    }

    /// <summary>Replaces all texts, the dynamic ones too, by those of the locale's files. A file that is missing adds none.</summary>
    public IEnumerator InitLanguageLocaleResourceFiles(string localeToLoad)
    {
        finishLoadingLanguageLocaleResourceFile = false;
        LogUtil.Debug("InitLanguageLocaleResourceFiles locale {0}", localeToLoad);
        // Traditional Chinese differs only in its font.
        var isChinese = localeToLoad is LanguageTextManager.LOCALE_ZH_CN or LanguageTextManager.LOCALE_ZH_TW;
        var ending = isChinese ? "zh_cn" : $"zh_cn_to_{localeToLoad}";
        LanguageTextManager.Instance.ClearAllPreLoadedData();
        foreach (var origin in Origins)
            yield return AssetLoader.LoadAsync($"config/locale/app_text_extract_from_{origin}_{ending}.txt", TakeTexts);
        finishLoadingLanguageLocaleResourceFile = true;
        EngineLog.Info("InitLanguageLocaleResourceFile finished");
    }

    static void TakeTexts(AbstractResourceLoader loader, object? result, object[] arguments)
    {
        if (result is TextAsset file) LanguageTextConfParser.Parse(file.Text);
        loader.Release();
    }
}
